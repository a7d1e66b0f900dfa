import { useAppDispatch } from '../store/hooks';
import { FlightNumberFilter } from './FlightNumberFilter';
import { filterOptions, getAirlineName, sortByName } from './filterChoices';
import { filterCountUtils } from './filterCountUtils';
import { FILTER_TYPE } from './filterTables';
import type { FilterWidgetProps } from './filterWidget';
import { OptionSection } from './OptionSection';
import { sendFilter } from './sendFilter';

/** Alliances, airlines and single flights. */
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
  return (
    <>
      <OptionSection
        title="Alliance"
        kind={FILTER_TYPE.ALLIANCES}
        options={sortByName(alliances)}
        canReset={canReset}
        testIDOf={(_, index) => `filter_${index}`}
      />
      <OptionSection
        title={globalThis.iLn.ListingResources.Airline}
        kind={FILTER_TYPE.AIRLINES}
        options={sortByName(airlines)}
        canReset={canReset}
        testIDOf={({ code }) => `filter_${code}`}
      />
      <FlightNumberFilter
        flightNumber={selectedFlightFilter.FlightNumber ?? ''}
        sid={sid}
        scrollTo={scrollTo}
        onFlightNumberSelect={(number) => void dispatch(sendFilter(FILTER_TYPE.FLIGHT_NUMBER, [number]))}
      />
    </>
  );
}
