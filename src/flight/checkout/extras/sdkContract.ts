import type { FlightState } from '../../store';
import { selectContract, selectPayment, selectUpsell } from '../../store/payment/paymentSelectors';
import type { SdkContract, SdkFlight, SdkTravelers } from '../../store/payment/records';
import type { ContractFlight } from '../../store/types';

/** Engine number of a fare that combines offers from several engines. */
const MANY_ENGINES = 82;

export const engineNumber = (engine: string | null | undefined): number =>
  engine?.includes(',') ? MANY_ENGINES : Number.parseInt(engine ?? '', 10);

type ServiceFlight = ContractFlight & { IsFlightUpgradable?: boolean; Engine?: unknown; FareBasis?: string };

const sdkFlight = (flight: ServiceFlight): SdkFlight => ({
  FlightNumber: flight.FlightNumber,
  AirlineCode: flight.AirlineCode,
  AirlineName: flight.AirlineName,
  IsFlightUpgradable: flight.IsFlightUpgradable,
  DepartureDateTime: flight.departDate,
  ArrivalDateTime: flight.arrivalDate,
  DepartureAirport: flight.DepartureAirport,
  ArrivalAirport: flight.ArrivalAirport,
  Equipment: flight.Equipment,
  EquipmentDetail: flight.EquipmentDetail,
  Cabin: flight.Cabin,
  CurrentBrandName: flight.CurrentBrandName,
  ClassOfService: flight.ClassOfService,
  OperatedBy: flight.OperatedBy,
  Engine: flight.Engine,
  IsTechnicalStop: flight.IsTechnicalStop,
});

/**
 * Returns the contract in the format of the external bag and seat components. The seat component does not get flights
 * that end in a technical stop.
 */
export function sdkContract(state: FlightState, kind: 'bags' | 'seats'): SdkContract | null {
  const contract = selectContract(state);
  if (!contract) return null;
  const payment = selectPayment(state);
  const isForSeats = kind === 'seats';
  const flightsOf = (flights: ServiceFlight[]) =>
    isForSeats
      ? flights
          .filter(({ IsTechnicalStop }) => !IsTechnicalStop)
          .map((flight) => ({ ...sdkFlight(flight), FareBasis: flight.FareBasis }))
      : flights.map(sdkFlight);
  return {
    XMLID: contract.XmlId,
    ContractLocatorKey: contract.ContractLocatorKey,
    Trips: contract.trips.map(({ BoundType, stops, ListOfFlight }) => ({
      BoundType,
      Stops: stops,
      Flights: flightsOf(ListOfFlight),
    })),
    IsBrevassa: contract.IsBrevassa,
    OpaqueType: contract.OpaqueType,
    ...(isForSeats ? undefined : { Airlines: payment.airlines }),
    Engine: engineNumber(payment.engine),
    UpsellSelectedContractDetails: payment.UpsellSelectedContractDetails,
    IsUpgradedToUpperClass:
      (contract as { IsUpgradedToUpperClass?: boolean }).IsUpgradedToUpperClass ||
      selectUpsell(state).isFareUpgraded,
    ...(isForSeats ? undefined : { IsInternationalSearch: payment.criteria?.isInternationalSearch }),
  };
}

export function sdkTravelers(state: FlightState): SdkTravelers {
  const { criteria } = selectPayment(state);
  const party = criteria?.numTravelers;
  return {
    Adults: party?.adults ?? 0,
    Children: party?.children ?? 0,
    Seniors: party?.seniors ?? 0,
    Kids: (party as { kids?: number } | undefined)?.kids ?? 0,
    InfantsOnSeat: party?.seatInfants ?? 0,
    childAge: party?.childAge,
    InfantsInLap: party?.lapInfants ?? 0,
    TripType: criteria?.tripType ?? 0,
  };
}
