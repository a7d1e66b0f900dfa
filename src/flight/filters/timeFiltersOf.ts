import { FILTER_TYPE, type TimeFilter } from './filterTables';
import type { Way } from './filterWidget';

export const timeFiltersOf = ({ isReturn, flight }: Way) => {
  const { DepartingFrom, ArrivingTo } = globalThis.iLn.ListingResources;
  const [departure, arrival]: TimeFilter[] = isReturn
    ? [FILTER_TYPE.RETURN_TIME_FILTER, FILTER_TYPE.RETURN_LAND_TIME_FILTER]
    : [FILTER_TYPE.DEPART_TIME_FILTER, FILTER_TYPE.DEPART_LAND_TIME_FILTER];
  return [
    { kind: departure!, label: DepartingFrom, airport: flight.originAirportCode },
    { kind: arrival!, label: ArrivingTo, airport: flight.destinationAirportCode },
  ];
};
