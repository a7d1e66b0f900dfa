import { shallowEqual, useSelector } from 'react-redux';
import type { FlightState } from '../../flight/store';
import type { HostRecentSearch } from './defaultLists';

/** The widgets can also run in the host's store, which has one more slice and may lack those of the flight app. */
type WidgetState = Partial<Pick<FlightState, 'flightSearchDetails' | 'homeActivityReducer'>> & {
  homeScreenReducer?: { recentSearchData?: HostRecentSearch[] };
};

/**
 * Returns the recent flight searches and the selected home tab, for the lists that are shown before anything is typed.
 */
export const usePickerHome = () =>
  useSelector(
    ({ homeScreenReducer, homeActivityReducer }: WidgetState) => ({
      recentFlights: homeScreenReducer?.recentSearchData,
      tab: homeActivityReducer?.WidgetSelect,
    }),
    shallowEqual,
  );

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
