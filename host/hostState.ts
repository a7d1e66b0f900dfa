import { useSyncExternalStore } from 'react';
import { createListeners } from '../src/common/listeners';

export type Tab = 'home' | 'trips' | 'account';
export type HostUser = { FirstName: string; LastName: string; Email: string; PersonGuid?: string };
export type RecentSearch = { key: string; title: string; search: string };

export type HostState = {
  tab: Tab;
  /** The flight app is shown over the tabs. */
  isFlightOpen: boolean;
  isSignInOpen: boolean;
  /** An outside page that the app asked the host to show. */
  page?: string;
  /** The site's page that a search on the home screen leads to. */
  sitePage?: string;
  /** Where the pages that find a booking are; nothing while they are closed. */
  bookingsPage?: { pathname: string; search: string };
  user?: HostUser;
  sessionToken?: string;
  recentSearches: RecentSearch[];
  /** Grows with every change of portal, theme or language, so that the host draws itself anew. */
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
