import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../kit/theme/look';
import { FLIGHT_FLOWS, getTravelersFromConfirmation } from '../../domain/booking/travellers';
import { dispatchTrips } from '../../domain/state/tripsState';
import { FlowType } from '../../domain/vocabulary/bookingKinds';
import { setShareIconOriginalTop } from '../../shell/tours/coachMarksActions';
import { PersonIcon } from '../kit/rideIcons';
import { TripAlert } from './alert/TripAlert';
import { Card } from './Card';
import { EmailIconV2 } from './cardIcons';
import { markProps } from './cardMarks';
import { cardSwitches } from './cardSwitches';
import { ShareIcon } from './share/ShareIcon';
import type { TripCardProps } from './tripCardProps';
import { tripCardStyles } from './tripCardStyles';

function showsTravelers({ flowType, tripType }: TripCardProps): boolean {
  const isOn = cardSwitches();
  if (flowType === FlowType.AIRPORT_TRANSFER) return Boolean(isOn.EnabledAirportTaxiBookingCardEnhancement);
  if (!FLIGHT_FLOWS.includes(flowType)) return false;
  return (
    tripType === 'UPCOMING' ||
    (tripType === 'COMPLETED' && Boolean(isOn.EnableCompletedBookingCardEnhancement)) ||
    (tripType === 'CANCELLED' && Boolean(isOn.EnableCancelledBookingCardEnhancement))
  );
}

function Travelers({ confirmationTrip, guid }: TripCardProps) {
  const { Light } = useKitColors();
  const texts = globalThis.iLn.SelfServeResources;
  const count = getTravelersFromConfirmation(confirmationTrip, guid);
  const text = count === 1 ? texts.TripCardHeaderTravelerSingular : texts.TripCardHeaderTravelerPlural;
  return (
    <View style={styles.travelers}>
      <PersonIcon height={10.38} width={10} color={Light} />
      <ResponsiveText style={[styles.text, { color: Light }]}>
        {text.replace('{{travelers}}', String(count))}
      </ResponsiveText>
    </View>
  );
}

/** Only renders again for another booking. */
const Share = memo(
  function Share(card: TripCardProps) {
    const { ref, onLayout, ...mark } = markProps(card, 'SHARE_ICON');
    const onShareIconLayout = () => {
      ref?.current?.measure((_x, _y, _width, _height, _left, top) =>
        dispatchTrips(setShareIconOriginalTop(top)),
      );
      onLayout();
    };
    return (
      <View {...mark} ref={ref} onLayout={onShareIconLayout} style={styles.button}>
        <ShareIcon transactionId={card.tid} transactionGuid={card.guid} />
      </View>
    );
  },
  (before, after) => before.guid === after.guid,
);

export function TripCardHead(card: TripCardProps) {
  const { Light } = useKitColors();
  const { tid, onOpenEmailItineraryModal } = card;
  const { CommonBookingNumberLabel, EmailItinerary } = globalThis.iLn.SelfServeResources;
  const isUpcoming = card.tripType === 'UPCOMING';
  return (
    <Card.Head testID="trip-card-head">
      <View style={[tripCardStyles().head, styles.head]}>
        <ResponsiveText style={[styles.number, { color: Light }]} accessibilityRole="header">
          {`${CommonBookingNumberLabel}${tid}`}
        </ResponsiveText>
        {showsTravelers(card) && <Travelers {...card} />}
        {isUpcoming && card.showNewWhatCanWeHelpSection && (
          <Touchable
            haptics
            onPress={() => onOpenEmailItineraryModal?.()}
            accessibilityLabel={EmailItinerary}
            hitSlop={4}
            style={styles.button}
            testID="trip-card-email"
          >
            <EmailIconV2 />
          </Touchable>
        )}
        {isUpcoming && <Share {...card} />}
      </View>
      <TripAlert {...card} />
    </Card.Head>
  );
}

const styles = StyleSheet.create({
  head: { minHeight: 44, paddingVertical: normalizeHeight(3), gap: normalizeWidth(4) },
  number: { flex: 1, fontSize: 12, lineHeight: 16, fontWeight: '600' },
  travelers: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(4) },
  text: { fontSize: 12, lineHeight: 16 },
  button: { width: normalize(36), height: normalize(36), alignItems: 'center', justifyContent: 'center' },
});
