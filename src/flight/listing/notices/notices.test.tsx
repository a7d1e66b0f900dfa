import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { nativeStore } from '../../app/nativeStore';
import { airHistory } from '../../config/airHistory';
import { listingActionTypes as L } from '../../store/listing/listingActionTypes';
import type { Criteria } from '../../store/types';
import { openListing } from '../listing.fixture';
import { AppPromoListingBanner } from './AppPromotions';
import showContactUs from './agentHours';
import { CurrencyResourceLoader, getDynamicResourcetext } from './CurrencyResourceLoader';
import type { HostPromotions } from './hostPromotions';
import { checkMonthlyEligibility } from './monthlyCodes';
import { DovrelBanner } from './PriceMatchBanner';
import { PromoCodeSignup } from './PromoCodeSignup';
import { fillDates } from './promoContent';
import { SoldOutAlert } from './SoldOutAlert';

const texts = globalThis.iLn.ListingResources;
const settings = globalThis.torvikSetting;
const { ContactSettings, VersionSettings } = settings;
afterEach(() => {
  Object.assign(settings, { ContactSettings, VersionSettings });
  jest.useRealTimers();
});

test.each([
  ['Save $10 now, up to $25.50 each', ['Save ', '[10]', ' now, up to ', '[25.50]', ' each']],
  ['$5', ['', '[5]']],
  ['$ off and $soon', ['', ' off and ', 'soon']],
  ['', []],
])('the amounts in the text "%s" are recognised', (text, pieces) => {
  const found = getDynamicResourcetext(text).map((part) => (part.isCurrency ? `[${part.text}]` : part.text));
  expect(found).toEqual(pieces);
});

test('amounts in a text are shown in the chosen currency', () => {
  const { store } = nativeStore();
  const currency = { code: 'EUR', symbol: '€', ratio: 2 };
  jest.spyOn(store, 'getState').mockReturnValue({ currencyDetails: { selectedCurrency: currency } } as never);
  render(
    <Provider store={store}>
      <CurrencyResourceLoader resourcesObj="From $1,000 or $2.50. Ask $A4." />
    </Provider>,
  );
  const shown = screen.getAllByText(/./).map(({ props }) => props.children);
  expect(shown).toEqual(['From ', '€2,000', ' or ', '€5.00', ' Ask ', 'A4.']);
});

test("the terms of a promotion contain today's date and the end of the month", () => {
  jest.useFakeTimers({ now: new Date(2028, 1, 5, 12) });
  expect(fillDates('#date# to #cur-date#, #date##our-service-fees#')).toBe(
    'Feb 05, 2028 to Feb 29, 2028, Feb 05, 2028',
  );
});

test.each([
  ['01:00-09:00', '00:59 01:00 09:00', '01:01 08:59'],
  ['22:00-04:00', '04:00 12:00 22:00', '22:01 00:00 03:59'],
  ['', '03:00', ''],
  ['at night', '03:00', ''],
  ['00:00-00:00', '00:00 12:00', ''],
])(
  'with the closing hours "%s", agents are available at %s but not at %s',
  (NonWorkingHours, open, closed) => {
    settings.ContactSettings = { ShowContactUs: true, NonWorkingHours };
    const answersAt = (time: string) => {
      jest.useFakeTimers({ now: Date.parse(`2025-03-05T${time}:30Z`) });
      return showContactUs();
    };
    expect(open.split(' ').filter((time) => !answersAt(time))).toEqual([]);
    expect(closed.split(' ').filter((time) => time && answersAt(time))).toEqual([]);
    settings.ContactSettings = { ShowContactUs: false, NonWorkingHours };
    expect(answersAt('12:00')).toBe(false);
  },
);

test.each([
  ['SAVEFEB', 'jfk', true],
  ['SAVEFEB', 'MIA', false],
  ['JANFEB', 'JFK', false],
  ['SUMMER', 'JFK', undefined],
  ['JUL5', undefined, false],
])('the monthly promo code %s is checked correctly for a flight to %s', (code, destination, isEligible) => {
  expect(checkMonthlyEligibility(code, destination)).toBe(isEligible);
});

