import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, Image } from 'react-native';
import { Provider } from 'react-redux';
import { guidOf, loadBooking, openTrip } from '../../../../test/openTrip';
import type { SentRequest } from '../../../../test/standIn';
import { holdResponses } from '../../../../test/tripCart';
import { settled, stopClock } from '../../../../test/waiting';
import { setSignedInPerson } from '../../../common/person';
import * as french from '../../../data/resources/fr-ca/tableTexts';
import { deviceStore } from '../../../platform/deviceStore';
import { getAncillariesData } from '../../services/ancillaries/ancillaryActions';
import { getBoardingPass } from '../../services/boardingPass/boardingPassActions';
import { hasBoardingPassFailed } from '../../services/boardingPass/boardingPassSelectors';
import { getTripTypeFromBooking } from '../../services/openBooking/bookingFields';
import { setBoardingPassEnhancementExperiment } from '../../shell/global/experiments';
import { useTripsSelector } from '../../shell/store/hooks';
import { BoardingPassTabView } from './BoardingPassTabView';

beforeAll(stopClock);
// The first use of a module also compiles it. So the modules for all tests are loaded up front, and a short test comes
// first.
beforeAll(() => openTrip(1));

jest.mock('react-native-pdf-renderer', () => require('react-native-pdf-renderer/dist/mock'));

const mockShare = jest.fn();
jest.mock('../../../platform/sharePass', () => ({
  sharePass: (...file: unknown[]) => mockShare(...file),
  forgetSharedPasses: () => {},
}));

const texts = () => globalThis.iLn.SelfServeResources;

const showSnackbar = jest.fn();
const events: [string, Record<string, unknown>][] = [];
const eventsOf = (name: string) => events.filter(([each]) => each === `self_serve_${name}`);

/** Stands in for the sheet, which shows a spinner instead of the tab while the availability loads. */
function Sheet({ guid }: { guid: string }) {
  const trip = useTripsSelector((state) => state.FrontBookingReducer?.frontBooking);
  const tripDetails = useTripsSelector((state) => state.ConfirmationReducer?.confirmationTrip);
  const isLoading = useTripsSelector((state) => state.BoardingPassReducer?.availabilityLoader);
  if (isLoading) return null;
  const nothing = () => {};
  return (
    <BoardingPassTabView
      guid={guid}
      trip={trip}
      tripDetails={tripDetails}
      tripType={getTripTypeFromBooking(trip)}
      showSnackbar={showSnackbar}
      onBack={nothing}
      setCanGoBackOnModal={nothing}
      setCanCoachmarksBeShown={nothing}
      showAdviceToTravelers={nothing}
      openTaxesAndFeesDisclaimer={nothing}
      onOpenEmailItineraryModal={nothing}
    />
  );
}

type Options = {
  isNewer?: boolean;
  cases?: string;
  intercept?: (request: SentRequest, answer: unknown) => unknown;
};

async function open(row: number, { isNewer = false, cases, intercept }: Options = {}) {
  const { store, ...services } = await openTrip(row, { cases, intercept });
  store.dispatch(setBoardingPassEnhancementExperiment(isNewer));
  const draw = async () => {
    render(
      <Provider store={store}>
        <Sheet guid={guidOf(row)} />
      </Provider>,
    );
    await act(settled);
  };
  await draw();
  return { ...services, store, draw };
}

const press = async (testID: string) => {
  fireEvent.press(screen.getByTestId(testID));
  await act(settled);
};

const build = globalThis.BUILD_ENV;
afterEach(() => {
  globalThis.BUILD_ENV = build;
});
beforeEach(async () => {
  await deviceStore.clear();
  events.length = 0;
  showSnackbar.mockClear();
  jest.spyOn(Image, 'getSize').mockImplementation((_, onSize) => onSize?.(300, 300));
  globalThis.ombrixManger = {
    logEvent: (name: string, values: Record<string, unknown>) => void events.push([name, values]),
    addAttribute: (name: string, value: unknown) => void events.push([name, { value }]),
  } as never;
});

type Passenger = Record<string, string>;
type Details = {
  data: {
    bookings: {
      data: {
        passengerInfo: { passengerDetails: Passenger[] };
        sherpaDetails: { sherpaPassengerDetails: Passenger[] };
      };
    }[];
  };
};

