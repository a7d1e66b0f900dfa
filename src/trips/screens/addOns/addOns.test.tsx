/*
 * Drives the add-on cards, the tabs of the booking sheet and the extras on the page against a real
 * store, and checks what is offered, what lands in the cart and which events are logged. Each test
 * that renders calls `open` first, which empties the cart of that booking, loads it through
 * `openTrip` and returns the store with the props the views need. `show` then renders a view
 * inside that store, so several views in one test share the booking and the cart. Logged event
 * names collect in `events`, which is emptied before each test.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { guidOf, openTrip } from '../../../../test/openTrip';
import { settled } from '../../../../test/waiting';
import { clearCartForATransaction, getCartItems } from '../../domain/cart/cart';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import type { InsuranceState } from '../../domain/vocabulary/tripOptions';
import { updateInsuranceState } from '../../services/ancillaries/ancillaryActions';
import { getTripTypeFromBooking } from '../../services/openBooking/bookingFields';
import { callConfirmation } from '../../services/openBooking/openBookingCalls';
import { setAddonsEnhancement } from '../../shell/global/experiments';
import { cartHandlers } from '../booking/handlers/cartHandlers';
import type { TabProps } from '../details/detailsRecords';
import { AncillaryCard } from './card/AncillaryCard';
import { AncillaryCardV2 } from './card/NewerAncillaryCard';
import { AddonsTabView } from './tabs/AddonsTabView';
import {
  BaggageProtectionTabView,
  InsuranceTabView,
  InsuranceTabViewV2,
  TravelAssistClassicTabView,
} from './tabs/protectionTabs';
import { bundleSaving } from './tripAdd/bundleSaving';
import { TripAddExtras } from './tripAdd/TripAddExtras';

/**
 * Transaction id under which a booking's cart is kept: row 1 gives 4102801.
 */
const tidOf = (row: number) => 4102800 + row;

/**
 * Shared by all tests of the file. It is emptied in place, because the logger set below closes
 * over this same array.
 */
const events: string[] = [];
beforeEach(() => {
  events.length = 0;
  globalThis.ombrixManger = { logEvent: (name: string) => void events.push(name) } as never;
});

/** Opens a booking with all its offers. Returns its store and the props for a tab of its sheet. */
async function open(row: number, cases?: string) {
  // The cart is cleared by transaction id alone, without a store, so a new store does not bring an
  // empty cart. Many tests open row 1 and would otherwise start with the items left by an earlier
  // one.
  clearCartForATransaction(tidOf(row));
  const { store, options } = await openTrip(row, { cases });
  const cartSlide = {
    offset: undefined as never,
    slideIn: () => {},
    // Runs the callback at once, as if the animation had already ended, so that nothing that waits
    // for the cart to slide out is held up.
    slideOut: (then?: () => void) => then?.(),
  };
  const page = () => ({ tid: tidOf(row), guid: guidOf(row) });
  const { onAddNow, onDeleteFromCart } = cartHandlers({ page, setShowCart: () => {}, cartSlide } as never);
  // Read once, here. A later dispatch does not change these props, so a view shows it only through
  // what it selects from the store itself.
  const trip = store.getState().FrontBookingReducer?.frontBooking;
  const confirmationTrip = getConfirmationSelector(store.getState());
  const props = {
    tid: tidOf(row),
    guid: guidOf(row),
    trip,
    confirmationTrip,
    tripDetails: confirmationTrip,
    tripType: getTripTypeFromBooking(trip),
    onAddNow,
    onDeleteFromCart,
    showSnackbar: () => {},
  } as unknown as TabProps;
  const show = (view: React.ReactNode) => render(<Provider store={store}>{view}</Provider>);
  return { store, props, show, options };
}

/**
 * Lists the cart in order. Protections are told by their numeric id and extras, which have none,
 * by their category, as in `[10, 'ESIM']`.
 */
const inCart = (row: number) =>
  getCartItems(tidOf(row)).map(({ id, tripAddCategory }) => id ?? tripAddCategory);
/** Buttons call `onPress` only after the haptic feedback. */
async function press(name: string, place = 0) {
  // `place` chooses among buttons of the same name in the order in which they are rendered. With
  // no match at all, `getAllByRole` throws, so a missing button fails the test here.
  fireEvent.press(screen.getAllByRole('button', { name })[place]!);
  await act(settled);
}

