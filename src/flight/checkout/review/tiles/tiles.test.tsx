/*
 * Renders the tiles against a real store and checks three things: what is on screen, which
 * services the store holds as selected, and which analytics labels were sent. A test first fills
 * the store through a helper, then draws the tiles, and may later dispatch a changed offer to see
 * them react. Store updates reach the components on a timer, so the helpers that dispatch offers
 * or press elements return a promise that must be awaited before anything is checked. The global
 * objects that the tests replace are put back after each one.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { pause, stopClock } from '../../../../../test/waiting';
import { nativeStore } from '../../../app/nativeStore';
import type { FlightDispatch, FlightState } from '../../../store';
import { initialState } from '../../../store/payment';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import type { OptionalService } from '../../../store/payment/records';
import type { Criteria } from '../../../store/types';
import { manageOptionalService } from '../../extras/chooseExtra';
import { CfarBook } from './CancelForAnyReason';
import { BundleFlexibleTicket, FlexibleTicket } from './FlexibleTicket';
import { Pellmora } from './MissedConnections';
import { SupportPackage } from './SupportPackage';
import { TravelAssistClassic } from './TravelAssistClassic';
import { TravelProtection } from './TravelProtection';

/**
 * Builds only the fields listed here and casts the result, so the compiler does not notice if a
 * tile starts to need another one. The total equals the displayed amount because the taxes are
 * zero.
 */
const record = (ServiceType: string, DisplayAmount: number, Selected = false) =>
  ({
    ServiceType,
    DisplayAmount,
    TotalAmount: DisplayAmount,
    TotalProvincialTaxes: 0,
    Selected,
  }) as OptionalService;

/** Presses an element and waits, because the store notifies its subscribers on a timer. */
const press = (element: ReturnType<typeof screen.getByRole>) => {
  fireEvent.press(element);
  return pause();
};

/**
 * Gives every test its own store and fills it before anything is drawn, so the services count as
 * present at mount. Calling it without services sets up the case of a late offer.
 */
async function page(...services: OptionalService[]) {
  const { store } = nativeStore();
  const dispatch = store.dispatch as FlightDispatch;
  const offer = (...list: OptionalService[]) => {
    dispatch({ type: T.UPDATE_OPTIONALSERVICES, payload: list });
    return pause();
  };
  await offer(...services);
  return {
    dispatch,
    offer,
    draw: (tile: ReactElement) => render(<Provider store={store}>{tile}</Provider>),
    // Reads the selection from the store and not from the screen, in the order of the stored list.
    // A list that is not there yet counts as no selection.
    chosen: () =>
      ((store.getState() as FlightState).airPayment.optionalServices ?? [])
        .filter(({ Selected }) => Selected)
        .map(({ ServiceType }) => ServiceType),
  };
}

const events = jest.fn();
/**
 * Keeps the original globals from load time, before any test replaces them, so that afterEach can
 * restore them.
 */
const { NativeUtility, PORTAL_ID } = globalThis;
beforeEach(() => {
  stopClock();
  events.mockClear();
  // Works on a copy, so the original object stays unchanged. Only the third argument of a logged
  // event is recorded, which is why the expected calls below are lists with a single label.
  globalThis.NativeUtility = {
    ...NativeUtility,
    logQXEvent: (...event: unknown[]) => events(event[2]),
  } as typeof NativeUtility;
});
afterEach(() => {
  Object.assign(globalThis, { NativeUtility, PORTAL_ID });
});

/**
 * Uses the query variant because it returns an empty list when there are no switches, where the
 * get variant would throw. The full bundle case expects exactly that.
 */
const switches = () => screen.queryAllByRole('switch').map(({ props }) => props.accessibilityLabel);

// Each case has a name, the services with their prices, and the expected switch labels. The labels
// follow the order in which the tiles are drawn, not the order of the services. Price 0 matters in
// two ways: it stops FTBundle from replacing the flexible ticket, but FullServiceBundle still
// hides the others, as its mere presence counts.
test.each([
  [
    'all extras on offer',
    [
      ['TravelAssistClassic', 10],
      ['FlexibleTicket', 20],
    ],
    ['Flexible ticket toggle', 'Travel assist toggle'],
  ],
  [
    'the bundle replaces the flexible ticket',
    [
      ['FlexibleTicket', 20],
      ['FTBundle', 30],
    ],
    ['Bundle flexible ticket toggle'],
  ],
  [
    'a bundle without a price does not replace the flexible ticket',
    [
      ['FlexibleTicket', 20],
      ['FTBundle', 0],
    ],
    ['Flexible ticket toggle'],
  ],
  [
    'the full bundle hides the extras it contains',
    [
      ['TravelAssistClassic', 10],
      ['FTBundle', 30],
      ['FullServiceBundle', 0],
    ],
    [],
  ],
] as [string, [string, number][], string[]][])(
  'the review page offers the right extras: %s',
  async (_name, services, shown) => {
    const { draw } = await page(...services.map(([type, amount]) => record(type, amount)));
    draw(
      <>
        <FlexibleTicket />
        <BundleFlexibleTicket />
        <TravelAssistClassic />
      </>,
    );
    expect(switches()).toEqual(shown);
  },
);