/** Adds the passports of both travellers to the booking. */
function onFile({ path }: SentRequest, answer: unknown) {
  if (!path.endsWith('GetDetails')) return undefined;
  const details: Details = structuredClone(answer as Details);
  const { passengerInfo, sherpaDetails } = details.data.bookings[0]!.data;
  for (const [place, letter] of ['A', 'B'].entries()) {
    Object.assign(passengerInfo.passengerDetails[place]!, {
      passportNumber: `${letter}X123456`,
      passportIssueDate: '2021-03-04T00:00:00',
      passportExpiryDate: '2091-03-03T00:00:00',
      passportIssuingCountry: 'US',
    });
    sherpaDetails.sherpaPassengerDetails[place]!.nationality = place ? 'CU' : 'MX';
  }
  return details;
}

const shown = (paxOrder: number) =>
  [
    'passport-number',
    'passport-issue-country',
    'pax-citizen-country',
    'passport-issue-date',
    'passport-expire-date',
  ].map((name) => {
    const { value, children } = screen.getAllByTestId(`passport-form-input-${name}-input`, {
      includeHiddenElements: true,
    })[paxOrder]!.props;
    return value ?? children;
  });
const pick = async (id: string, typed: string, name: string) => {
  await press(`passport-form-input-${id}-touchable`);
  fireEvent.changeText(screen.getByTestId('country-search-input'), typed);
  fireEvent.press(screen.getByRole('radio', { name }));
  await act(settled);
};

test('a passport number is validated when its field loses focus', async () => {
  await open(1);
  await press('ancillary-card-button');
  const input = screen.getByLabelText('Passport number');
  fireEvent.changeText(input, 'AB1');
  expect(screen.queryByText(/7 to 10/)).toBeNull();
  fireEvent(input, 'blur');
  expect(await screen.findByText(/7 to 10/)).toBeTruthy();
  fireEvent.changeText(input, 'AB12345');
  expect(screen.queryByText(/7 to 10/)).toBeNull();
});

test('two travellers check in with their stored passports, each with their own changes', async () => {
  // Events contain whole responses in debug builds, but not in production.
  globalThis.BUILD_ENV = 'production';
  const services = await open(1, { isNewer: true, intercept: onFile });
  await press('ancillary-card-button-v2');
  expect(shown(0)).toEqual(['AX123456', 'United States', 'Mexico', '03/04/2021', '03/03/2091']);
  expect(eventsOf('select_country_press')).toHaveLength(2);
  expect(eventsOf('select_date_press')).toHaveLength(2);

  await pick('passport-issue-country-input', 'cana', 'Canada');
  await press('continue-button');
  // A country that is missing in the list must not be replaced by a similar one.
  expect(shown(1)).toEqual(['BX123456', 'United States', 'Select a country', '03/04/2021', '03/03/2091']);
  expect(screen.getByText(texts().PassportPassengerCitizenshipCountryEmptyError)).toBeTruthy();
  const told = eventsOf('select_country_press').length;
  await press('0-pin');
  expect(shown(0)[1]).toBe('Canada');
  await press('1-pin');
  expect(eventsOf('select_country_press')).toHaveLength(told);

  await pick('pax-citizen-country-input', 'mex', 'Mexico');
  await press('continue-button');
  await press('confirm-and-pay-now-button');
  const [sent] = services.callsOf('createcheckin');
  const passengers = sent!.body.Passengers as { TravelDocuments: object[] }[];
  expect(passengers.map(({ TravelDocuments }) => TravelDocuments[0])).toEqual([
    {
      Type: 'passport',
      Number: 'AX123456',
      IssuingCountry: 'CA',
      Issued: '2021-03-04',
      Expires: '2091-03-03',
    },
    {
      Type: 'passport',
      Number: 'BX123456',
      IssuingCountry: 'US',
      Issued: '2021-03-04',
      Expires: '2091-03-03',
    },
    { Type: 'passport', Issued: '', Expires: '' },
  ]);
  expect(showSnackbar).toHaveBeenCalledWith(
    expect.objectContaining({ text: texts().BoardingPassRequestSuccessFeedback }),
  );
  expect(services.complaints).toEqual([]);
  expect(/[AB]X123456/.test(JSON.stringify(events))).toBe(false);
});