test('entering an email address applies the promo code of the search', async () => {
  const { services, store, listing } = await openListing();
  const promoCodeDetails = { code: 'SPRING', amount: 25, type: '' };
  store.dispatch({ type: L.PROMOCODE_API_RESPONSE, payload: { promoCodeDetails } });
  render(
    <Provider store={store}>
      <PromoCodeSignup showButton type={1} resources={texts} callOnlyNewsletterApi />
    </Provider>,
  );
  const press = () => act(() => fireEvent.press(screen.getByLabelText(texts.PromoCode)));
  const field = () => screen.getByLabelText(texts.EmailAddress);
  press();
  fireEvent.changeText(field(), ' sam@mail.example');
  press();
  expect(screen.getByText(texts.ErrorMsgForPromoCode)).toBeTruthy();
  const isNewsletter = ({ path }: { path: string }) => path.endsWith('/Newsletter');
  expect(services.sent.some(isNewsletter)).toBe(false);

  const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  services.options.cases = 'status500@newsletter';
  fireEvent.changeText(field(), 'sam@mail.example');
  press();
  await waitFor(() => expect(services.sent.filter(isNewsletter)).toHaveLength(1));
  await waitFor(() => expect(alert).toHaveBeenCalledWith('', texts.SignUpFailed, undefined));
  expect(field().props.value).toBe('sam@mail.example');

  services.options.cases = '';
  press();
  await waitFor(() => expect(listing().promoCode.isPromoCodeApplied).toBe(true));
  expect(screen.getByText('SPRING')).toBeTruthy();
});

const look: HostPromotions['listingPromoStyle'] = {
  mainOuterContainerStyle: { height: 160 },
  mainOuterContainerWidth: 1,
  mainBannerContainerWidth: 1,
  copyButtonContainerWidth: 0.5,
};
const promotion = (code: string, category: string) => ({
  code,
  category,
  amount: 15,
  content: {
    'en-us': { text: `${code} ## ## off`, copyButtonText: `Copy ${code}`, thanksmessage: 'Copied' },
  },
});
const toNewYork = { flights: [{ destinationAirportCode: 'JFK' }] } as Criteria;

function drawPromotions(host: HostPromotions, criteria: Criteria, setPromoCopied?: (text: string) => void) {
  const globalSettingsReducer = (state = { listingPromoStyle: look, ...host }) => state;
  const { store } = nativeStore(null, { globalSettingsReducer });
  const content = [{ 'en-us': { text: 'A month of savings', offerExpires: 'Until Feb. 28' } }];
  const promoCodeDetails = { code: 'SAVEFEB', amount: 20, type: '', content };
  store.dispatch({ type: L.PROMOCODE_API_RESPONSE, payload: { promoCodeDetails } });
  render(
    <Provider store={store}>
      <AppPromoListingBanner criteria={criteria} setPromoCopied={setPromoCopied} />
    </Provider>,
  );
  return screen
    .queryAllByRole('heading')
    .map(({ props }) => [props.children].flat().find((part) => typeof part === 'string'));
}

test.each<[string, string[], Partial<Criteria>, string[]]>([
  ['only those that match the search', ['A domestic', 'B international'], {}, ['A ', 'A month of savings!']],
  [
    'all of them if none matches the search',
    ['A domestic'],
    { isInternationalSearch: true },
    ['A ', 'A month of savings!'],
  ],
  ['no monthly code next to a code for the first booking in the app', ['APP10 domestic'], {}, ['APP10 ']],
])('the results show the right promotions: %s', (_, list, changes, shown) => {
  settings.VersionSettings = { Codes: ['dynamic_monthly_promo'] };
  const listingPromoData = list.map((entry) => promotion(...(entry.split(' ') as [string, string])));
  expect(drawPromotions({ listingPromoData }, { ...toNewYork, ...changes })).toEqual(shown);
});

