import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { Alert } from 'react-native';
import { pause, until } from '../../../../test/waiting';
import { type ChosenFare, updatePaymentData } from '../../listing/choice/fareForCheckout';
import { selectContract } from '../../store/payment/paymentSelectors';
import { selectCurrency } from '../../store/session';
import { writePrice } from '../../ui/Currency';
import { openCheckout, path, startTestsOnResults, untilSettled } from '../checkout.fixture';
import { readBoughtExtras } from '../extras/boughtExtras';
import { manageOptionalService } from '../extras/chooseExtra';
import { getOptionalService } from '../extras/optionalServices';
import { getBookingMidscreenData } from '../outcome/pollBookingStatus';
import { rebook } from '../outcome/rebook';
import { selectDue } from '../price/ledger';
import { toAmount } from '../price/money';
import { trackRepricing } from '../price/priceState';
import { managePromoGiftCode } from '../price/promo/tryPromoCode';
import { manageUpsellService } from '../review/upgrades/changeBrand';
import { savePaxInfo } from '../travellers/passengerRequests';
import { NOT_CONNECTED, PRICE_MISSING, TOTAL_CHANGED } from './agreedTotal';
import { ensurePriceKnown } from './ensurePriceKnown';
import { updatePriceForAdditionalServices } from './methodActions';
import { startPurchase } from './purchase';

startTestsOnResults();

async function atBookStep() {
  const checkout = await openCheckout();
  await checkout.ready();
  const { state, person, payWithCard, callsOf } = checkout;
  await until(() => Boolean(getOptionalService(state().airPayment.optionalServices, 'Insurance')));
  const charged = () =>
    [...person.state.map<{ total: number }>('bookings').values()].map(({ total }) => total);
  return {
    ...checkout,
    charged,
    loads: () => callsOf('getpayment').length,
    /** Presses the book button. Resolves to the reason why nothing was booked, or to null. */
    press: async () => {
      globalThis.BookResponseError = null;
      await untilSettled(payWithCard());
      return charged().length ? null : globalThis.BookResponseError;
    },
  };
}
type Checkout = Awaited<ReturnType<typeof atBookStep>>;

const code = (name: string) => (checkout: Checkout) =>
  checkout.dispatch(managePromoGiftCode(name, globalThis.iLn.PaymentResources));
const address = ({ dispatch }: Checkout) => dispatch(updatePriceForAdditionalServices('QC', 'CA'));
const welcome = code('WELCOME20');
const changes: Record<string, [(checkout: Checkout) => Promise<void>, before?: string]> = {
  'an upgrade': [({ dispatch }) => dispatch(manageUpsellService(1, false, 1))],
  'a code': [code('WELCOME20')],
  'taking a code off': [code('REMOVE'), 'WELCOME20'],
};

test.each(Object.keys(changes))(
  'when the response to %s is lost, only a total that was shown is charged',
  async (name) => {
    const checkout = await atBookStep();
    const { state, options, press, charged, loads, complaints } = checkout;
    const [change, before] = changes[name]!;
    if (before) await code(before)(checkout);
    const loaded = loads();
    options.cases = 'lostAnswer@payment/';
    await expect(change(checkout)).rejects.toThrow();
    expect([await press(), charged()]).toEqual([PRICE_MISSING, []]);
    options.cases = '';
    const shown = selectDue(state());
    const refusal = await press();
    expect(refusal).toBe(selectDue(state()) === shown ? null : TOTAL_CHANGED);
    if (refusal) await press();
    expect([charged(), complaints]).toEqual([[toAmount(selectDue(state()))], []]);
    // Two loads whose response was lost, and one that succeeded.
    expect(loads() - loaded).toBe(3);
  },
);

test.each([
  ['a response without a price leads back to the results', { Data: null }, '/air/listing', 'FareNotLoaded'],
  ['an error page leaves the payment page open', '<html>Bad gateway</html>', '/air/book', undefined],
] as const)('when the price of a fare is requested again, %s', async (_what, answer, page, told) => {
  const checkout = await atBookStep();
  const { options, press, charged } = checkout;
  options.cases = 'lostAnswer@payment/';
  await expect(code('WELCOME20')(checkout)).rejects.toThrow();
  options.cases = '';
  options.intercept = ({ path: asked }) => (asked.endsWith('getpayment') ? answer : undefined);
  const alert = jest.spyOn(Alert, 'alert').mockClear();
  await press();
  expect([path(), charged()]).toEqual([page, []]);
  expect(alert.mock.calls).toEqual(told ? [['', globalThis.iLn.PaymentResources[told]]] : []);
});

