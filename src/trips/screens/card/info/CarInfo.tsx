import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import type { RentalPlace } from '../../../domain/records/confirmationTrip';
import { deskLines, getPickupAndDropoffLocation } from '../rentalPlaces';
import {
  getDateTimeStampsV2,
  getRentalDetailFromConfirmation,
  getVehicleDetailFromConfirmation,
} from './bookedParts';
import { Ends, InfoBlock, InfoGroup, InfoHead, type InfoProps, infoStyles, LongDash } from './InfoBlock';

const addressOf = (place?: RentalPlace): string => deskLines(place).join('\n');

const useRental = ({ confirmationTrip, guid }: InfoProps) => {
  const rental = getRentalDetailFromConfirmation(confirmationTrip, guid);
  return {
    looks: infoStyles(useKitColors()),
    texts: globalThis.iLn.SelfServeResources,
    rental,
    days: rental.numberOfDays ?? 0,
    from: getDateTimeStampsV2(rental.pickUpDateTime),
    to: getDateTimeStampsV2(rental.dropOffDateTime),
  };
};

export function CarInfo({ collapse, ...props }: InfoProps) {
  const { looks, texts, rental, days, from, to } = useRental(props);
  const [pickUpAddress, dropOffAddress] = [
    addressOf(rental.pickUpLocation),
    addressOf(rental.dropOffLocation),
  ];
  const reference = rental.confirmationNumber || texts.BookingRefNoEmpty;
  const foot = [texts.BookingReferenceNumber, reference, texts.NumberOfDays, days];
  const spoken = [
    ...[texts.PickUp, pickUpAddress, from.time, from.date, texts.DropOff, dropOffAddress, to.time, to.date],
    ...(collapse ? [] : foot),
  ];
  return (
    <InfoBlock {...props} spokenTexts={spoken}>
      <InfoGroup>
        <Ends textStyle={looks.label} start={texts.PickUp} end={texts.DropOff} />
        <Ends textStyle={looks.value} start={pickUpAddress} end={dropOffAddress}>
          <LongDash />
        </Ends>
      </InfoGroup>
      <InfoGroup>
        <Ends textStyle={looks.strong} start={from.time} end={to.time} />
        <Ends textStyle={looks.value} start={from.date} end={to.date} />
      </InfoGroup>
      {!collapse && (
        <InfoGroup>
          <Ends textStyle={looks.label} start={texts.BookingReferenceNumber} end={texts.NumberOfDays} />
          <Ends
            textStyle={looks.strong}
            start={reference}
            end={<ResponsiveText style={looks.count}>{days}</ResponsiveText>}
          />
        </InfoGroup>
      )}
    </InfoBlock>
  );
}

/** Like `CarInfo`, with the car's picture and with the places from the trip lists. */
export function CarInfoV2({ collapse, ...props }: InfoProps) {
  const { looks, texts, rental, days, from, to } = useRental(props);
  const car = getVehicleDetailFromConfirmation(props.confirmationTrip, props.guid);
  const { FromCityCode, ToCityCode, FromCity } = props.trip ?? {};
  const places = getPickupAndDropoffLocation(props.tripType, FromCityCode, ToCityCode, FromCity);
  const rentalDays = days === 1 ? texts.CarCardRentalDaysSingular : texts.CarCardRentalDaysPlural;
  const badge = rentalDays.replace('{{rentalDays}}', String(days));
  const reference = `#${rental.confirmationNumber || texts.BookingRefNoEmpty}`;
  const spoken = [
    ...[car.vehicleTypeName, car.vehicleModel, badge],
    ...[texts.CarCardPickupLabel, places.pickupLocation, from.time, from.date],
    ...[texts.CarCardDropoffLabel, places.dropoffLocation, to.time, to.date],
    ...(collapse ? [] : [texts.CarCardBookingReferenceNoLabel, reference]),
  ];
  return (
    <InfoBlock {...props} spokenTexts={spoken}>
      <InfoHead
        picture={car.vehicleImageUrl}
        resizeMode="contain"
        title={car.vehicleTypeName}
        text={car.vehicleModel}
        badge={badge}
      />
      <InfoGroup>
        <Ends textStyle={looks.text} start={texts.CarCardPickupLabel} end={texts.CarCardDropoffLabel} />
        <Ends textStyle={looks.place} start={places.pickupLocation} end={places.dropoffLocation} />
        <Ends textStyle={looks.textStrong} start={from.time} end={to.time} />
        <Ends textStyle={looks.text} start={from.date} end={to.date} />
      </InfoGroup>
      {!collapse && (
        <ResponsiveText style={looks.text}>
          {texts.CarCardBookingReferenceNoLabel}{' '}
          <ResponsiveText style={looks.textStrong}>{reference}</ResponsiveText>
        </ResponsiveText>
      )}
    </InfoBlock>
  );
}