test('the reopened check-in sheet keeps its page and input until another booking is opened', async () => {
  const { draw, store } = await open(1, { isNewer: true, intercept: onFile });
  await press('ancillary-card-button-v2');
  await pick('passport-issue-country-input', 'cana', 'Canada');
  fireEvent.changeText(screen.getByLabelText('Passport number'), 'CD7654321');
  await press('continue-button');
  screen.unmount();
  const SelfServeResources = { ...texts(), PassportNumber: 'Numéro de passeport' };
  const inFrench = jest.replaceProperty(
    globalThis,
    'iLn',
    Object.assign(Object.create(globalThis.iLn), {
      SelfServeResources,
      CountryNames: { US: 'États-Unis' },
      OtherCountryNames: {},
    }),
  );
  await draw();
  inFrench.restore();
  expect(screen.getByText('Ana Rivera')).toBeTruthy();
  expect(screen.getByLabelText('Numéro de passeport')).toBeTruthy();
  expect(screen.getByText('États-Unis')).toBeTruthy();
  await press('0-pin');
  expect(screen.getByText('Sam Rivera')).toBeTruthy();
  expect(shown(0).slice(0, 3)).toEqual(['CD7654321', 'Canada', 'Mexico']);

  await loadBooking(10);
  expect(store.getState().BoardingPassReducer).toMatchObject({ page: 0, passportForms: undefined });
});

test("an error found when all passports are checked is shown on that traveller's page", async () => {
  const yesterday = new Date(Date.now() - 86_400_000).toISOString().slice(0, 10);
  await open(1, {
    isNewer: true,
    intercept: (request, answer) => {
      const details = onFile(request, answer);
      const [first] = details?.data.bookings[0]?.data.passengerInfo.passengerDetails ?? [];
      if (first) first.passportIssueDate = `${yesterday}T00:00:00`;
      return details;
    },
  });
  await press('ancillary-card-button-v2');
  await press('continue-button');
  await pick('pax-citizen-country-input', 'mex', 'Mexico');
  await press('continue-button');
  expect(screen.queryByTestId('confirm-and-pay-now-button')).toBeNull();
  expect(screen.getByText('Sam Rivera')).toBeTruthy();
  expect(screen.getByText(texts().PassportIssuedAfterBookingError)).toBeTruthy();
});

async function toPayment(options: Options) {
  const services = await open(1, { isNewer: true, intercept: onFile, ...options });
  await press('ancillary-card-button-v2');
  await press('continue-button');
  await pick('pax-citizen-country-input', 'mex', 'Mexico');
  await press('continue-button');
  return services;
}

test('a refused check-in stays visible, and the traveller can try again', async () => {
  const { callsOf } = await toPayment({ cases: 'checkInRefused' });
  fireEvent.press(screen.getByTestId('confirm-and-pay-now-button'));
  await press('confirm-and-pay-now-button');
  expect(callsOf('createcheckin')).toHaveLength(1);
  expect(screen.getByTestId('check-in-refused')).toBeTruthy();
  expect(eventsOf('boarding_pass_purchase_failure')).toHaveLength(1);
  await press('confirm-and-pay-now-button');
  expect(callsOf('createcheckin')).toHaveLength(2);
});

