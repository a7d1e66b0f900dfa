import { shallowEqual, useSelector } from 'react-redux';
import type { FlightState } from '../../flight/store';
import type { HostRecentSearch } from './defaultLists';

/** The widgets can run in the host's store, which has a slice more and may lack the flight app's own. */
type WidgetState = Partial<Pick<FlightState, 'flightSearchDetails' | 'homeActivityReducer'>> & {
  homeScreenReducer?: { recentSearchData?: HostRecentSearch[] };
};

/** Recent flight searches and the chosen home tab, for the lists that stand before anything is typed. */
export const usePickerHome = () =>
  useSelector(
    ({ homeScreenReducer, homeActivityReducer }: WidgetState) => ({
      recentFlights: homeScreenReducer?.recentSearchData,
      tab: homeActivityReducer?.WidgetSelect,
    }),
    shallowEqual,
  );

/** What the search form says of its first flight. */
export const useFirstFlight = () =>
  useSelector(
    ({ flightSearchDetails: form }: WidgetState) => ({
      originText: form?.segments[0]?.origin ?? '',
      destText: form?.segments[0]?.destination ?? '',
      tripType: form?.tripType ?? 'ROUNDTRIP',
      isOpenJaw: form?.isOpenJaw ?? false,
    }),
    shallowEqual,
  );
