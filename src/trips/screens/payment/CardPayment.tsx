import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { animateLayout } from '../../../kit/animateLayout';
import { Button } from '../../../kit/controls/Button';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { PaymentPaidForStr, PaymentTypeSelection } from '../../domain/vocabulary/payments';
import {
  type NewCardForm,
  type SavedCard as SavedCardRecord,
  updateExistingCards,
  updatePaymentTypeSelected,
  updateSelectedExistingCard,
} from '../../services/payment/paymentActions';
import { getNewCardDetails, getPaymentTypeSelected } from '../../services/payment/paymentSelectors';
import { Tabbar } from '../../shell/header/Tabbar';
import { useTripsSelector } from '../../shell/store/hooks';
import { type CardTexts, cardTexts } from './cardTexts';
import { NewCard, type NewCardHandle } from './NewCard';
import { SavedCard } from './SavedCard';
import { SynchronyCardAlert } from './SynchronyCardAlert';

const { NEW_CARD, SAVED_CARD } = PaymentTypeSelection;

type CardPaymentProps = {
  cardsList?: readonly SavedCardRecord[];
  savedCardDisabled?: boolean;
  newCardDisabled?: boolean;
  purchaseLoader?: boolean;
  purchaseDisabled?: boolean;
  onConfirmAndPayPress?: () => void;
  confirmAndPayText?: string;
  paymentOptionHeader?: string;
  containerStyle?: StyleProp<ViewStyle>;
  cardTabTitles?: { savedCard?: string; newCard?: string };
  /** Called each time the traveller presses a tab. */
  addTracking?: (event: { type: 'TAB_CLICK'; value: number }) => void;
  showSynchronyMessageAlert?: boolean;
  onBrowserLinkClick?: (url?: string) => void;
  synchronyAlertLink?: string;
  customResources?: Partial<CardTexts>;
  supportedCardTypeList?: readonly string[];
};

const mainCardOf = (cards?: readonly SavedCardRecord[]) =>
  cards?.find(({ paidFor }) => paidFor === PaymentPaidForStr.MAINBOOKING);

const isReady = (card?: NewCardForm) => Boolean(card?.allDetailsFilled && !card.isErrorPresent);

export function CardPayment({ cardTabTitles, ...props }: CardPaymentProps) {
  const styles = sheet(useKitColors());
  const { cardsList, savedCardDisabled, newCardDisabled, purchaseLoader, onBrowserLinkClick } = props;
  const form = useRef<NewCardHandle>(null);
  const newCard = useTripsSelector(getNewCardDetails);
  // Starts with an earlier choice for the same booking. `PayNowView` has already reset a choice that is not on offer.
  const [activeTab, setActiveTab] = useState<number>(
    () => getPaymentTypeSelected(tripsState()) ?? (savedCardDisabled ? NEW_CARD : SAVED_CARD),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only on mount
  useEffect(() => {
    dispatchTrips(updatePaymentTypeSelected({ paymentTypeSelected: activeTab }));
    dispatchTrips(updateExistingCards({ cardDetailsList: cardsList && [...cardsList] }));
    dispatchTrips(updateSelectedExistingCard({ selectedExistingCardDetails: mainCardOf(cardsList) }));
  }, []);

  const texts = globalThis.iLn.SelfServeResources;
  const tabs = [
    ...(savedCardDisabled
      ? []
      : [{ id: String(SAVED_CARD), title: cardTabTitles?.savedCard ?? texts.SavedCardTab }]),
    ...(newCardDisabled ? [] : [{ id: String(NEW_CARD), title: cardTabTitles?.newCard ?? texts.NewCardTab }]),
  ];
  const onTabChange = (key: string | number) => {
    const value = Number(key);
    setActiveTab(value);
    dispatchTrips(updatePaymentTypeSelected({ paymentTypeSelected: value }));
    props.addTracking?.({ type: 'TAB_CLICK', value });
    animateLayout();
  };

  const isNewCard = activeTab === NEW_CARD;
  const pay = () => {
    form.current?.revalidate();
    // A button with haptics calls `onPress` with a delay, so another card may be selected by now.
    if (getPaymentTypeSelected(tripsState()) !== activeTab) return;
    if (!isNewCard || isReady(getNewCardDetails(tripsState()))) props.onConfirmAndPayPress?.();
  };
  const resources = cardTexts(props.customResources);
  const isOwnCard = isNewCard
    ? newCard?.cardType === 'PLCC'
    : activeTab === SAVED_CARD && mainCardOf(cardsList)?.cardType === 'PC';

  return (
    <View style={props.containerStyle}>
      {Boolean(props.paymentOptionHeader) && (
        <ResponsiveText style={styles.header} accessibilityRole="header">
          {props.paymentOptionHeader}
        </ResponsiveText>
      )}
      {tabs.length > 1 && (
        <View style={styles.block}>
          <Tabbar
            tabs={tabs}
            activeTabId={String(activeTab)}
            onTabPress={onTabChange}
            itemStyle={styles.tab}
            accessibilityLabel={props.paymentOptionHeader}
          />
        </View>
      )}
      <View style={[styles.block, styles.card]}>
        {activeTab === SAVED_CARD && <SavedCard cardsList={cardsList} />}
        {isNewCard && (
          <NewCard ref={form} resources={resources} supportedCardTypeList={props.supportedCardTypeList} />
        )}
      </View>
      {props.showSynchronyMessageAlert && isOwnCard && (
        <SynchronyCardAlert
          resources={resources}
          onBrowserLinkClick={() => onBrowserLinkClick?.(props.synchronyAlertLink)}
        />
      )}
      <Button
        type="SUCCESS"
        block
        haptics
        loader={purchaseLoader}
        disabled={Boolean((isNewCard && !isReady(newCard)) || purchaseLoader || props.purchaseDisabled)}
        onPress={pay}
        containerStyle={styles.button}
        testID="confirm-and-pay-now-button"
      >
        {props.confirmAndPayText}
      </Button>
    </View>
  );
}

const sheet = kitThemed(({ Text }) =>
  StyleSheet.create({
    header: { fontSize: 14, fontWeight: '700', color: Text.Primary },
    block: { marginTop: normalizeHeight(16) },
    card: { marginBottom: normalizeHeight(16) },
    tab: { minWidth: normalizeWidth(115) },
    button: { height: Math.max(44, normalizeHeight(50)) },
  }),
);
