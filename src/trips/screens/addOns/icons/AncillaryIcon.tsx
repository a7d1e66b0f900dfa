/*
 * Chooses the drawing for an add-on and renders it. `pictureOf` turns the props into a picture
 * name and an optional test id, trying the bundle first, then the trip extra, the flow type and
 * the service name, so an earlier match hides the later ones. `Picture` looks that name up in
 * `addOnPictures` and applies size and colour. `AncillaryIcon` skips the choice for a bundle of
 * extras, which it draws as two pictures, and `AncillaryIconV2` swaps one picture name after the
 * choice.
 */
import { StyleSheet, View } from 'react-native';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import { TripAddProductCategory } from '../../../domain/vocabulary/additionalServices';
import { type AncillaryKind, AncillaryType } from '../../../domain/vocabulary/ancillaryNames';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import { BundleIds } from '../../../services/ancillaries/bundles';
import { type AddOnPicture, addOnPictures } from './addOnPictures';

type AncillaryIconProps = {
  /** The service's name in `AncillaryType`. */
  type?: string;
  height?: number;
  width?: number;
  color?: string;
  isBundle?: boolean;
  bundleId?: string | number;
  isTripAdd?: boolean;
  tripAddCategory?: string;
  isTripAddBundle?: boolean;
  flowType?: number | null;
  testID?: string;
};

/**
 * A test id given here wins over the `testID` prop when `Picture` renders.
 */
type Shown = [picture: AddOnPicture, testID?: string];

const bundles: Readonly<Record<string, Shown>> = {
  [BundleIds.SUPPORT_PACKAGE_PLATINUM]: ['support', 'bundle-support-package-icon'],
  [BundleIds.SUPPORT_PACKAGE_PREMIUM]: ['support', 'bundle-support-package-icon'],
  [BundleIds.FLEXIBLE_TICKET]: ['flexibleTicket', 'bundle-flexible-ticket-icon'],
  [BundleIds.FLEXIBLE_TICKET_WITHOUT_FLIGHT_ONDREVO]: ['flexibleTicket', 'bundle-flexible-ticket-icon'],
};

const esim: Shown = ['esim', 'trip-add-esim-icon'];
const delay: Shown = ['delay', 'trip-add-smart-delay-icon'];
const extras: Readonly<Record<string, Shown>> = {
  [TripAddProductCategory.SMART_DELAY]: delay,
  [TripAddProductCategory.FLIGHT_DELAY_PROTECTION]: delay,
};

/** Icons for hotel and car bookings, whose only add-on is an insurance. */
const insurancePictures: Readonly<Record<number, Shown>> = {
  [FlowType.HOTEL]: ['hotelInsurance', 'hotel-insurance-ancillary-icon'],
  [FlowType.CAR]: ['carInsurance', 'car-insurance-ancillary-icon'],
};

const kinds: readonly [AncillaryKind, AddOnPicture][] = [
  ['TRAVEL_ASSIST_CLASSIC', 'travelAssist'],
  ['BAGGAGE_ASSISTANCE', 'bagProtection'],
  ['BLUE_RIBBON_BAG', 'bagProtection'],
  ['INSURANCE_BASIC', 'insurance'],
  ['TRAVEL_ASSIST_SEATMAP', 'seatAssist'],
  ['INSURANCE_UPGRADE', 'insurance'],
  ['AUTOMATED_CHECKIN', 'checkIn'],
  ['CANCEL_ANYTIME', 'cancelAnytime'],
  ['PELLMORA', 'connection'],
];

function pictureOf(props: AncillaryIconProps): Shown {
  // An unknown or missing bundle id still gets the general bundle picture.
  if (props.isBundle) return bundles[props.bundleId ?? ''] ?? ['bundle', 'bundle-ancillary-icon'];
  if (props.isTripAdd) return extras[props.tripAddCategory ?? ''] ?? esim;
  // A hotel or car booking gets its insurance picture here whatever `type` says. A null or missing
  // flow type is looked up as -1.
  const ofBooking = insurancePictures[props.flowType ?? -1];
  if (ofBooking) return ofBooking;
  // The check on `props.type` keeps a missing type from matching a name that `AncillaryType`
  // doesn't define, as undefined would equal undefined. A service without a match is drawn as
  // `other`.
  const kind = kinds.find(([name]) => props.type && AncillaryType[name] === props.type);
  return [kind?.[1] ?? 'other'];
}

function Picture({ shown: [name, ownTestID], ...props }: AncillaryIconProps & { shown: Shown }) {
  const Drawing = addOnPictures[name];
  const { height, width, color, testID = 'ancillary-icon' } = props;
  return <Drawing height={height} width={width} color={color} testID={ownTestID ?? testID} />;
}

export function AncillaryIcon(props: AncillaryIconProps) {
  const { Text } = useKitColors();
  // The pair of pictures needs both `isTripAdd` and `isTripAddBundle`, and `isBundle` overrides
  // them.
  if (props.isBundle || !props.isTripAdd || !props.isTripAddBundle)
    return <Picture {...props} shown={pictureOf(props)} />;
  return (
    <View style={styles.pair}>
      <Picture {...props} shown={esim} />
      <ResponsiveText style={{ fontSize: 14, color: Text.Primary }}>+</ResponsiveText>
      <Picture {...props} shown={delay} />
    </View>
  );
}

/** Like `AncillaryIcon`, for the newer cards. */
export function AncillaryIconV2(props: Omit<AncillaryIconProps, 'isTripAddBundle'>) {
  const [name, testID] = pictureOf(props);
  return <Picture {...props} shown={[name === 'travelAssist' ? 'newerTravelAssist' : name, testID]} />;
}

const styles = StyleSheet.create({ pair: { flexDirection: 'row', alignItems: 'center' } });
