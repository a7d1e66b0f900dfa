/*
 * Shows a rental car booking as a scrolling page: pictures, vehicle name, features, and a timeline
 * from pick-up to drop-off. The booking is looked up by guid in the confirmation record on each
 * render, and the component keeps no state. Missing details leave blank texts instead of stopping
 * the page. Colours come from the theme, and the layout styles are fixed.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { formatUrl } from '../../../../kit/addresses/pictureAddresses';
import { Image } from '../../../../kit/pictures/Image';
import { Loader } from '../../../../kit/pictures/LoadingScreen';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getBooking } from '../../../domain/booking/getBooking';
import type { RentalPlace } from '../../../domain/records/confirmationTrip';
import { Mileage } from '../../../services/cars/carWords';
import { getModifiedDateTime, TimeFormat } from '../../../services/frame/tripDates';
import { deskLines } from '../../card/rentalPlaces';
import { Disclaimer } from '../../kit/Disclaimer';
import { ModalScrollViewWrapper } from '../../kit/ModalScrollViewWrapper';
import { AutomaticIcon, MilesIcon, PersonIcon, SnowIcon } from '../../kit/rideIcons';
import { VerticalTimeline } from '../../kit/VerticalTimeline';
import { AdviceLink } from '../AdviceLink';
import type { TabProps } from '../detailsRecords';

type RentalEndProps = { label: string; place?: RentalPlace; time?: string };

/**
 * One end of the timeline, used for both pick-up and drop-off. The same `time` is formatted twice,
 * first as the time of day and then as the date. Each address line is its own React key, so the
 * lines of one place have to differ from each other.
 */
const RentalEnd = ({ label, place, time }: RentalEndProps) => (
  <VerticalTimeline.Section>
    <VerticalTimeline.Label>{label}</VerticalTimeline.Label>
    {deskLines(place).map((line) => (
      <VerticalTimeline.Secondary key={line}>{line}</VerticalTimeline.Secondary>
    ))}
    <VerticalTimeline.Primary>
      {getModifiedDateTime(time, TimeFormat.TRIP_CARD_TIME)}
    </VerticalTimeline.Primary>
    <VerticalTimeline.Secondary>
      {getModifiedDateTime(time, TimeFormat.DAY_DATE_FORMAT)}
    </VerticalTimeline.Secondary>
  </VerticalTimeline.Section>
);

/**
 * Only these two codes have words. 'UNL' gives `Mileage.UNL`, while any other code, such as '150',
 * gives an empty string and leaves the icon without text.
 */
const mileageText = (code: string) => (code === 'N/A' || code === 'UNL' ? Mileage[code] : '');

export function CarDetailsTabView({ guid, confirmationTrip, confirmationLoader, ...props }: TabProps) {
  // `useKitColors` is a hook, so it has to run before the early return for loading. Below that
  // return, the number of hooks would change between renders.
  const looks = sheet(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  // The spinner appears during a reload even though the sheet passes down the last record it kept.
  if (confirmationLoader) return <Loader />;

  // The empty objects stand in for a detail that is undefined, so the fields read below become
  // undefined instead of throwing. A default does not apply to null.
  const { rentalDetail: rental = {}, vehicleDetail: car = {} } = getBooking(confirmationTrip, guid);
  // Only exactly 1 takes the singular: 1 gives "1" with `texts.Day`, and 3 gives "3" with
  // `texts.Days`. An unknown number leaves just the plural word after a space.
  const days = `${rental.numberOfDays ?? ''} ${rental.numberOfDays === 1 ? texts.Day : texts.Days}`;
  // A plain function called inside the JSX, not a component, so it must not use hooks. It reads
  // `looks` from this render.
  const feature = (icon: ReactNode, text?: string | number) => (
    <View style={styles.feature}>
      {icon}
      <ResponsiveText style={looks.text}>{text}</ResponsiveText>
    </View>
  );
  // The pictures are keyed by address, so a new address mounts a new `Image` instead of reusing
  // the old one. The "logo" prefix keeps the two sibling keys different if both addresses are the
  // same. `Boolean` around the mileage matters because React Native does not accept a bare string,
  // even an empty one, directly inside a `View`.
  return (
    <ModalScrollViewWrapper testID={props.testID}>
      <View style={styles.column}>
        <View style={styles.pictures}>
          <Image
            key={car.vehicleImageUrl}
            uri={formatUrl(car.vehicleImageUrl)}
            containerStyle={styles.car}
            skeletonHeight={normalizeHeight(100)}
          />
          <Image
            key={`logo ${car.carCompanyImage}`}
            uri={formatUrl(car.carCompanyImage)}
            containerStyle={styles.logo}
          />
        </View>
        <View style={styles.block}>
          <ResponsiveText style={looks.name} accessibilityRole="header">
            {car.vehicleTypeName}
          </ResponsiveText>
          <ResponsiveText style={looks.text}>{car.vehicleModel}</ResponsiveText>
        </View>
        <View style={[styles.block, styles.features]}>
          {feature(<PersonIcon />, car.paxCapacity)}
          {feature(<AutomaticIcon />, car.transmissionAndDriveTypeDescription)}
          {Boolean(car.mileageAllowance) && feature(<MilesIcon />, mileageText(car.mileageAllowance ?? ''))}
          {feature(<SnowIcon />, car.airConditioningAndFuelTypeDescription)}
        </View>
        <View style={styles.block}>
          <VerticalTimeline>
            <RentalEnd label={texts.PickUp} place={rental.pickUpLocation} time={rental.pickUpDateTime} />
            <VerticalTimeline.Duration>{days}</VerticalTimeline.Duration>
            <RentalEnd label={texts.DropOff} place={rental.dropOffLocation} time={rental.dropOffDateTime} />
          </VerticalTimeline>
        </View>
        {props.showDisclaimer && (
          <View style={styles.block}>
            <Disclaimer
              disclaimer={texts.CarRentalDetailsNote}
              guid={guid}
              confirmationTrip={confirmationTrip}
            />
          </View>
        )}
        <AdviceLink onPress={props.showAdviceToTravelers} />
        <View style={styles.end} />
      </View>
    </ModalScrollViewWrapper>
  );
}

/**
 * Independent of the theme, so created once when the module loads. The picture row has the same
 * minimum height as the car picture, which holds its space before the image arrives.
 */
const styles = StyleSheet.create({
  column: { paddingHorizontal: normalizeWidth(16), paddingVertical: normalizeHeight(8) },
  pictures: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidth(12),
    minHeight: normalizeHeight(100),
  },
  car: { flex: 3, minHeight: normalizeHeight(100), borderRadius: 4 },
  logo: { flex: 1, minHeight: normalizeHeight(60), borderRadius: 4 },
  block: { paddingVertical: normalizeHeight(10), paddingHorizontal: normalizeWidth(12) },
  features: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: normalizeWidth(16),
    rowGap: normalizeHeight(8),
  },
  feature: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(6) },
  end: { height: normalizeHeight(60) },
});

/**
 * Only the text styles need theme colours. The component passes in the current colours on each
 * render, so a change of theme reaches the texts.
 */
const sheet = kitThemed(({ Text }) =>
  StyleSheet.create({
    name: { fontSize: 18, fontWeight: '600', color: Text.Primary },
    text: { fontSize: 14, fontWeight: '400', color: Text.Secondary },
  }),
);
