import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { Alert } from 'react-native';
import { until } from '../../../../test/waiting';
import { beginOnResults, inTime, openCheckout, path } from '../checkout.fixture';
import { manageOptionalService } from '../extras/chooseExtra';
import { getOptionalService } from '../extras/optionalServices';
import { selectDue } from '../price/ledger';
import { toAmount } from '../price/money';
import { managePromoGiftCode } from '../price/promo/tryPromoCode';
import { manageUpsellService } from '../review/upgrades/changeBrand';
import { NOT_CONNECTED, PRICE_MISSING, TOTAL_CHANGED } from './agreedTotal';
import { updatePriceForAdditionalServices } from './methodActions';
import { settlePrice } from './settlePrice';

beginOnResults();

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
    /** What came of a press: why nothing was booked, or nothing. */
    press: async () => {
      globalThis.BookResponseError = null;
      await inTime(payWithCard());
      return charged().length ? null : globalThis.BookResponseError;
    },
  };
}
type Checkout = Awaited<ReturnType<typeof atBookStep>>;

const code = (name: string) => (checkout: Checkout) =>
  checkout.dispatch(managePromoGiftCode(name, globalThis.iLn.PaymentResources));
const changes: Record<string, [(checkout: Checkout) => Promise<void>, before?: string]> = {
  'an upgrade': [({ dispatch }) => dispatch(manageUpsellService(1, false, 1))],
  'a code': [code('WELCOME20')],
  'taking a code off': [code('REMOVE'), 'WELCOME20'],
};

test.each(Object.keys(changes))(
  'when the answer to %s is lost, the sum that is charged is one that he has seen',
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
    // Two tries without a connection, one with it.
    expect(loads() - loaded).toBe(3);
  },
);

test('a fare whose price the service no longer tells is left for the results', async () => {
  const checkout = await atBookStep();
  const { options, press, charged } = checkout;
  options.cases = 'lostAnswer@payment/';
  await expect(code('WELCOME20')(checkout)).rejects.toThrow();
  options.cases = '';
  options.meanwhile = ({ path: asked }) => (asked.endsWith('getpayment') ? { Data: null } : undefined);
  const alert = jest.spyOn(Alert, 'alert');
  await press();
  expect([path(), charged()]).toEqual(['/air/listing', []]);
  expect(alert.mock.calls).toEqual([['', globalThis.iLn.PaymentResources.FareNotLoaded]]);
});

test('a service that keeps the brand of an unanswered upgrade has it shown before it is paid', async () => {
  const { dispatch, state, person, options, press, charged, complaints } = await atBookStep();
  let upgraded: { Data: { SelectedContractDTO: object; PriceDetail: object } };
  options.meanwhile = ({ path }, answer) => {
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
  // As soon as there is a connection again, and he may be looking at something else.
  await inTime(dispatch(settlePrice()));
  expect(state().airPayment.upsellDetails.isFareUpgraded).toBe(true);
  expect(await press()).toBe(TOTAL_CHANGED);
  await press();
  expect([charged(), complaints]).toEqual([[toAmount(selectDue(state()))], []]);
});

test('the price of an add-on that the service did not tell is asked for again', async () => {
  const { dispatch, state, options, press, charged, complaints } = await atBookStep();
  await dispatch(manageOptionalService('Insurance', true, 'book'));
  options.cases = 'lostAnswer@GetAdditionalServices';
  await dispatch(updatePriceForAdditionalServices('QC', 'CA'));
  options.cases = '';
  expect(await press()).toBe(TOTAL_CHANGED);
  await press();
  expect([charged(), complaints]).toEqual([[toAmount(selectDue(state()))], []]);
});

test('without a connection nothing is sent, and the first press after that books', async () => {
  const { press, sent, charged } = await atBookStep();
  const network = jest.spyOn(NetInfo, 'fetch').mockResolvedValue({ isConnected: false } as NetInfoState);
  const before = sent.length;
  expect([await press(), sent.length]).toEqual([NOT_CONNECTED, before]);
  network.mockRestore();
  await press();
  expect(charged()).toHaveLength(1);
});
