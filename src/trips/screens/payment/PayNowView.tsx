import { useEffect, useLayoutEffect, useState } from 'react';
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isAndroid, screenHeight } from '../../../common/platformValues';
import { getParsedData } from '../../../common/storage/parsedData';
import { normalizeHeight } from '../../../common/ui/normalize';
import { useKeyboardHeight } from '../../../common/ui/useKeyboardHeight';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { Button } from '../../../kit/controls/Button';
import { openInAppBrowser } from '../../../kit/links/openInAppBrowser';
import { Fallback } from '../../../kit/pictures/Fallback';
import { useIsOffline } from '../../../platform/networkState';
import { getBooking, getFlowType } from '../../domain/booking/getBooking';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import {
  getListOfPaymentsFromConfirmationTrip,
  getPaymentDetailsFromBooking,
} from '../../domain/payments/paidWith';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { TripListItem } from '../../domain/records/tripListItem';
import { getIsCheckingFrontBookingSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { PaymentPaidForStr, PaymentTypeSelection } from '../../domain/vocabulary/payments';
import {
  resetPaymentTypeSelected,
  updateExistingCards,
  updateSelectedExistingCard,
} from '../../services/payment/paymentActions';
import { getPaymentTypeSelected } from '../../services/payment/paymentSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import { type CartGroup, totalOfLines } from '../cart/CartList';
import { ModalScrollViewWrapper } from '../kit/ModalScrollViewWrapper';
import { CardPayment } from './CardPayment';
import { ConfirmationPrompt } from './ConfirmationPrompt';
import { chargedAmounts } from './chargedAmounts';
import { type PaidOnce, PaymentDoubt, usePaymentDoubt } from './PaymentDoubt';
import { PriceMissing, type UnknownPrice, useUnknownRate } from './PriceMissing';
import { PurchaseSummary } from './PurchaseSummary';

const { NEW_CARD, SAVED_CARD } = PaymentTypeSelection;

export type PayNowViewProps = {
  /** Identifies the booking that pays. Without it, the first booking of the record pays. */
  trip?: TripListItem;
  confirmationTrip?: MaybeTrip;
  list?: readonly CartGroup[];
  /** Total before currency conversion. */
  totalPrice?: number;
  totalPriceLabel?: string;
  seperator?: string;
  buttonText?: string;
  onPayNow?: () => void;
  disclaimers?: readonly string[];
  purchaseDisabled?: boolean;
  purchaseLoader?: boolean;
  scrollViewStyle?: StyleProp<ViewStyle>;
  footerStyle?: StyleProp<ViewStyle>;
  cardPaymentContainerStyle?: StyleProp<ViewStyle>;
  /** Called for presses that no control handles, and for presses on the pay button of the old form. */
  onOutsidePress?: () => void;
  savedCardPaymentDisabled?: boolean;
  newCardPaymentDisabled?: boolean;
  /** Only the booking's card can pay, so the form names this card and offers no choice. */
  useOldPaymentForm?: boolean;
  isSeatAdded?: boolean;
  paidOnce: PaidOnce;
  unknownPrice?: UnknownPrice;
};

/**
 * Resets the selected kind of card if it cannot pay for this purchase, because it was selected for an earlier purchase
 * or while the booking was loading. Returns a key for the form, which only changes with a reset, so that a card that is
 * being typed in is kept.
 */
function useOfferedChoice(isSavedOffered: boolean, isNewOffered: boolean): number {
  const [formKey, setFormKey] = useState(0);
  useLayoutEffect(() => {
    const chosen = getPaymentTypeSelected(tripsState());
    const isOffered = (chosen === SAVED_CARD && isSavedOffered) || (chosen === NEW_CARD && isNewOffered);
    if (!isOffered) dispatchTrips(resetPaymentTypeSelected());
    setFormKey((last) => (isOffered ? last || 1 : last + 1));
  }, [isSavedOffered, isNewOffered]);
  return formKey;
}

/** Takes the payment for every purchase after the booking. */
export function PayNowView({
  trip,
  confirmationTrip,
  list = [],
  totalPrice = 0,
  disclaimers = [],
  purchaseDisabled = false,
  savedCardPaymentDisabled = false,
  newCardPaymentDisabled = false,
  useOldPaymentForm = false,
  isSeatAdded = false,
  paidOnce,
  ...props
}: PayNowViewProps) {
  const texts = globalThis.iLn.SelfServeResources;
  const keyboardHeight = useKeyboardHeight();
  const guid = getTransactionGuidFromTrip(trip) || undefined;
  const flowType = getFlowType(confirmationTrip, guid);
  const doubt = usePaymentDoubt(paidOnce);
  // A request that is sent offline gets no response, so it would remain unknown whether the purchase was made.
  const isOffline = useIsOffline();
  const amounts = chargedAmounts(confirmationTrip, guid, totalPrice, totalOfLines(totalPrice, list));
  const isNewOffered = !newCardPaymentDisabled && !amounts.isDLocal;
  // While the booking is reloaded, it is unknown what paid for it. The booking's card stays on offer, so that
  // travellers who selected it keep their choice.
  const isSavedOffered = !savedCardPaymentDisabled || !confirmationTrip?.bookings?.length;
  const isOnlyNewCard = !isSavedOffered && isNewOffered;
  const unknownRate = useUnknownRate(amounts.isKnown);
  const unknownPrice = props.unknownPrice ?? unknownRate;
  // The check may show that everything was already bought on another phone.
  const isChecking = useTripsSelector(getIsCheckingFrontBookingSelector);
  const isWaiting = Boolean(props.purchaseLoader || unknownPrice?.isLoading || isChecking);
  const formKey = useOfferedChoice(isSavedOffered, isNewOffered);

  const [mainCard = {}] = getPaymentDetailsFromBooking(
    getBooking(confirmationTrip, guid),
    flowType,
    PaymentPaidForStr.MAINBOOKING,
  );
  const cardNumber = getListOfPaymentsFromConfirmationTrip(confirmationTrip, guid)?.[0]?.cardNumber ?? '';
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only on mount
  useEffect(() => {
    dispatchTrips(updateExistingCards({ cardDetailsList: [mainCard] }));
    dispatchTrips(
      updateSelectedExistingCard({ selectedExistingCardDetails: mainCard.paidFor ? mainCard : undefined }),
    );
    logEvent(EventNames.PAYMENT_MODULE_SHOWN);
  }, []);

  const logChoice = (event: string) => logEvent(event, { guid }, { guid });
  const onPayNowWithLogs = () => {
    const chosen = getPaymentTypeSelected(tripsState());
    if (chosen === NEW_CARD) logChoice(EventNames.PAYMENT_NEWCARD_CONFIRM_CLICKED);
    if (chosen === SAVED_CARD) logChoice(EventNames.PAYMENT_SAVEDCARD_CONFIRM_CLICKED);
    props.onPayNow?.();
  };
  const handlePaymentTracking = ({ type, value }: { type: string; value: number }) => {
    if (type !== 'TAB_CLICK') return;
    if (value === NEW_CARD && isSeatAdded) logChoice(EventNames.NEW_CARD_OPTION_CLICKED_WITH_SEATS);
    if (value === NEW_CARD) logChoice(EventNames.NEW_CARD_OPTION_CLICKED);
    if (value === SAVED_CARD) logChoice(EventNames.SAVED_CARD_OPTION_CLICKED);
  };
  const onBrowserLinkClick = async (url = '') => {
    const about = { url, guid, flowType };
    logEvent(EventNames.PAY_NOW_EXTERNAL_LINK_CLICKED, about, about);
    await openInAppBrowser(url);
  };

  const { ApplicationSettings, LinkSettings, ServiceModeConfigurationSettings } = globalThis.torvikSetting;
  const { CreditCardNoLongerSupported, ClickHere } = globalThis.iLn.PaymentResources;
  const confirmText = props.buttonText || texts.ConfirmAndPay;
  const isBlocked = purchaseDisabled || Boolean(unknownPrice) || isOffline;
  const isTyping = isAndroid && keyboardHeight > 0;
  return (
    <View style={isTyping && { height: 0.56 * (screenHeight - keyboardHeight) }}>
      <ModalScrollViewWrapper
        scrollToEnd={!isTyping}
        persistentScrollbar
        showsVerticalScrollIndicator
        bounces
        keyboardShouldPersistTaps="always"
        scrollEnabled={isTyping}
        onPress={props.onOutsidePress}
        contentContainerStyle={props.scrollViewStyle}
        testID="pay-now-view"
      >
        <PurchaseSummary
          list={list}
          totalPriceLabel={props.totalPriceLabel}
          amounts={unknownPrice ? undefined : amounts}
          seperator={props.seperator}
          notes={disclaimers}
          disclaimerData={{ confirmationTrip: confirmationTrip ?? undefined, guid, usdAmount: totalPrice }}
        />
        {!isOnlyNewCard && <View style={styles.gap} />}

        {isOffline && (
          <Fallback isAlert header={texts.OfflineTitle} text={texts.OfflineText} style={styles.alert} />
        )}
        {doubt ? (
          <PaymentDoubt {...paidOnce} doubt={doubt} isChecking={props.purchaseLoader} />
        ) : unknownPrice && !isWaiting ? (
          <PriceMissing {...unknownPrice} />
        ) : useOldPaymentForm ? (
          <View style={props.footerStyle}>
            <View style={styles.gap} />
            {Boolean(cardNumber) && !unknownPrice && (
              <ConfirmationPrompt cardNumber={cardNumber} totalPrice={amounts.charge} />
            )}
            <View style={styles.gap} />
            <Button
              type="SUCCESS"
              block
              haptics
              loader={isWaiting}
              disabled={isWaiting || isBlocked}
              onPress={() => {
                props.onOutsidePress?.();
                onPayNowWithLogs();
              }}
              containerStyle={styles.button}
              testID="confirm-and-pay-now-button"
            >
              {confirmText}
            </Button>
          </View>
        ) : (
          formKey > 0 && (
            <CardPayment
              key={formKey}
              containerStyle={props.cardPaymentContainerStyle}
              cardsList={[mainCard]}
              purchaseLoader={isWaiting}
              purchaseDisabled={isBlocked || (savedCardPaymentDisabled && !isNewOffered)}
              confirmAndPayText={confirmText}
              paymentOptionHeader={isOnlyNewCard ? '' : texts.PaymentOptionHeader}
              onConfirmAndPayPress={() => {
                Keyboard.dismiss();
                onPayNowWithLogs();
              }}
              cardTabTitles={getParsedData(texts.PaymentTitleDetails, undefined)}
              savedCardDisabled={!isSavedOffered}
              newCardDisabled={!isNewOffered}
              addTracking={handlePaymentTracking}
              showSynchronyMessageAlert={ApplicationSettings?.ShowSynchronyCardMsg ?? false}
              onBrowserLinkClick={onBrowserLinkClick}
              synchronyAlertLink={LinkSettings?.RewardsTermAndConditions}
              customResources={{ CreditCardNoLongerSupported, ClickHere }}
              supportedCardTypeList={ServiceModeConfigurationSettings?.SupportedCardType?.split(',')}
            />
          )
        )}
      </ModalScrollViewWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  gap: { height: normalizeHeight(16) },
  alert: { marginBottom: normalizeHeight(16) },
  button: { height: Math.max(44, normalizeHeight(50)) },
});