test('copying a promo code stores it for the checkout and shows a toast for two seconds', () => {
  jest.useFakeTimers();
  const toast = jest.fn();
  globalThis.copyToClipboard = jest.fn();
  drawPromotions({ listingPromoData: [promotion('A', 'domestic')] }, toNewYork, toast);
  fireEvent.press(screen.getByText('Copy A'));
  expect(globalThis.copyToClipboard).toHaveBeenCalledWith('A');
  expect(globalThis.copiedCode).toBe('A');
  jest.advanceTimersByTime(2000);
  expect(toast.mock.calls).toEqual([['Copied'], ['']]);
});

const draw = (element: ReactElement, store = nativeStore().store) =>
  render(<Provider store={store}>{element}</Provider>);

test('a sold-out fare leads back to the old results, or to refreshed ones if an experiment says so', async () => {
  const { store, services, listing } = await openListing();
  const { sid } = listing().listing;
  const alert = <SoldOutAlert showSoldout contract={{ isSoldOut: true }} location={sid} />;
  draw(alert, store);
  fireEvent.press(screen.getByText(texts.SeeMoreFlights));
  expect(airHistory.location).toMatchObject({ pathname: '/air/listing', search: `?sid=${sid}` });
  screen.unmount();

  store.dispatch({ type: L.LISTING_UX_EXPERIMENT, payload: true });
  draw(alert, store);
  fireEvent.press(screen.getByText(texts.SeeMoreFlights));
  await waitFor(() => expect(services.callsOf('refreshresult')).toHaveLength(1));
  expect(services.callsOf('refreshresult')[0]!.body).toEqual({ sid });
  await waitFor(() => expect(airHistory.location.search).toMatch(/&ispostsoldout=true$/));
});

test('pressing beside the alert of a fare that sold out while being booked leaves its alternatives open', () => {
  jest.useFakeTimers();
  airHistory.push('/air/recommendedlisting');
  draw(<SoldOutAlert showPostBookingSoldout contract={{ isSoldOut: true }} />);
  act(() => jest.advanceTimersByTime(500));
  fireEvent.press(screen.getByTestId('modal-backdrop'));
  expect(screen.queryByText(texts.SeeMoreFlights)).toBeNull();
  expect(airHistory.location.pathname).toBe('/air/recommendedlisting');
});

test('a message is shown if "see more flights" fails', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  const { store } = await openListing({ cases: 'status500@refreshresult' });
  store.dispatch({ type: L.LISTING_UX_EXPERIMENT, payload: true });
  draw(<SoldOutAlert showSoldout contract={{ isSoldOut: true }} location={1} />, store);
  fireEvent.press(screen.getByText(texts.SeeMoreFlights));
  // Meanwhile the page completes its own URL. The traveller must still be informed.
  airHistory.replace({ ...airHistory.location, search: '?sid=1&d1=LAX' });
  await waitFor(() => expect(alert).toHaveBeenCalledWith(expect.anything(), texts.SearchFailed, undefined));
});

test('the price-match banner appears only without booked trips, and its link contains the search', async () => {
  const assignToTest = jest.fn(async () => ({ variation: 'variation' }));
  Object.assign(globalThis, { Ombrix: { assignToTest }, openURL: jest.fn() });
  globalThis.selfServeState = () => ({ hasUpcomingTrips: true });
  draw(<DovrelBanner referralUrl="https://a.example/?x=1&y=2" />);
  expect(assignToTest).not.toHaveBeenCalled();
  screen.unmount();

  globalThis.selfServeState = undefined;
  draw(<DovrelBanner referralUrl="https://a.example/?x=1&y=2" />);
  fireEvent.press(await screen.findByText('Let Us Know Here'));
  const address = jest.mocked(globalThis.openURL!).mock.calls[0]![0];
  expect(address).toMatch(
    /\/chatbot\/\?type=dvl&refferUrl=https%3A%2F%2Fa\.example%2F%3Fx%3D1%26y%3D2&source=/,
  );
  globalThis.Ombrix = undefined;
});
