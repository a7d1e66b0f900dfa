import type { Store, UnknownAction } from 'redux';
import type { SpinnerSwitch } from '../../common/createHttpHooks';
import type { Currency, EventRecord } from '../../platform/globals';
import type { Unpaid } from '../checkout/outcome/cardsWanted';
import type { ContractIds } from '../checkout/sentContracts';
import type { FlightThunk } from '../store';

type CurrencyState = { currencyDetails: { currencies?: Currency[] | null; selectedCurrency?: Currency } };
// A thunk's own state and result do not matter here: the store runs it.
type Thunk = (dispatch: never, getState: never, extra: never) => unknown;

export type FlightStore = {
  getState(): CurrencyState;
  dispatch(action: UnknownAction | Thunk): unknown;
};

/** What code asks of modules that stand above it. `src/entry/services.ts` names each of them. */
export type AppServices = {
  /** The flight app's own store. */
  store: FlightStore;
  /** Selects the flight screens' skin of a portal. */
  updatePortalStyles(portalId: number): void;
  /** Selects the search widgets' skin of a portal. */
  updateWidgetStyles(portalId: number): void;
  /** Builds the profile client again from the current settings. */
  initApiClient(): void;
  /** Places the search widgets' services again from the current settings. */
  initWidgetClient(): void;
  setProfileSettings(settings: Record<string, unknown>): void;
  /** The page spinner, which requests switch on and off. */
  spinner: SpinnerSwitch;
  addAttribute(name: string, value: unknown): void;
  addEventScopeProp(name: string, value: string): void;
  logEvent(event: EventRecord): void;
  /** Puts a member's points into the store; the source tells where the sign-in began. */
  getRedemptionData(personGuid: string | undefined, source: string | undefined): UnknownAction | Thunk;

  /** Takes back the seats of all flights. */
  clearSeats(): FlightThunk<Promise<void>>;
  /** Leaves a booking that asks something, without accepting it; the choice tells which question that was. */
  rejectRebook(choice: number): FlightThunk;
  /** Starts the wait for the booking that the address names. */
  waitForBooking(): FlightThunk<Promise<void>>;
  /** Asks for the end of a booking whose wait is not open, and tells the traveller who has sent it. */
  followBooking(booking: ContractIds): FlightThunk<Promise<void>>;
  /** Tells of a booking whose card was declined, and leads to the page that takes another one. */
  wantCard(booking: Unpaid): FlightThunk;

  /**
   * Has the search of the current address named by the link service, which then starts the listing. Resolves with whether
   * that service answered.
   */
  parseDeeplink(query: string, isRecommended: boolean): FlightThunk<Promise<boolean>>;
};

/** Each service behind a function, so that its module runs when it is first asked for. */
export type ServiceTable = { readonly [Name in keyof AppServices]: () => AppServices[Name] };

let table: ServiceTable | undefined;

/** Called once at start, before anything asks. */
export function provideServices(services: ServiceTable): void {
  table = services;
}

export function service<Name extends keyof AppServices>(name: Name): AppServices[Name] {
  if (!table) throw new Error('The services are handed over by startApp() in src/entry/start.ts');
  return table[name]();
}

/** The host's store when it offers one, else the flight app's own. */
export const currentStore = (): FlightStore =>
  (globalThis.AIR_STORE as Store<CurrencyState> | null | undefined) ?? service('store');
