import { useSyncExternalStore } from 'react';
import { createListeners } from '../src/common/records/listeners';

export type Tab = 'home' | 'trips' | 'account';
export type HostUser = { FirstName: string; LastName: string; Email: string; PersonGuid?: string };
export type RecentSearch = { key: string; title: string; search: string };

export type HostState = {
  tab: Tab;
  isFlightOpen: boolean;
  isSignInOpen: boolean;
  /** URL of an external page that the app asked the host to open. */
  page?: string;
  /** URL of the site's page that a search on the home screen opened. */
  sitePage?: string;
  /** Location within the pages that find a booking. Undefined while they are closed. */
  bookingsPage?: { pathname: string; search: string };
  user?: HostUser;
  sessionToken?: string;
  recentSearches: RecentSearch[];
  /** Counts changes of the portal, language, currency or theme. Each one re-renders the host. */
  settings: number;
};

let state: HostState = {
  tab: 'home',
  isFlightOpen: false,
  isSignInOpen: false,
  recentSearches: [],
  settings: 0,
};

const { add, raise } = createListeners<[]>();

export const hostState = (): HostState => state;

export function changeHost(changes: Partial<HostState>): void {
  state = { ...state, ...changes };
  raise();
}

export const useHost = (): HostState => useSyncExternalStore(add, hostState);
