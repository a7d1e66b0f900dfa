import type { ComponentType, ReactNode } from 'react';
import type { HistoryLocation, MemoryHistory } from '../../common/createMemoryHistory';
import type { FlightThunk } from '../store';

export type FareAlertRoute = { origin: string; destination: string; fromDate: string; toDate: string };

/** What the shell uses of the screens above it. */
export type ShellFeatures = {
  /** Tells the traveller when the connection is lost. */
  NetworkDetector: ComponentType;
  /** Loads the page of the fraud check. */
  RiskifiedLoader: ComponentType;
  /** Slides the old screen out and the new one in. */
  AnimateRoute: ComponentType<{ location: HistoryLocation; children: ReactNode }>;
  /** The listing's header; on the home route it is the search form. */
  ModifySearch: ComponentType<{ history: MemoryHistory; currPage: string }>;
  /** Shown while a link is being resolved. */
  SearchingLoader: ComponentType;
  callListing(
    query: string,
    isRecommended: boolean,
    sid: number | string | undefined,
    extension: string,
    redirectUrl: string,
  ): FlightThunk<unknown>;
  /** Resolves with a truthy answer when the fare alert was created. */
  signUp(
    email: string,
    type: number,
    route: FareAlertRoute,
    flowType: number,
    listingPromoCode: string,
  ): FlightThunk<Promise<unknown>>;
};

/** Read at the moment of use: what has not registered yet is left out. */
export const shellFeatures: Partial<ShellFeatures> = {};

/** Called by the screens when they load, each with what it owns. */
export function provideShellFeatures(features: Partial<ShellFeatures>): void {
  Object.assign(shellFeatures, features);
}
