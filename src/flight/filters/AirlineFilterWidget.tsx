import { useAppDispatch } from '../store/hooks';
import { FlightNumberFilter } from './FlightNumberFilter';
import { filterOptions, getAirlineName, sortByName } from './filterChoices';
import { ALL, FILTER_TYPE, type ListFilter } from './filterTables';
import type { FilterWidgetProps } from './filterWidget';
import { OptionSection } from './OptionSection';
import { sendFilter, toggleOption } from './sendFilter';
import { filterCountUtils } from './shownFilterCounts';

/** Filters by alliance, airline and flight number. */
export function AirlineFilterWidget(props: FilterWidgetProps) {
  const { defaultFlightFilter, selectedFlightFilter, airlineInfo, sid, scrollTo } = props;
  const dispatch = useAppDispatch();
  const canReset = filterCountUtils.getActiveAirlinesFilterCount(selectedFlightFilter) > 0;
  const alliances = filterOptions(
    FILTER_TYPE.ALLIANCES,
    defaultFlightFilter.Alliances,
    selectedFlightFilter.Alliances,
  );
  const airlines = filterOptions(
    FILTER_TYPE.AIRLINES,
    defaultFlightFilter.AirlineCodes,
    selectedFlightFilter.Airlines,
  ).map((option) => ({ ...option, text: getAirlineName(option.code, airlineInfo) }));
  const { FlightNumber = '' } = selectedFlightFilter;
  const filterByNumber = (number: string) => dispatch(sendFilter(FILTER_TYPE.FLIGHT_NUMBER, [number]));
  /** Clears the flight number before the list, because a newer filter cancels the request of the previous one. */
  const reset = (kind: ListFilter) => async () => {
    if (!FlightNumber || (await filterByNumber(''))) dispatch(toggleOption(kind, ALL));
  };
  return (
    <>
      <OptionSection
        title={globalThis.iLn.ListingResources.Alliance}
        kind={FILTER_TYPE.ALLIANCES}
        options={sortByName(alliances)}
        canReset={canReset}
        onReset={reset(FILTER_TYPE.ALLIANCES)}
        testIDOf={(_, index) => `filter_${index}`}
      />
      <OptionSection
        title={globalThis.iLn.ListingResources.Airline}
        kind={FILTER_TYPE.AIRLINES}
        options={sortByName(airlines)}
        canReset={canReset}
        onReset={reset(FILTER_TYPE.AIRLINES)}
        testIDOf={({ code }) => `filter_${code}`}
      />
      <FlightNumberFilter
        flightNumber={FlightNumber}
        sid={sid}
        scrollTo={scrollTo}
        onFlightNumberSelect={filterByNumber}
      />
    </>
  );
}
