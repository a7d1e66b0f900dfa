import { getTripInfoFromTripType } from '../../../domain/booking/tripSummaries';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import { cardSwitches } from '../cardSwitches';
import { AirInfoV2 } from './AirInfo';
import { CarInfo, CarInfoV2 } from './CarInfo';
import { HotelInfo, HotelInfoV2 } from './HotelInfo';
import type { InfoProps } from './InfoBlock';
import { TaxiInfo, TaxiInfoV2 } from './TaxiInfo';

type TripInfoProps = Omit<InfoProps, 'collapse'> & {
  flowType?: number;
  FlightType?: number;
  collaspe?: boolean;
  /** Shown in the card of a connected booking, which always uses the plain form. */
  fromDpCard?: boolean;
};

export function TripInfo({ flowType, fromDpCard, collaspe, FlightType, ...props }: TripInfoProps) {
  const isOn = fromDpCard ? {} : cardSwitches();
  const block = { ...props, collapse: collaspe };
  switch (flowType) {
    case FlowType.AIR: {
      const [combinedTrip] = getTripInfoFromTripType(props.guid, FlightType ?? 0, props.confirmationTrip);
      return (
        <AirInfoV2 trip={combinedTrip?.flights?.[0]} tripType={props.tripType} FlightType={FlightType} />
      );
    }
    case FlowType.HOTEL:
      return isOn.EnableHotelBookingCardEnhancement ? <HotelInfoV2 {...block} /> : <HotelInfo {...block} />;
    case FlowType.CAR:
      return isOn.EnableCarBookingCardEnhancement ? <CarInfoV2 {...block} /> : <CarInfo {...block} />;
    case FlowType.AIRPORT_TRANSFER:
      return isOn.EnabledAirportTaxiBookingCardEnhancement ? (
        <TaxiInfoV2 {...block} />
      ) : (
        <TaxiInfo {...block} />
      );
    default:
      return null;
  }
}
