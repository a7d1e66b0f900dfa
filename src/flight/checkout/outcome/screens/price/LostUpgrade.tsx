import { useMemo } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../../../common/ui/colors';
import { NoticeBox } from '../../../../../common/ui/NoticeBox';
import { Sheet } from '../../../../../common/ui/Sheet';
import { Skeleton } from '../../../../../common/ui/Skeleton';
import { Contract } from '../../../../listing/cards/Contract';
import { selectMidScreen } from '../../../../store/bookingMidScreen';
import { useAppSelector } from '../../../../store/hooks';
import { selectPayment, selectUpsell } from '../../../../store/payment/paymentSelectors';
import { selectCurrency, selectUser } from '../../../../store/session';
import { writePrice } from '../../../../ui/Currency';
import { LostExtras } from '../../../extras/LostExtras';
import { MidScreenButton } from '../MidScreenButton';
import { midScreenStyles } from '../midScreenStyles';
import { LenderWindows } from './LenderWindows';
import { cardLine, getAirportOnSoldout, getbrandNames, getTripTypeOnSoldout, sentence } from './offerWords';
import { type PriceQuestionProps, usePriceQuestion } from './usePriceQuestion';

/**
 * The same trip at its new price, shown as a card like those in the results. Points that the traveller pays with are
 * already subtracted from this price, so the card is not told about them.
 */
function Offer() {
  const { contractDetail, isFareUpgraded } = useAppSelector(selectUpsell);
  const { criteria, cid, locatorkey, brandOrder, DefaultValueOpaqueType, ombrixTestList } =
    useAppSelector(selectPayment);
  const newPrice = Number(useAppSelector(selectMidScreen).newPrice);
  const user = useAppSelector(selectUser);
  const contract = useMemo(
    () =>
      contractDetail && {
        ...contractDetail,
        PriceDetails: { ...contractDetail.PriceDetails, DisplayPrice: newPrice },
      },
    [contractDetail, newPrice],
  );
  return (
    <Contract
      isUpsellSoldOut
      isPayment={false}
      contract={contract}
      cntKey={`${cid}-${locatorkey}`}
      tripType={criteria?.tripType}
      selectedClass={criteria?.seatClass}
      isFareUpgraded={isFareUpgraded}
      userDetails={user}
      brandOrder={brandOrder}
      defaultOpaqueType={DefaultValueOpaqueType}
      OmbrixTestList={ombrixTestList}
      resources={globalThis.iLn.ListingResources}
    />
  );
}

function Message({ isPriceKnown }: { isPriceKnown: boolean }) {
  const styles = midScreenStyles(useColors());
  const { criteria } = useAppSelector(selectPayment);
  const { contractDetail } = useAppSelector(selectUpsell);
  const { newPrice } = useAppSelector(selectMidScreen);
  const currency = useAppSelector(selectCurrency);
  const texts = globalThis.iLn.ListingResources;
  const trip = sentence(getTripTypeOnSoldout(criteria), texts.from, getAirportOnSoldout(criteria));
  return (
    <>
      <Text role="heading" style={sheet(useColors()).heading}>
        {sentence(texts.unableToBookUpsell.replace('roundtrip flight from', '').trim(), trip)}
      </Text>
      <NoticeBox kind="warning" isAnnounced>
        <Text style={styles.text}>{texts.realTimeAvailability}</Text>
        {isPriceKnown ? (
          <Text style={styles.text}>
            {`${texts.youCanComplete} `}
            <Text style={styles.bold}>{getbrandNames(contractDetail)}</Text>
            {` ${sentence(texts.fareOnYour.replace('roundtrip', '').trim(), trip, texts.UpsellSoldoutFor)} `}
            <Text style={styles.bold}>{writePrice(newPrice ?? 0, currency)}</Text>
            {` ${texts.seeMoreFlightsResults}`}
          </Text>
        ) : (
          <Skeleton width="100%" height={36} />
        )}
      </NoticeBox>
    </>
  );
}

/** Shown when an upgraded fare sold out during its booking. Offers the same trip at another price. */
export function UpSellSoldout({ rebook }: PriceQuestionProps) {
  const colors = useColors();
  const styles = midScreenStyles(colors);
  const { view, isPriceKnown, isWalletOpen, isBusy, payBright, saveScreenAndRebook, refuse } =
    usePriceQuestion({ rebook });
  const { contractDetail } = useAppSelector(selectUpsell);
  const { paymentDetails } = useAppSelector(selectMidScreen);
  const texts = globalThis.iLn.ListingResources;
  const { NewPriceCharging, FareChange } = globalThis.iLn.PaymentResources;
  return (
    <Sheet place="screen" title={FareChange} visible={!isWalletOpen} onRequestClose={refuse}>
      <ScrollView style={styles.page} overScrollMode="never">
        <View ref={view} collapsable={false} style={[styles.body, sheet(colors).content]}>
          <Message isPriceKnown={isPriceKnown} />
          <LostExtras isPriceKnown={isPriceKnown} />
          {isPriceKnown ? <Offer /> : <Skeleton width="100%" height={180} />}
          <LenderWindows payBright={payBright} />
          <MidScreenButton
            label={sentence(texts.acceptPriceChange, getbrandNames(contractDetail))}
            onPress={saveScreenAndRebook}
            isBusy={isBusy}
            testID="save"
          />
          {paymentDetails?.cardNumber ? (
            <Text style={[styles.text, styles.centred]}>
              {`(${NewPriceCharging} ${cardLine(paymentDetails)})`}
            </Text>
          ) : null}
          <MidScreenButton label={texts.SeeMoreFlights} onPress={refuse} isSecondary testID="rebook" />
        </View>
      </ScrollView>
    </Sheet>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    content: { backgroundColor: colors.page },
    heading: { fontSize: 18, lineHeight: 24, fontWeight: 'bold', color: colors.text },
  }),
);
