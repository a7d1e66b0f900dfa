import { withColon } from '../../../../common/text/withColon';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import {
  getDateTimeStampsV2,
  getTaxiBookingDetailsFromConfirmation,
  getTaxiRideDate,
  getVoyageDetailsFromConfirmation,
} from './bookedParts';
import { Ends, InfoBlock, InfoGroup, InfoHead, type InfoProps, infoStyles, LongDash } from './InfoBlock';
import { TaxiDetails } from './TaxiDetails';

const useRide = ({ confirmationTrip, guid }: InfoProps) => ({
  looks: infoStyles(useKitColors()),
  texts: globalThis.iLn.SelfServeResources,
  taxi: getTaxiBookingDetailsFromConfirmation(confirmationTrip, guid),
  rideTime: getVoyageDetailsFromConfirmation(confirmationTrip, guid).dropDateTime,
});

/** The details are only included if `collapse` is false, since the trip card shows them separately. */
export function TaxiInfo({ collapse = true, ...props }: InfoProps) {
  const { looks, texts, taxi, rideTime } = useRide(props);
  const { time, date } = getDateTimeStampsV2(rideTime);
  return (
    <InfoBlock
      {...props}
      spokenTexts={[
        texts.TaxiCardPickupLabel,
        taxi.pickUpAddress,
        time,
        date,
        texts.TaxiCardDropoffLabel,
        taxi.dropOffAddress,
      ]}
    >
      <InfoGroup>
        <Ends textStyle={looks.strong} start={texts.TaxiCardPickupLabel} end={texts.TaxiCardDropoffLabel} />
        <Ends textStyle={looks.value} start={taxi.pickUpAddress} end={taxi.dropOffAddress}>
          <LongDash />
        </Ends>
      </InfoGroup>
      <InfoGroup>
        <ResponsiveText style={looks.strong}>{time}</ResponsiveText>
        <ResponsiveText style={looks.value}>{date}</ResponsiveText>
      </InfoGroup>
      {!collapse && <TaxiDetails guid={props.guid} confirmationTrip={props.confirmationTrip} />}
    </InfoBlock>
  );
}

/** Like `TaxiInfo`, with the vehicle's picture. */
export function TaxiInfoV2({ collapse = true, ...props }: InfoProps) {
  const { looks, texts, taxi, rideTime } = useRide(props);
  const { time } = getDateTimeStampsV2(rideTime);
  const day = getTaxiRideDate(rideTime);
  const luggage =
    taxi.vehicleMaxBags === undefined
      ? undefined
      : texts.TaxiCardLuggageValue.replaceAll('{{numBags}}', () => String(taxi.vehicleMaxBags));
  const reference = `#${taxi.confirmationNumber ?? ''}`;
  const line = (label: string, value: string) => (
    <ResponsiveText style={looks.text}>
      {withColon(label)} <ResponsiveText style={looks.textStrong}>{value}</ResponsiveText>
    </ResponsiveText>
  );
  const spoken = [
    ...[texts.TaxiCardTitle, taxi.vehicleType, texts.TaxiCardPickupLabel, taxi.pickUpAddress, time, day],
    ...[texts.TaxiCardDropoffLabel, taxi.dropOffAddress, luggage && texts.TaxiCardLuggageLabel, luggage],
    ...[texts.TaxiCardBookingReferenceNoLabel, reference],
  ];
  return (
    <InfoBlock {...props} spokenTexts={spoken}>
      <InfoHead
        picture={props.trip?.CarCompanyCode}
        resizeMode="cover"
        title={texts.TaxiCardTitle}
        text={taxi.vehicleType}
        badge={day}
      />
      <InfoGroup>
        <Ends textStyle={looks.text} start={texts.TaxiCardPickupLabel} end={texts.TaxiCardDropoffLabel} />
        <Ends textStyle={looks.textStrong} start={taxi.pickUpAddress} end={taxi.dropOffAddress} />
        <ResponsiveText style={looks.textStrong}>{time}</ResponsiveText>
      </InfoGroup>
      <InfoGroup>
        {luggage !== undefined && line(texts.TaxiCardLuggageLabel, luggage)}
        {line(texts.TaxiCardBookingReferenceNoLabel, reference)}
      </InfoGroup>
      {!collapse && <TaxiDetails guid={props.guid} confirmationTrip={props.confirmationTrip} />}
    </InfoBlock>
  );
}
