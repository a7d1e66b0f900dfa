import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { withColon } from '../../../../common/text/withColon';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import { AdditionalBillingInfoCode } from '../../../domain/vocabulary/taxi';
import { Id } from '../../../shell/elementIds';
import {
  CheckIconV2,
  EnglishSpeakingDriverIcon,
  FreeWaitIcon,
  RideTrackingIcon,
  TickIcon,
} from '../cardIcons';
import {
  getAdditionalBillingInfoFromConfirmation,
  getTaxiBookingDetailsFromConfirmation,
  getVoyageDetailsFromConfirmation,
} from './bookedParts';
import { infoStyles } from './InfoBlock';

type TaxiDetailsProps = { guid?: string; confirmationTrip?: MaybeTrip };

/** The vehicle and what the ride includes, one item per line. */
export function TaxiDetails({ guid, confirmationTrip }: TaxiDetailsProps) {
  const looks = infoStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const ride = getVoyageDetailsFromConfirmation(confirmationTrip, guid);
  const taxi = getTaxiBookingDetailsFromConfirmation(confirmationTrip, guid);
  const extras = getAdditionalBillingInfoFromConfirmation(confirmationTrip, guid);
  const line = (label: string, value?: string | number) => (
    <ResponsiveText style={looks.value}>
      <ResponsiveText style={looks.strong}>{withColon(label)} </ResponsiveText>
      {value}
    </ResponsiveText>
  );
  return (
    <View style={styles.lines}>
      {line(texts.AirportTaxiVehicleType, taxi.vehicleType)}
      {line(texts.AirportTaxiNumberOfTravelers, ride.passengersCount)}
      {taxi.vehicleMaxBags !== undefined &&
        line(
          texts.AirportTaxiLuggage,
          texts.AirportTaxiLuggageValue.replace('{{numBags}}', () => String(taxi.vehicleMaxBags)),
        )}
      {ride.waitTime !== undefined &&
        line(
          texts.AirportTaxiFreeWait,
          texts.AirportTaxiFreeWaitValue.replace('{{freeWait}}', () => String(ride.waitTime)),
        )}
      {extras.map(({ code, description }) => (
        <View key={code ?? description} style={styles.extra}>
          <TickIcon />
          <ResponsiveText style={[looks.value, styles.shrinking]}>{description}</ResponsiveText>
        </View>
      ))}
    </View>
  );
}

type RideFeature = { id: string; title: string; icon: ReactNode; has: boolean };

/** Special features of the ride, side by side. */
export function TaxiDetailsV2({ guid, confirmationTrip }: TaxiDetailsProps) {
  const texts = globalThis.iLn.SelfServeResources;
  const { waitTime = 0 } = getVoyageDetailsFromConfirmation(confirmationTrip, guid);
  const codes = getAdditionalBillingInfoFromConfirmation(confirmationTrip, guid).map(({ code }) => code);
  const features: RideFeature[] = [
    {
      id: Id.RIDE_TRACKING_TAXI_FEATURE,
      title: texts.TaxiCardRideTracking,
      icon: <RideTrackingIcon />,
      has: codes.includes(AdditionalBillingInfoCode.ride_tracking),
    },
    {
      id: Id.FREE_WAIT_TIME_TAXI_FEATURE,
      title: texts.TaxiCardFreeWaitTime.replace('{{waitTime}}', String(waitTime)),
      icon: <FreeWaitIcon />,
      has: waitTime > 0,
    },
    {
      id: Id.ENGLISH_SPEAKING_DRIVER_TAXI_FEATURE,
      title: texts.TaxiCardEnglishSpeakingDriver,
      icon: <EnglishSpeakingDriverIcon />,
      has: codes.includes(AdditionalBillingInfoCode.english),
    },
  ];
  return (
    <View style={styles.features}>
      {features
        .filter(({ has }) => has)
        .map(({ id, title, icon }) => (
          <View key={id} style={styles.feature} testID={id}>
            <View>
              {icon}
              <View style={styles.badge}>
                <CheckIconV2 />
              </View>
            </View>
            <ResponsiveText style={styles.title} numberOfLines={2}>
              {title.replace('\\n', '\n')}
            </ResponsiveText>
          </View>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: normalizeHeight(6) },
  extra: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(6) },
  shrinking: { flexShrink: 1 },
  features: { flexDirection: 'row', justifyContent: 'space-around' },
  feature: { flex: 1, alignItems: 'center', gap: normalizeHeight(6) },
  badge: { position: 'absolute', top: -normalize(5), right: -normalize(5) },
  title: { fontSize: 12, lineHeight: 16, color: '#757575', textAlign: 'center' },
});
