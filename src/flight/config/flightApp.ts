import type { Store, UnknownAction } from 'redux';
import type { SpinnerSwitch } from '../../common/createHttpHooks';
import type { Currency, EventRecord } from '../../platform/globals';

type CurrencyState = { currencyDetails: { currencies?: Currency[] | null; selectedCurrency?: Currency } };
// A thunk's own state and result do not matter here: the store runs it.
type Thunk = (dispatch: never, getState: never, extra: never) => unknown;

export type FlightStore = {
  getState(): CurrencyState;
  dispatch(action: UnknownAction | Thunk): unknown;
};

/** What settings changes set in motion in modules that stand above this folder. */
export type FlightAppServices = {
  /** The flight app's own store. */
  store: FlightStore;
  /** Recomputes whether the culture writes long texts. */
  updateCulture(): void;
  updatePortalStyles(portalId: number): void;
  /** Builds the profile client again from the current settings. */
  initApiClient(): void;
  getRedemptionData(personGuid: string | undefined, source: string | undefined): UnknownAction | Thunk;
  setProfileSettings(settings: Record<string, unknown>): void;
  /** The page spinner, which requests switch on and off. */
  spinner: SpinnerSwitch;
  addAttribute(name: string, value: unknown): void;
  addEventScopeProp(name: string, value: string): void;
  logEvent(event: EventRecord): void;
};

/** The services registered so far; each is read at the moment of use. */
export const flightApp: Partial<FlightAppServices> = {};

/** Called by the modules above when they load, each with what it owns. */
export function provideFlightApp(services: Partial<FlightAppServices>): void {
  Object.assign(flightApp, services);
}

/** The host's store when it offers one, else the flight app's own. */
export const currentStore = (): FlightStore | undefined =>
  (globalThis.AIR_STORE as Store<CurrencyState> | null | undefined) ?? flightApp.store;