test('losing the connection when paying for check-in charges nothing, and the next press pays', async () => {
  const { callsOf } = await toPayment({});
  const network = jest.spyOn(NetInfo, 'fetch').mockResolvedValue({ isConnected: false } as NetInfoState);
  await press('confirm-and-pay-now-button');
  expect(callsOf('createcheckin')).toHaveLength(0);
  expect(showSnackbar.mock.calls.at(-1)?.[0].text).toMatch(/^We couldn't complete your purchase\./);
  network.mockRestore();
  await press('confirm-and-pay-now-button');
  expect(callsOf('createcheckin')).toHaveLength(1);
});

test('a check-in purchase whose response is lost is looked up and not paid for again', async () => {
  const { callsOf } = await toPayment({ cases: 'lostAnswer@createcheckin' });
  await press('confirm-and-pay-now-button');
  expect(callsOf('createcheckin')).toHaveLength(1);
  expect(showSnackbar).toHaveBeenCalledWith(
    expect.objectContaining({ text: texts().BoardingPassRequestSuccessFeedback }),
  );
  expect(screen.queryByTestId('confirm-and-pay-now-button')).toBeNull();
});

test('check-in with an unknown payment result can later be paid for again if the traveller agrees', async () => {
  const { callsOf, options } = await toPayment({ cases: 'noAnswer@createcheckin' });
  const longAgo = Date.now() - 11 * 60_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(longAgo);
  await press('confirm-and-pay-now-button');
  clock.mockRestore();
  expect(showSnackbar).toHaveBeenCalledWith(
    expect.objectContaining({ text: texts().PurchaseUnconfirmedFeedback }),
  );
  options.cases = undefined;
  await press('payment-doubt-check');
  expect(screen.queryByTestId('confirm-and-pay-now-button')).toBeNull();
  expect(screen.getByText(texts().PayAgainTitle)).toBeTruthy();
  await press('payment-doubt-pay-again');
  await press('confirm-and-pay-now-button');
  expect(callsOf('createcheckin')).toHaveLength(2);
  expect(screen.queryByTestId('payment-doubt')).toBeNull();
});

test('a check-in that the partner lists late is looked up again instead of paid twice', async () => {
  let isListed = false;
  const { callsOf, draw } = await toPayment({
    cases: 'lostAnswer@createcheckin',
    intercept: (request, reply) => {
      if (isListed || !request.path.endsWith('boardingpassavailability')) return onFile(request, reply);
      const late = structuredClone(reply) as {
        boardingPassAvailability: { boardingPassDetails: { IsBoardingpassApplied: boolean } }[];
      };
      late.boardingPassAvailability[0]!.boardingPassDetails.IsBoardingpassApplied = false;
      return late;
    },
  });
  await press('confirm-and-pay-now-button');
  expect(screen.getByTestId('payment-doubt')).toBeTruthy();
  expect(screen.queryByTestId('payment-doubt-pay-again')).toBeNull();
  // After the sheet is closed and opened again, it starts with the unconfirmed payment and not with empty forms.
  screen.unmount();
  await draw();
  expect(screen.getByTestId('payment-doubt')).toBeTruthy();
  isListed = true;
  await press('payment-doubt-check');
  expect(callsOf('createcheckin')).toHaveLength(1);
  expect(showSnackbar).toHaveBeenLastCalledWith(
    expect.objectContaining({ text: texts().BoardingPassRequestSuccessFeedback }),
  );
  expect(screen.queryByTestId('payment-doubt')).toBeNull();
});

test('check-in is not sold again during its payment, and its result does not affect another booking', async () => {
  let answer = () => {};
  const { callsOf, store } = await toPayment({
    cases: 'checkInLags',
    intercept: (request, reply) =>
      request.path.endsWith('createcheckin')
        ? new Promise((resolve) => {
            answer = () => resolve(reply);
          })
        : onFile(request, reply),
  });
  await press('confirm-and-pay-now-button');
  await loadBooking(1);
  expect(screen.getByText(texts().CheckInUnderWay)).toBeTruthy();
  expect(screen.queryByTestId('ancillary-card-button-v2')).toBeNull();
  expect(callsOf('createcheckin')).toHaveLength(1);

  await loadBooking(10);
  answer();
  await act(settled);
  expect(store.getState().BoardingPassReducer?.isCheckInSuccess).toBe(false);
});

test('a check-in sheet reopened during its payment shows that payment and asks for no passports', async () => {
  let answer = () => {};
  const { store } = await toPayment({
    cases: 'checkInRefused',
    intercept: (request, reply) =>
      request.path.endsWith('createcheckin')
        ? new Promise((resolve) => {
            answer = () => resolve(reply);
          })
        : onFile(request, reply),
  });
  await press('confirm-and-pay-now-button');
  screen.unmount();
  render(
    <Provider store={store}>
      <Sheet guid={guidOf(1)} />
    </Provider>,
  );
  await act(settled);
  expect(screen.getByText(texts().CheckInUnderWay)).toBeTruthy();
  expect(screen.queryByText('Sam Rivera')).toBeNull();
  answer();
  await act(settled);
  expect(screen.getByTestId('ancillary-card-button-v2')).toBeTruthy();
});

test("purchased check-in is not on sale again while the partner's list is late", async () => {
  let offer: unknown;
  await toPayment({
    cases: 'noPasses',
    intercept: (request, reply) => {
      if (!request.path.endsWith('boardingpassavailability')) return onFile(request, reply);
      offer ??= reply;
      return offer;
    },
  });
  await press('confirm-and-pay-now-button');
  expect(screen.getByTestId('boarding-pass-pending')).toBeTruthy();

  // Also after the traveller has looked at another booking.
  for (const row of [10, 1]) await loadBooking(row);
  expect(screen.getByTestId('boarding-pass-pending')).toBeTruthy();
});

test('pending boarding passes load when the app becomes active, and a later failure keeps them', async () => {
  const states = jest.spyOn(AppState, 'addEventListener');
  const { draw, options, store } = await toPayment({ cases: 'noPasses' });
  await press('confirm-and-pay-now-button');
  await loadBooking(1);
  options.cases = 'noAnswer@getboardingpass';
  screen.unmount();
  await draw();
  expect(screen.getByTestId('boarding-pass-pending')).toBeTruthy();
  expect(hasBoardingPassFailed(store.getState())).toBe(false);

  options.cases = undefined;
  await act(async () => {
    states.mock.lastCall?.[1]('active');
    await settled();
  });
  expect(screen.getByTestId('boarding-pass-code')).toBeTruthy();

  // A later request for the passes may fail, such as the one that is sent when the booking loads.
  for (const failure of ['noAnswer', 'status500']) {
    options.cases = `${failure}@getboardingpass`;
    await act(async () => {
      store.dispatch(getBoardingPass({ transactionId: 1 }));
      await settled();
    });
    expect(screen.getByTestId('boarding-pass-code')).toBeTruthy();
  }
});

test('the check-in sheet reopened at the payment step asks for the passports first', async () => {
  const { store } = await toPayment({});
  screen.unmount();
  render(
    <Provider store={store}>
      <Sheet guid={guidOf(1)} />
    </Provider>,
  );
  await act(settled);
  expect(screen.queryByTestId('confirm-and-pay-now-button')).toBeNull();
  expect(screen.getByText('Sam Rivera')).toBeTruthy();
});

test.each([
  ['USA ', 'United States'],
  ['uk', 'United Kingdom'],
  ['UAE', 'United Arab Emirates'],
  ['ukr', 'Ukraine'],
])('country search for "%s" lists %s first', async (typed, name) => {
  await open(1);
  await press('ancillary-card-button');
  await press('passport-form-input-passport-issue-country-input-touchable');
  fireEvent.changeText(screen.getByTestId('country-search-input'), typed);
  expect(screen.getAllByRole('radio')[0]).toHaveAccessibleName(name);
});

test.each([
  ['Etats', 'États-Unis'],
  ['angleterre', 'Royaume-Uni'],
  ['', 'États-Unis'],
])('country search in French for "%s" lists %s first', async (typed, name) => {
  const inFrench = [
    jest.replaceProperty(globalThis, 'culture', 'fr-ca'),
    jest.replaceProperty(globalThis, 'iLn', Object.assign(Object.create(globalThis.iLn), french)),
  ];
  await open(1);
  await press('ancillary-card-button');
  await press('passport-form-input-passport-issue-country-input-touchable');
  fireEvent.changeText(screen.getByTestId('country-search-input'), typed);
  const [first] = screen.getAllByRole('radio');
  for (const each of inFrench) each.restore();
  expect(first).toHaveAccessibleName(name);
});

test('a late boarding pass code is never shown for another passenger', async () => {
  let release = () => {};
  const late = new Promise<void>((resolve) => {
    release = resolve;
  });
  const bytes = (text: string) => new TextEncoder().encode(text);
  await open(14, {
    isNewer: true,
    intercept: async ({ path, body }) => {
      if (!path.endsWith('getboardingpassdata')) return undefined;
      const isSam = /-0-/.test(String(body.passengerLegId));
      if (isSam) await late;
      return bytes(isSam ? 'Sam' : 'Ana');
    },
  });
  await press('passenger-toggle-touchable');
  fireEvent.press(screen.getByRole('radio', { name: 'Ana Rivera' }));
  await act(settled);
  release();
  await act(settled);
  expect(screen.getByTestId('boarding-pass-code').props.source.uri).toBe(
    `data:image/png;base64,${btoa('Ana')}`,
  );
});

test("a double tap requests one file, and a late file does not open over another passenger's pass", async () => {
  let release = () => {};
  const late = new Promise<void>((resolve) => {
    release = resolve;
  });
  const isFile = ({ path, body }: SentRequest) =>
    path.endsWith('getboardingpassdata') && body.format === 'pdf';
  const { sent } = await open(14, {
    intercept: (request) => (isFile(request) ? late : undefined),
  });
  fireEvent.press(screen.getAllByTestId('boarding-pass-leg')[0]!);
  await act(settled);
  fireEvent.press(screen.getByTestId('boarding-pass-view-button'));
  await press('boarding-pass-view-button');
  expect(sent.filter(isFile)).toHaveLength(1);

  await press('passenger-toggle-touchable');
  fireEvent.press(screen.getByRole('radio', { name: 'Ana Rivera' }));
  release();
  await act(settled);
  expect(screen.queryByTestId('pdf-view')).toBeNull();
});

test.each([
  ['the page was closed', 1, () => screen.unmount()],
  ['another member has signed in', 0, () => setSignedInPerson({ PersonId: 8 })],
])('a boarding pass file that arrives after %s is shared %d times', async (_, times, happen) => {
  mockShare.mockClear();
  const { options } = await open(14);
  fireEvent.press(screen.getAllByTestId('boarding-pass-leg')[0]!);
  await act(settled);
  const answer = holdResponses(options, /getboardingpassdata/);
  await press('boarding-pass-download-button');
  happen();
  answer();
  await act(settled);
  expect(mockShare).toHaveBeenCalledTimes(times);
});

test("opening a boarding pass logs the airline's booking reference but no passenger name", async () => {
  globalThis.BUILD_ENV = 'production';
  await open(14);
  events.length = 0;
  fireEvent.press(screen.getAllByTestId('boarding-pass-leg')[0]!);
  const told = JSON.stringify(events);
  expect(told).toContain('"airlinePNR"');
  expect(told).not.toMatch(/Sam|Rivera/);
});

test.each([
  ['empty', Buffer.alloc(0)],
  ['a web page', Buffer.from('\n<html>Sign in</html>')],
  ['an error message', Buffer.from('{"Message":"Down"}')],
])('a boarding pass whose file is %s shows an error, and loads on the next attempt', async (_, file) => {
  const { options } = await open(14, {
    intercept: ({ path }) => (path.endsWith('getboardingpassdata') ? file : undefined),
  });
  fireEvent.press(screen.getAllByTestId('boarding-pass-leg')[2]!);
  await act(settled);
  // The booking contains this route twice. This is the later flight.
  expect(screen.getAllByText('04:00 pm').length).toBeGreaterThan(0);
  expect(screen.getByText(texts().BoardingPassCodeFailed)).toBeTruthy();
  options.intercept = undefined;
  await press('boarding-pass-code-reload');
  expect(screen.getByTestId('boarding-pass-code')).toBeTruthy();

  await press('boarding-pass-view-button');
  expect(screen.getByTestId('pdf-view')).toBeTruthy();
});

test.each([
  [1, 'SFO - LAS'],
  [3, 'LAS - SFO'],
  [30, 'SFO - LAS'],
])('%d days later, the boarding pass of the next flight is selected', async (days, way) => {
  await open(14, { isNewer: true, cases: `days=${days}` });
  expect(screen.getByRole('tab', { name: way, selected: true })).toBeTruthy();
});

/** Check-in is bought according to the booking's add-ons, but still on offer according to its partner. */
function boughtElsewhere({ path }: SentRequest, answer: unknown) {
  type AddOns = { OptionalServices: { ServiceTypeCode: number; Selected: boolean }[] };
  if (!path.endsWith('GetAdditionalServiceDetails')) return undefined;
  const addOns = structuredClone(answer as AddOns);
  addOns.OptionalServices.find(({ ServiceTypeCode }) => ServiceTypeCode === 70)!.Selected = true;
  return addOns;
}

test("check-in purchased elsewhere is not offered, even while the partner's data is late", async () => {
  await open(1, { intercept: boughtElsewhere });
  expect(screen.queryByTestId('ancillary-card-button')).toBeNull();
  expect(screen.getByText(texts().BoardingPass)).toBeTruthy();
});

test('check-in included in a bundle still sends the passports that the partner needs', async () => {
  const { callsOf } = await toPayment({
    cases: 'freeCheckIn',
    intercept: (request, answer) => boughtElsewhere(request, answer) ?? onFile(request, answer),
  });
  await press('confirm-and-pay-now-button');
  expect(callsOf('createcheckin')).toHaveLength(1);
  expect(screen.getByTestId('boarding-pass-pending')).toBeTruthy();
});

test('check-in cannot be paid for until the add-ons show whether it was bought elsewhere', async () => {
  const { options, store } = await toPayment({});
  let answer = () => {};
  const isAsked = new Promise<void>((done) => {
    answer = done;
  });
  options.intercept = async (request, given) => {
    if (request.path.endsWith('GetAdditionalServiceDetails')) await isAsked;
    return boughtElsewhere(request, given);
  };
  await act(async () => {
    store.dispatch(getAncillariesData({ transactionID: 4102801 }));
    await settled();
  });
  expect(screen.getByTestId('confirm-and-pay-now-button')).toBeDisabled();
  await act(async () => {
    answer();
    await settled();
  });
  expect(screen.queryByTestId('confirm-and-pay-now-button')).toBeNull();
});