test('an add-on added in the sheet also shows as added on the page and can be removed there', async () => {
  const { props, show } = await open(1);
  const { trip, confirmationTrip, onAddNow } = props;
  show(
    <>
      <AncillaryCard
        {...{ trip, confirmationTrip, onAddNow }}
        ancillary={{ id: 10, cost: 48 }}
        showAddButton
      />
      <TripAddExtras {...props} />
      <AddonsTabView {...props} />
    </>,
  );
  // Place 1 is the button in the sheet's tab, which is rendered last. Place 0 belongs to the
  // single card or to the extras on the page.
  await press('Add Travel protection plan', 1);
  await press('Add Travel eSIM', 1);
  expect(inCart(1)).toEqual([10, 'ESIM']);
  // Two items, each shown in two places, give four buttons. The presses below take place 0 and so
  // remove the items on the page.
  expect(screen.getAllByRole('button', { name: /^Remove/ })).toHaveLength(4);
  await press('Remove Travel protection plan');
  await press('Remove Travel eSIM');
  expect(inCart(1)).toEqual([]);
  expect(screen.queryByRole('button', { name: /^Remove/ })).toBeNull();
});

test('add-ons are not sold while the list of purchased add-ons fails to load', async () => {
  const { props, show, options } = await open(1);
  show(<AddonsTabView {...props} />);
  expect(screen.getAllByRole('button', { name: /^Add Travel protection/ })).toHaveLength(1);
  // Set only after the booking has opened, so the first load succeeds and offers the protection,
  // while the request repeated below fails.
  options.cases = 'status500@GetAdditionalServiceDetails';
  act(() => callConfirmation(props.guid));
  await act(settled);
  expect(screen.queryByRole('button', { name: /^Add Travel protection/ })).toBeNull();
});

test('the bundle checkbox adds the missing extras, and unchecking it removes all of them', async () => {
  const { props, show } = await open(1);
  show(<TripAddExtras {...props} />);
  const box = () => screen.getByRole('checkbox');
  const clicks = () => events.filter((name) => /buy_as_bundle_clicked/i.test(name)).length;
  await press('Add Flight delay protection');
  expect(box()).not.toBeChecked();
  // The checkbox is pressed directly and checked without waiting, unlike the buttons, which go
  // through `press`.
  fireEvent.press(box());
  // The delay protection was already in the cart, so checking the box adds the eSIM alone and no
  // duplicate.
  expect(inCart(1)).toEqual(['SmartDelay', 'ESIM']);
  expect(box()).toBeChecked();
  expect(screen.getByText('-20%  $24.80')).toBeTruthy();
  fireEvent.press(box());
  // Both checking and unchecking are logged as clicks on the bundle, hence 2.
  expect([inCart(1), clicks()]).toEqual([[], 2]);
});

// Halves round up: 15.5 gives 16, and 29 of 200 is 14.5, which gives 15. The row with 80 is also
// 14.5 per cent, but in floating point 80 - 68.4 comes out slightly below 11.6, so plain rounding
// of the quotient could give 14.
test.each([
  [100, 85, 15],
  [100, 84.5, 16],
  [200, 171, 15],
  [80, 68.4, 15],
  [100, 100.4, 0],
  [0, 0, 0],
  [100, undefined, 0],
])('extras worth %p sold as a bundle for %p save %p per cent', (TotalPrice, TotalBundlePrice, saving) => {
  // A bundle dearer than its parts counts as no saving. `Math.max` also turns a negative zero into
  // plain zero, which `toBe` tells apart.
  expect(Math.max(0, bundleSaving({ TotalPrice, TotalBundlePrice }))).toBe(saving);
});

test('after the flight, a delay can be claimed even when nothing else was bought', async () => {
  const { props, show } = await open(8);
  show(<AddonsTabView {...props} />);
  expect(screen.getByText('Claim now')).toBeTruthy();
  // A check for absence passes for any text that is not on the screen, so this heading must stay
  // spelled exactly as displayed, including its non-breaking hyphen.
  expect(screen.queryByText('Recommended Add‑ons')).toBeNull();
  fireEvent.press(screen.getByTestId('purchased-trip-add-card-touchable'));
  expect(screen.getByTestId('claim-now-button')).toBeTruthy();
  expect(screen.getByText('Flight delay terms and conditions')).toBeTruthy();
});

test.each([AddonsTabView, InsuranceTabViewV2])(
  'add-ons that failed to load can be requested again',
  async (View) => {
    // Here the request fails from the first load on, so the view never had a list to show.
    const { props, show } = await open(1, 'status500@GetAdditionalServiceDetails');
    const onReloadConfirmation = jest.fn();
    show(<View {...props} onReloadConfirmation={onReloadConfirmation} />);
    await press('Try again');
    expect(onReloadConfirmation).toHaveBeenCalledWith(guidOf(1));
  },
);

