import { filterOptions } from './filterChoices';
import { FILTER_TYPE } from './filterTables';
import type { FilterWidgetProps } from './filterWidget';
import { OptionSection } from './OptionSection';
import { filterCountUtils } from './shownFilterCounts';

export const StopsFilterWidget = ({ defaultFlightFilter, selectedFlightFilter }: FilterWidgetProps) => (
  <OptionSection
    title={globalThis.iLn.ListingResources.Stops}
    kind={FILTER_TYPE.STOPS}
    options={filterOptions(FILTER_TYPE.STOPS, defaultFlightFilter.NewStops, selectedFlightFilter.NewStops)}
    canReset={filterCountUtils.getActiveStopFilterCount(selectedFlightFilter) > 0}
  />
);
