import type { Store, UnknownAction } from 'redux';
import type { SpinnerSwitch } from '../../common/http/createHttpHooks';
import type { Currency, EventRecord } from '../../platform/globals';
import type { UnpaidBooking } from '../checkout/outcome/unpaidBookings';
import type { ContractIds } from '../checkout/sentContracts';
import type { FlightThunk } from '../store';

type CurrencyState = { currencyDetails: { currencies?: Currency[] | null; selectedCurrency?: Currency } };
// The store runs the thunk, so its state and result types do not matter here.
type Thunk = (dispatch: never, getState: never, extra: never) => unknown;

export type FlightStore = {
  getState(): CurrencyState;
  dispatch(action: UnknownAction | Thunk): unknown;
};

/** Functions and objects that lower modules need from higher ones. `src/entry/services.ts` provides them. */
export type AppServices = {
  /** The flight app's own store. */
  store: FlightStore;
  /** Selects a portal's skin for the flight screens. */
  updatePortalStyles(portalId: number): void;
  /** Selects a portal's skin for the search widgets. */
  updateWidgetStyles(portalId: number): void;
  /** Recreates the profile client from the current settings. */
  initApiClient(): void;
  /** Updates the addresses of the search widgets' services from the current settings. */
  initWidgetClient(): void;
  setProfileSettings(settings: Record<string, unknown>): void;
  spinner: SpinnerSwitch;
  addAttribute(name: string, value: unknown): void;
  addEventScopeProp(name: string, value: string): void;
  logEvent(event: EventRecord): void;
  /** Loads a member's points into the store. `source` names where the sign-in began. */
  getRedemptionData(personGuid: string | undefined, source: string | undefined): UnknownAction | Thunk;

  clearSeats(): FlightThunk<Promise<void>>;
  /**
   * Declines what a booking asks, such as a new price. Opens the payment page if `choice` is 1, otherwise the results.
   */
  rejectRebook(choice: number): FlightThunk;
  /** Starts waiting for the booking that the current address names. */
  waitForBooking(): FlightThunk<Promise<void>>;
  /** Requests the outcome of a booking whose wait page is not open, and informs the traveller who sent it. */
  followBooking(booking: ContractIds): FlightThunk<Promise<void>>;
  /** Informs the traveller that a booking's card was declined, and offers the page that takes another one. */
  requestNewCard(booking: UnpaidBooking): FlightThunk;

  /**
   * Sends the search link of the current address to the link service, then starts the listing or redirects to another
   * page. Resolves to whether the service responded.
   */
  parseDeeplink(query: string, isRecommended: boolean): FlightThunk<Promise<boolean>>;
};

/** Returns each service from a function, so that its module runs only when first used. */
export type ServiceTable = { readonly [Name in keyof AppServices]: () => AppServices[Name] };

let table: ServiceTable | undefined;

/** Called once at start, before any service is used. */
export function provideServices(services: ServiceTable): void {
  table = services;
}

export function service<Name extends keyof AppServices>(name: Name): AppServices[Name] {
  if (!table) throw new Error('The services are missing: startApp() in src/entry/start.ts provides them');
  return table[name]();
}

/** Returns the host's store if it offers one, otherwise the flight app's own. */
export const currentStore = (): FlightStore =>
  (globalThis.AIR_STORE as Store<CurrencyState> | null | undefined) ?? service('store');
