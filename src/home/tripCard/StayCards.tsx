/*
 * Draws the cards for upcoming car and hotel bookings. Both put a booking line on top, a `Stay`
 * block in the middle and a details button below. The cards choose labels, texts and icons for
 * their product, while `Stay` lays out the start and end side by side and builds the sentence for
 * screen readers. Dates and times are written through `atBothEnds`, so both ends of a booking have
 * the same format.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { ResponsiveText } from '../../kit/text/ResponsiveText';
import { useKitColors } from '../../kit/theme/look';
import { FlowType } from '../../trips/domain/vocabulary/bookingKinds';
import { Ends, infoStyles } from '../../trips/screens/card/info/InfoBlock';
import { BuildingsIcon, CarIcon, TaxiIcon } from '../../trips/screens/kit/productIcons';
import { PersonIcon } from '../../trips/screens/kit/rideIcons';
import { BookingLine, BookingText } from './BookingLine';
import { cardDates } from './cardDates';
import { getNumberOfItemsText } from './cardTexts';
import { DetailsButton } from './DetailsButton';
import type { CardBodyProps } from './homeBooking';

type IconProps = { height?: number; width?: number };
/**
 * The fill is a fixed blue and does not follow the theme. The cards below ask for 32 instead of
 * the default size of 12.
 */
export const CarLogoIcon = ({ height = 12, width = 12 }: IconProps) => (
  <CarIcon height={height} width={width} fill="#006EE3" />
);
export const HotelLogoIcon = ({ height = 12, width = 12 }: IconProps) => (
  <BuildingsIcon height={height} width={width} fill="#006EE3" />
);

/**
 * The pairs hold the start first and the end second, such as pick-up and drop-off. `places` is
 * left out for hotels, where both ends are the same building.
 */
type StayProps = {
  icon: ReactNode;
  title?: string;
  text?: string;
  labels: [string, string];
  places?: [string | undefined, string | undefined];
  times: [string, string];
  days: [string, string];
};

function Stay({ icon, title, text, labels, places, times, days }: StayProps) {
  const looks = infoStyles(useKitColors());
  // Screen readers read the whole start before the end, although both are displayed side by side.
  const end = (index: 0 | 1) => [labels, places, days, times].map((line) => line?.[index]);
  // Missing parts are dropped, so no empty pause is read. A hotel gives its name, address,
  // check-in label, day and time, followed by the check-out label, day and time.
  const spoken = [title, text, ...end(0), ...end(1)].filter(Boolean).join(', ');
  // `accessible` makes the block a single element for screen readers, which then read the label
  // and not the separate texts inside.
  return (
    <View accessible role="img" aria-label={spoken} style={styles.stay}>
      <View style={styles.product}>
        {icon}
        <View style={styles.names}>
          <ResponsiveText style={looks.place}>{title}</ResponsiveText>
          {Boolean(text) && <ResponsiveText style={looks.text}>{text}</ResponsiveText>}
        </View>
      </View>
      <Ends textStyle={looks.text} start={labels[0]} end={labels[1]} />
      {places && <Ends textStyle={looks.textStrong} start={places[0]} end={places[1]} />}
      <Ends textStyle={looks.text} start={times[0]} end={times[1]} />
      <Ends textStyle={places ? looks.text : looks.date} start={days[0]} end={days[1]} />
    </View>
  );
}

/**
 * `write` must cope with undefined, as either date of the booking may be missing.
 */
const atBothEnds = (
  write: (date?: string) => string,
  { FromDateTime, ToDateTime }: CardBodyProps['bookingDetails'],
): [string, string] => [write(FromDateTime), write(ToDateTime)];

/** Card for a rental car, or for a ride to or from an airport. */
export function UpcomingCarCard({ flowType, ...props }: CardBodyProps & { flowType?: number }) {
  const { bookingDetails: booking, isCCD, onViewDetailsPress } = props;
  const texts = globalThis.iLn.SelfServeResources;
  // A ride differs from a rental car in its icon and in the label of the second end. The rest of
  // the card is the same for both.
  const isTaxi = flowType === FlowType.AIRPORT_TRANSFER;
  return (
    <View testID="upcoming-car-card-root">
      <BookingLine number={booking.transactionId} />
      <Stay
        icon={
          isTaxi ? <TaxiIcon height={32} width={32} fill="#006EE3" /> : <CarLogoIcon height={32} width={32} />
        }
        title={booking.CarTypeName || texts.UpcomingCarTitle}
        text={booking.CarModelName}
        labels={[texts.UpcomingCarPickUp, isTaxi ? texts.TaxiCardDropoffLabel : texts.UpcomingCarDropOff]}
        places={[booking.FromCityName, booking.ToCityName]}
        times={atBothEnds(cardDates.time, booking)}
        days={atBothEnds(cardDates.stayDay, booking)}
      />
      <DetailsButton
        isCCD={isCCD}
        text={texts.UpcomingCarViewDetails}
        onViewDetailsPress={onViewDetailsPress}
      />
    </View>
  );
}

/**
 * Passes no places to `Stay`, which then skips that row and gives the days the `date` style in
 * place of the plain text style. The counts of guests and nights go into the booking line as its
 * children, with a dot between them.
 */
export function UpcomingHotelCard({ bookingDetails: booking, isCCD, onViewDetailsPress }: CardBodyProps) {
  const texts = globalThis.iLn.SelfServeResources;
  const { noOfGuests, noOfNights } = booking;
  return (
    <View testID="upcoming-hotel-card-root">
      <BookingLine number={booking.transactionId}>
        <PersonIcon height={10} width={10} />
        <BookingText>{getNumberOfItemsText(noOfGuests, 'Guest')}</BookingText>
        <View style={styles.dot} />
        <BookingText>{getNumberOfItemsText(noOfNights, 'Night').trim()}</BookingText>
      </BookingLine>
      <Stay
        icon={<HotelLogoIcon height={32} width={32} />}
        title={booking.HotelName}
        text={booking.HotelAddress}
        labels={[texts.UpcomingHotelCheckIn, texts.UpcomingHotelCheckOut]}
        times={atBothEnds(cardDates.time, booking)}
        days={atBothEnds(cardDates.stayDay, booking)}
      />
      <DetailsButton
        isCCD={isCCD}
        text={texts.UpcomingHotelViewDetails}
        onViewDetailsPress={onViewDetailsPress}
      />
    </View>
  );
}

/**
 * `names` takes the width left beside the icon, so a long hotel name or address wraps there and
 * does not run past the card.
 */
const styles = StyleSheet.create({
  stay: { gap: normalizeHeight(4), marginBottom: normalizeHeight(12) },
  product: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidth(10),
    marginBottom: normalizeHeight(6),
  },
  names: { flex: 1 },
  dot: {
    width: normalize(4),
    height: normalize(4),
    marginHorizontal: normalizeWidth(6),
    borderRadius: 2,
    backgroundColor: '#6E7A9A',
  },
});