// Both tiles mount without a service, so nothing is reported at first. When both services arrive,
// only the travel assist tile reports the late offer.
test('an extra that loads late is reported, and its switch adds and removes it', async () => {
  const { draw, offer, chosen } = await page();
  draw(
    <>
      <TravelAssistClassic />
      <FlexibleTicket />
    </>,
  );
  expect(events).not.toHaveBeenCalled();
  await offer(record('TravelAssistClassic', 10), record('FlexibleTicket', 20));
  expect(events.mock.calls).toEqual([['TravelAssistClassic_review']]);
  // Looks the switch up again on every call, so that a press goes to the element as it is now
  // drawn.
  const toggle = () => screen.getByRole('switch', { name: 'Travel assist toggle' });
  await press(toggle());
  expect(chosen()).toEqual(['TravelAssistClassic']);
  // Waits until the switch is drawn as on. The tile toggles from the service it last rendered, so
  // an earlier press would select the extra again instead of removing it.
  await press(await screen.findByRole('switch', { name: 'Travel assist toggle', checked: true }));
  expect(chosen()).toEqual([]);
  // The first event, for the display, is skipped. The other two come from adding and removing,
  // since the display effect runs again only when the offer appears or disappears.
  expect(events.mock.calls.slice(1)).toEqual([
    ['TravelAssistClassic_review'],
    ['TravelAssistClassic_review'],
  ]);
});

test('only one support level can be chosen at a time, and a withdrawn level is not offered', async () => {
  const [premium, platinum] = [record('SupportPackagePremium', 15), record('SupportPackagePlatinum', 25)];
  const { draw, offer, chosen } = await page(premium, platinum);
  draw(<SupportPackage />);
  expect(
    screen.getAllByRole('radio').map(({ props }) => props['aria-label'] ?? props.accessibilityLabel),
  ).toEqual(['Standard, $0.00', 'Premium, $15.00 per person', 'Platinum, $25.00 per person']);
  const choose = (level: string) => press(screen.getByTestId(`support-${level}`));
  // The level is pressed twice on purpose: a second press must leave it chosen and not switch it
  // off, as a tick box would.
  await choose('premium');
  await choose('premium');
  expect(chosen()).toEqual(['SupportPackagePremium']);
  await choose('platinum');
  expect(chosen()).toEqual(['SupportPackagePlatinum']);
  await choose('standard');
  expect(chosen()).toEqual([]);
  // A level counts as withdrawn once its price is 0, even though its record is still in the list.
  await offer(premium, { ...platinum, DisplayAmount: 0 });
  expect(screen.queryByTestId('support-platinum')).toBeNull();
});

describe('travel protection on the payment page', () => {
  const tile = <TravelProtection isPaymentStep isChildOrInfantInPax={false} />;
  const box = () => screen.queryByRole('checkbox');

  test.each([
    ['already chosen', [record('Insurance', 20, true)], false],
    [
      'next to an unselected cancellation offer',
      [record('Insurance', 20), record('CancelAnytime', 0)],
      false,
    ],
    ['not chosen and without a price', [record('Insurance', 0)], false],
    ['on offer', [record('Insurance', 20)], true],
  ])('has a tick box only if it can be added there: %s', async (_name, services, isShown) => {
    (await page(...services)).draw(tile);
    expect(Boolean(box())).toBe(isShown);
  });

  test('can be removed after it was added there, even if its price has changed', async () => {
    const { draw, offer, chosen } = await page(record('Insurance', 20));
    draw(tile);
    await press(box()!);
    expect(chosen()).toEqual(['Insurance']);
    // Sends the service again as selected but at 22 instead of 20. The box must stay available, or
    // the traveller could not take the protection off again.
    await offer(record('Insurance', 22, true));
    await press(box()!);
    expect(chosen()).toEqual([]);
  });
});

// Without details the refund is 80% of the flight cost: 500 gives 400. A refundable amount of 0
// falls back to the same share, so 700 gives 560, while the ticket price still comes from the
// details, 620. A positive amount is shown as it is, 480 of 600.
test.each([
  [undefined, 500, '400', '500'],
  [{ TotalRefundableAmount: 0, TotalTicketPrice: 620 }, 700, '560', '620'],
  [{ TotalRefundableAmount: 480, TotalTicketPrice: 600 }, 700, '480', '600'],
])(
  'the cancellation offer with %j shows the right refund and ticket price',
  async (Details, flightCost, refund, price) => {
    const service = { ...record('CancelAnytime', 42), Details };
    (await page(service)).draw(<CfarBook mirrellService={service} flightCost={flightCost} tripType={2} />);
    expect(screen.getByText(new RegExp(`\\$${refund}\\.00.*\\$${price}\\.00`))).toBeTruthy();
  },
);

// The amount of 90 is shared among the travellers who are not lap infants: 90 / 3 = 30, and with
// one lap infant 90 / (3 - 1) = 45. If the party is unknown, the whole 90 is shown.
test.each([
  [{ Total: 3, lapInfants: 0 }, '30'],
  [{ Total: 3, lapInfants: 1 }, '45'],
  [undefined, '90'],
])(
  'connection protection for %j costs %s per person, and its box follows a choice made elsewhere',
  async (party, price) => {
    const { draw, dispatch } = await page();
    const criteria = party && ({ numTravelers: party } as Criteria);
    // Spreads the initial state so that the payload is complete and differs from it only in the
    // criteria.
    dispatch({
      type: T.UPDATE_PAYMENT,
      payload: { ...initialState, payment: { ...initialState.payment, criteria } },
    });
    const product = { ServiceID: 'P1', IsSelected: false, PriceData: { Amount: 90 } };
    dispatch({ type: T.UPDATE_PELLMORA, payload: product });
    draw(<Pellmora />);
    expect(screen.getByTestId('currency-text')).toHaveTextContent(price);
    // Makes the choice through the store and not by pressing the box, so the test fails if the
    // tile keeps its own copy of the selection.
    await dispatch(manageOptionalService('PellmoraService', true, 'price-details'));
    await waitFor(() => expect(screen.getByTestId('checkbox')).toBeChecked());
  },
);