test('a bundle lists its contents, and services it covers are not listed separately', async () => {
  const { props, show } = await open(14);
  show(<AddonsTabView {...props} />);
  expect(screen.queryByText('Boarding pass')).toBeNull();
  await press('Flexible ticket with flight watch');
  expect(screen.getByText('no service fee of ours')).toBeTruthy();
});

// Each row holds a state, the headings in order, and the labels of the buttons that sell
// something. An empty last list means that nothing is for sale.
test.each<[InsuranceState, string[], string[]]>([
  ['UNAVAILABLE', ['Travel protection plan'], ['Not available Travel protection plan']],
  ['NOT_PURCHASED', ['Travel protection plan'], ['Add Travel protection plan']],
  [
    'BASIC',
    [
      'Your travel protection',
      'Travel protection plan',
      'Get even more protection',
      'Travel protection plan upgrade',
    ],
    ['Not available Travel protection plan upgrade'],
  ],
  ['UPGRADED', ['Your travel protection', 'Travel protection plan', 'Travel protection plan upgrade'], []],
])('with insurance state %s, the insurance tab shows %j', async (state, headings, buttons) => {
  const { store, props, show } = await open(state === 'UNAVAILABLE' ? 8 : 1);
  store.dispatch(updateInsuranceState(state));
  show(<InsuranceTabView {...props} />);
  // The view stays mounted while the experiment is switched, so the older and the newer cards must
  // give the same headings and buttons.
  for (const isNewer of [false, true]) {
    act(() => void store.dispatch(setAddonsEnhancement(isNewer)));
    const shown = screen.getAllByRole('header').map(({ props: { children } }) => children);
    expect(shown).toEqual(headings);
    const sells = screen.queryAllByRole('button', { name: /^(Add|Remove|Not available) / });
    expect(sells.map((button) => button.props.accessibilityLabel)).toEqual(buttons);
  }
});

test('a protection that was already purchased is shown with a tick and not sold again', async () => {
  const { store, props, show } = await open(1);
  const ancillaries = [{ ServiceTypeCode: 220, Selected: true, TotalAmount: 49.9 }];
  store.dispatch({ type: 'UPDATE_ANCILLARIES', payload: { ancillaries } });
  const { rerender } = show(<BaggageProtectionTabView {...props} />);
  // By default the query skips elements hidden from screen readers. Without this option a hidden
  // tick would be missed, and the last check of the test would pass for the wrong reason.
  const tick = () => screen.queryByTestId('green-tick-icon', { includeHiddenElements: true });
  expect(tick()).toBeTruthy();
  expect(screen.queryByTestId('ancillary-card-button-v2')).toBeNull();
  rerender(
    <Provider store={store}>
      <TravelAssistClassicTabView {...props} />
    </Provider>,
  );
  // The purchase counts for the baggage tab alone; the other protection, rendered from the same
  // store, gets no tick.
  expect(tick()).toBeNull();
});

test('the new add-on card shows only its first point until it is expanded', async () => {
  const { props, show } = await open(1);
  const card = { ...props, ancillary: { id: 10, cost: 12.5 }, showDisclaimer: true };
  show(<AncillaryCardV2 {...card} fromAncillaryList />);
  const points = () => screen.queryAllByText(/^(Get your money|Be covered|Reach someone)/).length;
  // The disclaimer stays hidden while the card is folded, even though `showDisclaimer` is set.
  expect([points(), screen.queryByText(/Limits and exclusions/)]).toEqual([1, null]);
  expect(screen.getByLabelText(/^\$ ?12\.50$/)).toBeTruthy();
  await press('Show more, Travel protection plan');
  expect(points()).toBe(3);
  await press('Show less, Travel protection plan');
  expect(points()).toBe(1);
  expect(events.filter((name) => /show_more_cta|hide_cta/i.test(name))).toHaveLength(2);
});

test('the details of a purchased protection can be opened', async () => {
  const { store, props, show } = await open(1);
  store.dispatch({
    type: 'UPDATE_PURCHASED_ANCILLARIES',
    payload: { purchasedAncillaries: [{ id: 97, show: true, cost: 21 }] },
  });
  show(<AddonsTabView {...props} />);
  await press('Pellmora connection protection');
  await press('View details, Pellmora connection protection');
  // The search is limited to the sheet, so the same words on the card behind it could not satisfy
  // the check.
  const sheet = within(screen.getByTestId('addons-details-modal'));
  expect(sheet.getByText(/your hotel and meals are covered/)).toBeTruthy();
});
