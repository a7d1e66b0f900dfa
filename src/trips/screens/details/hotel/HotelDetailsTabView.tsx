/*
 * Draws the hotel tab of the trip details: picture, confirmation number and room count, name and
 * address, and the stay as a timeline, followed by notes and a link to the travel advice. The
 * booking is looked up by `guid` in the confirmed trip on every render, and the tab keeps no copy
 * of it. While `confirmationLoader` is set, a loader stands in for the whole tab. Styles that need
 * theme colours come from `sheet`, the others from the fixed `styles`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { splitYear } from '../../../../common/time/moments';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { formatUrl } from '../../../../kit/addresses/pictureAddresses';
import { Image } from '../../../../kit/pictures/Image';
import { Loader } from '../../../../kit/pictures/LoadingScreen';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getBooking } from '../../../domain/booking/getBooking';
import { getModifiedDateTime, TimeFormat } from '../../../services/frame/tripDates';
import { nightsText } from '../../../services/hotels/hotelTexts';
import { CopyIcon } from '../../kit/CopyIcon';
import { Disclaimer } from '../../kit/Disclaimer';
import { ModalScrollViewWrapper } from '../../kit/ModalScrollViewWrapper';
import { useCopyNotice } from '../../kit/useCopyNotice';
import { VerticalTimeline } from '../../kit/VerticalTimeline';
import { AdviceLink } from '../AdviceLink';
import type { TabProps } from '../detailsRecords';

/** Start or end of a stay, such as "Tue 5 Mar, 2024" above "03:00 pm". */
function StayEnd({ label, time }: { label: string; time?: string }) {
  // The date is formatted first and then split, so that the year can be drawn in smaller type
  // within the same line. When there is no year, only the day part is shown.
  const [day, year] = splitYear(getModifiedDateTime(time, TimeFormat.TRIP_CARD_DATE));
  return (
    <VerticalTimeline.Section>
      <VerticalTimeline.Label>{label}</VerticalTimeline.Label>
      <VerticalTimeline.Primary>
        {day}
        {year && <ResponsiveText style={styles.year}>{year}</ResponsiveText>}
      </VerticalTimeline.Primary>
      <VerticalTimeline.Secondary>
        {getModifiedDateTime(time, TimeFormat.TRIP_CARD_TIME)}
      </VerticalTimeline.Secondary>
    </VerticalTimeline.Section>
  );
}

export function HotelDetailsTabView({ guid, confirmationTrip, confirmationLoader, ...props }: TabProps) {
  const looks = sheet(useKitColors());
  const copy = useCopyNotice(props.showSnackbar);
  const texts = globalThis.iLn.SelfServeResources;
  // This return has to stay below the hooks above it. React needs the same hooks in the same order
  // on every render, and the loader comes and goes during the life of the tab.
  if (confirmationLoader) return <Loader />;

  // A booking without details becomes an empty object, so the fields below read as undefined and
  // the tab still renders, with blanks.
  const hotel = getBooking(confirmationTrip, guid).bookingDetails ?? {};
  // An unconfirmed booking carries a text in place of its number. `String` allows the comparison
  // even if the number is not a string. On a match the tab shows `NotConfirmedYet` and hides the
  // copy icon, so that the placeholder cannot be copied as if it were a number.
  const isUnconfirmed = String(hotel.confirmationNumber) === texts.UnConfirmed;
  // Taken from the booking's own count of nights, not worked out from the check-in and check-out
  // dates.
  const nights = nightsText(hotel.numberOfNights);
  // A plain function that returns elements, not a component. A component defined in here would be
  // a new type on each render, and React would remount its content every time. For the same reason
  // it must not call hooks.
  const labelled = (label: string, value: ReactNode) => (
    <View>
      <ResponsiveText style={looks.label}>{label}</ResponsiveText>
      <View style={styles.value}>{value}</View>
    </View>
  );
  // Passes the trip and guid along with the text, just as `DisclaimerModal` does for its notes.
  const note = (disclaimer: string) => (
    <View style={styles.block}>
      <Disclaimer disclaimer={disclaimer} guid={guid} confirmationTrip={confirmationTrip} />
    </View>
  );
  // The picture is keyed by its address, so another address mounts a new `Image` instead of
  // reusing one with the state of the previous picture. `showDisclaimer` governs the two notes
  // only; the advice link is drawn either way.
  return (
    <ModalScrollViewWrapper testID={props.testID}>
      <View style={styles.column}>
        <Image
          key={hotel.mainImageURL}
          uri={formatUrl(hotel.mainImageURL)}
          containerStyle={styles.picture}
          skeletonHeight={normalizeHeight(200)}
        />
        <View style={[styles.block, styles.row]}>
          {labelled(
            texts.HotelCheckInConfirmation,
            <>
              <ResponsiveText style={looks.number}>
                {isUnconfirmed ? texts.NotConfirmedYet : hotel.confirmationNumber}
              </ResponsiveText>
              {!isUnconfirmed && <CopyIcon onPress={() => copy(hotel.confirmationNumber)} />}
            </>,
          )}
          {labelled(
            texts.NumberOfRooms,
            <ResponsiveText style={looks.number}>{hotel.numberOfRooms}</ResponsiveText>,
          )}
        </View>
        <View style={[styles.block, styles.names]}>
          <ResponsiveText style={looks.name} accessibilityRole="header">
            {hotel.hotelFullName}
          </ResponsiveText>
          <ResponsiveText style={looks.label}>{hotel.address}</ResponsiveText>
        </View>
        <View style={styles.block}>
          <VerticalTimeline>
            <StayEnd label={texts.HotelCheckIn} time={hotel.checkInDate} />
            <VerticalTimeline.Duration>{nights}</VerticalTimeline.Duration>
            <StayEnd label={texts.HotelCheckOut} time={hotel.checkOutDate} />
          </VerticalTimeline>
        </View>
        {props.showDisclaimer && note(texts.HotelResortFeeNote)}
        {props.showDisclaimer && note(texts.HotelDetailsNote)}
        <AdviceLink onPress={props.showAdviceToTravelers} />
        <View style={styles.end} />
      </View>
    </ModalScrollViewWrapper>
  );
}

/**
 * Holds no colours, so it can be created once when the module loads. The picture's minimum height
 * equals the `skeletonHeight` given above; change both together, or the layout may jump when the
 * picture arrives. `end` keeps the last item clear of the bottom edge.
 */
const styles = StyleSheet.create({
  column: { paddingHorizontal: normalizeWidth(16), paddingVertical: normalizeHeight(8) },
  picture: { width: '100%', minHeight: normalizeHeight(200), borderRadius: 8 },
  block: { paddingVertical: normalizeHeight(10), paddingHorizontal: normalizeWidth(12) },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: normalizeWidth(12) },
  value: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 32 },
  names: { gap: normalizeHeight(4) },
  year: { fontSize: 12, fontWeight: '400' },
  end: { height: normalizeHeight(60) },
});

/**
 * Holds the styles that depend on the theme. The component calls it with the current colours and
 * uses the result as `looks`.
 */
const sheet = kitThemed(({ Text }) =>
  StyleSheet.create({
    label: { fontSize: 12, fontWeight: '400', color: Text.Secondary },
    number: { fontSize: 14, fontWeight: '600', color: Text.Primary },
    name: { fontSize: 18, fontWeight: '600', color: Text.Primary },
  }),
);