test('a gift card whose response was lost is kept for the fare that replaces a sold-out one', async () => {
  const { dispatch, options, press } = await atBookStep();
  options.cases = 'lostAnswer@applypromocodeorgiftcard';
  const texts = globalThis.iLn.PaymentResources;
  const card = ['gc12', texts, 'gift', false, 'sam@mail.example'] as const;
  await expect(dispatch(managePromoGiftCode(...card))).rejects.toThrow();
  options.cases = '';
  expect(await press()).toBe(TOTAL_CHANGED);
  const { code: used } = dispatch((_, getState) => readBoughtExtras(getState));
  expect(used).toMatchObject({ code: 'GC12', email: 'sam@mail.example' });
});

test('a fare opened while the price of another one is unknown is booked with one press', async () => {
  const checkout = await atBookStep();
  const { dispatch, state, options, open, isChecked, person, press, charged } = checkout;
  options.cases = 'lostAnswer@payment/';
  await expect(code('WELCOME20')(checkout)).rejects.toThrow();
  options.cases = '';
  const ContractDetail = selectContract(state())!;
  const fare = { ContractDetail, BrandOrder: 0, VerificationStatus: 'INPROGRESS' } as ChosenFare;
  const contractLocatorKey = person.key.replace(/000$/, '001');
  dispatch(updatePaymentData(fare, { sid: 1, xmlid: 1, contractLocatorKey, cntIndex: 0 }));
  const opened = open('review', 1);
  // Every checkout page settles the price when it opens.
  const settled = dispatch(ensurePriceKnown());
  await untilSettled(opened);
  await untilSettled(settled);
  await until(isChecked);
  await dispatch(savePaxInfo((await person.load()).data.Data.PaxData.travelers as never, null));
  await open('book', 1);
  expect([await press(), charged().length]).toEqual([null, 1]);
});

test('an upgrade made although its response failed is shown with its total before it is paid', async () => {
  const { dispatch, state, person, options, press, charged, complaints } = await atBookStep();
  let upgraded: { Data: { SelectedContractDTO: object; PriceDetail: object } };
  options.intercept = ({ path }, answer) => {
    if (path.endsWith('ManageAllAirlineUpSellService')) {
      upgraded = answer as typeof upgraded;
      return '<html>Bad gateway</html>';
    }
    if (!path.endsWith('getpayment')) return undefined;
    person.state.map<{ brandOrder: number }>('contracts').get(person.key)!.brandOrder = 1;
    const { SelectedContractDTO: ContractDetail, PriceDetail: PriceDetails } = upgraded.Data;
    const changed = { BrandOrder: 1, IsUpgradedToUpperClass: true, ContractDetail, PriceDetails };
    return { Data: { ...(answer as { Data: object }).Data, ...changed } };
  };
  await expect(dispatch(manageUpsellService(1, false, 1))).rejects.toThrow();
  const alert = jest.spyOn(Alert, 'alert').mockClear();
  // Called twice at once: when the connection returns and when the next page opens.
  await untilSettled(Promise.all([dispatch(ensurePriceKnown()), dispatch(ensurePriceKnown())]));
  await until(() => alert.mock.calls.length > 0);
  expect(state().airPayment.upsellDetails.isFareUpgraded).toBe(true);
  const told = writePrice(selectDue(state()), selectCurrency(state()));
  expect(alert.mock.calls).toEqual([['', expect.stringContaining(told), expect.anything()]]);
  // After the traveller has confirmed the new total, one press books.
  alert.mock.calls[0]![2]![0]!.onPress!();
  expect([await press(), charged(), complaints]).toEqual([null, [toAmount(selectDue(state()))], []]);
});

test('a total that is confirmed late is not reported on another fare', async () => {
  const checkout = await atBookStep();
  const { dispatch, store, options, open } = checkout;
  options.cases = 'lostAnswer@payment/';
  await expect(welcome(checkout)).rejects.toThrow();
  options.cases = '';
  const alert = jest.spyOn(Alert, 'alert').mockClear();
  let endLoad = () => {};
  const load = new Promise<void>((resolve) => {
    endLoad = resolve;
  });
  void trackRepricing(store.getState, load);
  await untilSettled(dispatch(ensurePriceKnown()));
  options.intercept = () => new Promise(() => {});
  void open('review', 1);
  await pause();
  endLoad();
  await pause();
  expect(alert).not.toHaveBeenCalled();
});

test('after an upgrade with a lost response and a promo code, the brand that is shown is booked', async () => {
  const checkout = await atBookStep();
  const { dispatch, state, person, options, press, complaints } = checkout;
  options.cases = 'lostAnswer@payment/';
  await expect(dispatch(manageUpsellService(1, false, 1))).rejects.toThrow();
  options.cases = '';
  await code('WELCOME20')(checkout);
  if (await press()) await press();
  const booked = person.state.map<{ brandOrder: number }>('contracts').get(person.key)!.brandOrder;
  expect([booked, complaints]).toEqual([state().airPayment.payment.brandOrder, []]);
});

