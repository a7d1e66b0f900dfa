import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { normalizeHeight } from '../../../common/ui/normalize';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { Fallback } from '../../../kit/pictures/Fallback';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../kit/theme/look';
import { chargesBagFee } from '../../domain/baggage/bagPrices';
import { isFlown } from '../../domain/offers/flownFlights';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { updateBaggageLoggedEvents } from '../../services/baggage/baggageActions';
import { getBaggageLoggedEventsSelector } from '../../services/baggage/baggageSelectors';
import { BaggageDisclaimer } from './BaggageDisclaimer';
import { BaggageNudge } from './BaggageNudge';
import { PassengerList } from './PassengerList';
import type { BagOffer } from './useBagChoice';
import type { SegmentBags } from './useSegmentBags';

type Values = Record<string, unknown>;

type PurchaseBaggageSectionProps = {
  bags: SegmentBags;
  offer: BagOffer;
  guid?: string;
  showDisclaimer?: boolean;
  onChatNowPress: () => void;
  /** Called with the vertical position of the section after each layout. */
  setScrollPosition: (y: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
  avoidFullWidth?: boolean;
};

/** Logs what the section offers, once per flight until the baggage data is reset. */
function useShownEvents({ bags, offer, guid }: PurchaseBaggageSectionProps): void {
  const { segment: activeSegment } = offer;
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when another flight becomes active
  useEffect(() => {
    const logged = getBaggageLoggedEventsSelector(tripsState()) ?? [];
    const events: [event: string, isShown: boolean, params: Values, attributes: Values][] = [
      [EventNames.SELECT_SAME_BAGGAGE_SHOWN, bags.showSelectSameBaggage, { guid }, { guid, activeSegment }],
      [
        EventNames.BAGGAGE_NOT_INCLUDED_ADD_NOW_SHOWN,
        bags.isPurchasable && bags.baggage.list.some(({ isIncluded }) => !isIncluded),
        { activeSegment },
        { activeSegment },
      ],
    ];
    const fresh = events.filter(
      ([event, isShown]) => isShown && !logged.includes(`${event}_${activeSegment}`),
    );
    for (const [event, , params, attributes] of fresh) logEvent(event, params, attributes);
    if (fresh.length)
      dispatchTrips(
        updateBaggageLoggedEvents([...logged, ...fresh.map(([event]) => `${event}_${activeSegment}`)]),
      );
  }, [activeSegment]);
}

export function PurchaseBaggageSection(props: PurchaseBaggageSectionProps) {
  const { bags, offer, guid } = props;
  const { Text } = useKitColors();
  const texts = globalThis.iLn.SelfServeResources;
  useShownEvents(props);
  const chargesFee =
    bags.isPurchasable && chargesBagFee() && (offer.baggageSegment?.AOSChargePerBag ?? 0) > 0;
  return (
    <View
      style={props.containerStyle}
      onLayout={({ nativeEvent }) => props.setScrollPosition(nativeEvent.layout.y)}
      testID="purchase-baggage-section"
    >
      {isFlown(bags.baggage.flight) ? (
        <Fallback text={texts.FlightHasLeft} testID="flight-has-left" />
      ) : (
        <BaggageNudge
          flight={bags.baggage.flight}
          includedBaggageList={bags.baggage.list}
          baggageList={bags.baggageList}
          purchasedBaggages={bags.purchasedBaggages}
          isDomesticBooking={offer.trip?.IsDomestic}
          avoidFullWidth={props.avoidFullWidth}
        />
      )}
      {chargesFee ? (
        <ResponsiveText style={[styles.fee, { color: Text.TertiaryHeading }]}>
          {texts.PurchaseBagsSectionBaggageFeeDisclaimer}
        </ResponsiveText>
      ) : (
        <View style={styles.noFee} />
      )}
      <PassengerList list={bags.baggageList} offer={offer} />
      {bags.isCCDForBaggage && (
        <Fallback
          isAlert
          header={texts.BaggagePaymentDeclined}
          text={texts.ChatAssistance}
          showButton
          buttonText={texts.ChatNow}
          onPress={props.onChatNowPress}
          style={styles.below}
          testID="declined-bags"
        />
      )}
      {props.showDisclaimer && (
        <View style={styles.below}>
          <BaggageDisclaimer tripDetails={offer.tripDetails} guid={guid} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fee: { marginBottom: normalizeHeight(10), fontSize: 12 },
  noFee: { height: normalizeHeight(6) },
  below: { marginTop: normalizeHeight(16) },
});
