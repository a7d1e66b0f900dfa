import { Fragment } from 'react';
import type { Contract, ContractTrip } from '../../store/types';
import { FlightDetails } from './FlightDetails';
import { FlightLayover } from './FlightLayover';

type TripListProps = {
  trip: ContractTrip;
  contract: Contract;
  defaultOpaqueType?: number;
  isPayment?: boolean;
  isavailableInBothLegs?: boolean;
};

export function TripList({ trip, contract, ...page }: TripListProps) {
  const flights = trip.ListOfFlight;
  return flights.map((flight, index) => {
    const next = flights[index + 1];
    return (
      <Fragment key={`${flight.FlightNumber}${flight.departDate}`}>
        <FlightDetails
          {...page}
          contract={contract}
          flight={flight}
          flightIndex={index}
          isNearByOrigin={index === 0 && trip.isNearByOrigin}
          isAirportChange={flights[index - 1]?.IsAirportChange}
          isNearByDestination={!next && trip.isNearByDestination}
        />
        {Boolean(flight.Layover) && next && (
          <FlightLayover
            flight={flight}
            nextFlight={next}
            IsBrevassaGuarantee={contract.IsBrevassaGuarantee}
            OpaqueType={contract.OpaqueType}
          />
        )}
      </Fragment>
    );
  });
}

export default TripList;