test.each<[string, string, object | string | undefined, (checkout: Checkout) => Promise<void>]>([
  ['the response with the add-ons is lost', 'GetAdditionalServices', undefined, address],
  [
    'an error page replaces the response with the add-ons',
    'GetAdditionalServices',
    '<html>Bad gateway</html>',
    address,
  ],
  [
    'the response to a promo code has neither a price nor a reason',
    'applypromocodeorgiftcard',
    { Data: null },
    welcome,
  ],
])('the price is requested again when %s', async (_what, end, answer, change) => {
  const checkout = await atBookStep();
  const { dispatch, state, options, press, charged, complaints } = checkout;
  await dispatch(manageOptionalService('Insurance', true, 'book'));
  if (!answer) options.cases = `lostAnswer@${end}`;
  options.intercept = ({ path: asked }) => (asked.endsWith(end) ? answer : undefined);
  await change(checkout).catch(() => {});
  Object.assign(options, { cases: '', intercept: undefined });
  expect(await press()).toBe(TOTAL_CHANGED);
  await press();
  expect([charged(), complaints]).toEqual([[toAmount(selectDue(state()))], []]);
});

test('an upgrade answered after its fare was opened again is ignored', async () => {
  const { dispatch, state, options, open, isChecked, press, complaints, callsOf } = await atBookStep();
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  options.intercept = ({ path: asked }) =>
    asked.endsWith('ManageAllAirlineUpSellService') ? held : undefined;
  const upgraded = expect(dispatch(manageUpsellService(1, false, 1))).rejects.toThrow();
  await until(() => callsOf('ManageAllAirlineUpSellService').length > 0);
  for (const cid of [1, 0]) {
    await open('review', cid);
    await until(() => isChecked() && state().airPayment.payment.cid === cid);
  }
  release();
  await upgraded;
  await press();
  expect(complaints).toEqual([]);
});

test('pressing "book" without a connection sends nothing, and the first press after that books', async () => {
  const { press, sent, charged } = await atBookStep();
  const network = jest.spyOn(NetInfo, 'fetch').mockResolvedValue({ isConnected: false } as NetInfoState);
  const before = sent.length;
  expect([await press(), sent.length]).toEqual([NOT_CONNECTED, before]);
  network.mockRestore();
  await press();
  expect(charged()).toHaveLength(1);
});

test('a new price accepted without a connection can be accepted with the next press', async () => {
  const { press, sent, dispatch, state, options, callsOf } = await atBookStep();
  options.cases = 'priceUp';
  await press();
  await untilSettled(dispatch(getBookingMidscreenData()));
  await until(() => state().bookingMidScreenData.bookingStatus === 'CHANGEPRICE');
  const network = jest.spyOn(NetInfo, 'fetch').mockResolvedValue({ isConnected: false } as NetInfoState);
  const alert = jest.spyOn(Alert, 'alert').mockClear();
  const before = sent.length;
  const opened = dispatch(startPurchase('applepay', true));
  expect([await untilSettled(opened), await untilSettled(dispatch(rebook(0)))]).toEqual([
    undefined,
    undefined,
  ]);
  expect(sent.length).toBe(before);
  expect(alert.mock.calls.map(([, text]) => text)).toContain(globalThis.iLn.PaymentResources.NotConnected);
  network.mockRestore();
  options.cases = '';
  void dispatch(rebook(0));
  await until(() => path() === '/confirmationnext');
  expect(callsOf('rebook')).toHaveLength(1);
});

test('an upgrade that takes effect while its fare is reloading is not charged without being shown', async () => {
  const { dispatch, state, open, options, person, isChecked, press, charged, complaints } =
    await atBookStep();
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  let upgraded = Promise.resolve();
  options.intercept = async ({ path: asked, body }, answer) => {
    if (asked.endsWith('UpSellService')) {
      // The upgrade request has not reached the service yet, so its effect is undone for now.
      await person.call(asked, { ...body, value: 0, brandOrder: 0 });
      await held;
      return (await person.call(asked, body)).data;
    }
    if (asked.endsWith('getpayment') && !body.xmlid && JSON.stringify(answer).includes('"SUCCESS"')) {
      release();
      await upgraded;
    }
    return undefined;
  };
  upgraded = dispatch(manageUpsellService(1, false, 1));
  await pause();
  for (const cid of [1, 0]) {
    await open('review', cid);
    await until(isChecked);
  }
  await press();
  expect([charged(), complaints]).toEqual([[toAmount(selectDue(state()))], []]);
});
