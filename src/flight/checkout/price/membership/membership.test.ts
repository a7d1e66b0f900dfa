import { stopClock, until } from '../../../../../test/waiting';
import { LOGIN_USER } from '../../../store/session';
import { openCheckout } from '../../checkout.fixture';
import { selectLedger } from '../ledger';
import { offerPoints } from '../points/pointsOffered';
import { readPoints } from '../purchases';
import {
  removeDunvellMembership,
  subscribeDunvellMembership,
  validateDunvellMembership,
} from './dunvellMembership';
import { editZTRPlusPointsConsumed, initializeZTRPlusFlow, subscribeZtrPlus } from './ztrPlusFlow';
import { getBannerPriceData, getZTRPlusAncillaryPrice } from './ztrPlusOffer';

const { torvikSetting, Ombrix, pguid } = globalThis;
// With a stopped clock, requests that a page starts after rendering, such as for hotels, end with their test.
beforeEach(stopClock);
afterEach(() => Object.assign(globalThis, { torvikSetting, Ombrix, pguid }));

test("the saver membership follows the service's response, and each caller is notified once", async () => {
  const { dispatch, state, open, options, callsOf, person, isChecked } = await openCheckout();
  await open('review');
  await until(isChecked);
  const flags = () => {
    const { isDunvellMembershipApplied, dunvellMembershipPurchasedInfo } = state().airPayment.payment;
    return [isDunvellMembershipApplied, dunvellMembershipPurchasedInfo];
  };
  const done = jest.fn();
  const required = { isDunvellMembershipPurchased: true, dunvellMembershipRequired: true };
  await dispatch(subscribeDunvellMembership({ email: 'sam@mail.example', XmlId: 'old' }, done));
  expect(flags()).toEqual([false, required]);
  expect(callsOf('AddMembership')[0]!.body).toEqual({
    email: 'sam@mail.example',
    XmlId: '0',
    LocatorKey: person.key,
  });
  // An existing member counts as one, whatever else the response contains.
  await dispatch(subscribeDunvellMembership({ email: 'member@mail.example' }, done));
  expect(flags()).toEqual([true, required]);
  await dispatch(validateDunvellMembership({ email: 'sam@mail.example' }, done));
  expect(flags()[0]).toBe(false);
  expect(done.mock.calls.map(([answer]) => answer.status)).toEqual([200, 200, 200]);

  options.cases = 'status500@Membership';
  await dispatch(validateDunvellMembership({}, done));
  await dispatch(validateDunvellMembership(null, done));
  expect(done.mock.calls.slice(3)).toEqual([[false], [false]]);
  expect(await dispatch(removeDunvellMembership())).toBe(false);
  expect(flags()[1]).toEqual(required);
  options.cases = '';
  expect(await dispatch(removeDunvellMembership())).toBe(true);
  expect(flags()[1]).toEqual({ isDunvellMembershipPurchased: false, dunvellMembershipRequired: false });
});

async function member(EnableZtrPluse: boolean, variation: string) {
  const SubscriptionSettings = { ...torvikSetting.SubscriptionSettings, EnableZtrPluse };
  globalThis.torvikSetting = { ...torvikSetting, SubscriptionSettings };
  globalThis.Ombrix = { assignToTest: async () => ({ variation }) };
  const checkout = await openCheckout();
  await checkout.open('review');
  const Pguid = `person ${EnableZtrPluse} ${variation}`;
  globalThis.pguid = Pguid;
  checkout.dispatch({ type: LOGIN_USER, userLogin: { Pguid, email: 'sam@mail.example' } });
  await checkout.dispatch(initializeZTRPlusFlow(true));
  return checkout;
}

test.each([
  [false, 'true', 0, false],
  [true, 'false', 1, false],
  [true, 'true', 1, true],
])(
  'the paid membership is offered only if switch (%s) and experiment ("%s") are on',
  async (isOn, variation, calls, isOffered) => {
    const { state, callsOf, dispatch } = await member(isOn, variation);
    expect(callsOf('GetEligibiltyInfo')).toHaveLength(calls);
    expect(state().ztrPlusData?.eligibility === true).toBe(isOffered);
    expect(state().userActivity.isZTRPlusPurchased).toBe(false);
    if (!isOffered) return;

    await dispatch(subscribeZtrPlus(true, 'Listing', 20));
    expect(state().userActivity.isZTRPlusSubscribed).toBe(true);
    expect(state().airPayment.priceDetails.irPrice.redeemAmount?.Air).toBe(20);
    const accept = jest.fn();
    const message = () => state().airPayment.promoData.ztrPlusErrorMessage;
    await dispatch(editZTRPlusPointsConsumed(1600, 1500, 100, accept));
    expect(message()).toBe('You have 1,500 pts available to redeem for this booking.');
    await dispatch(editZTRPlusPointsConsumed(50, 1500, 100, accept));
    expect(message()).toBe('Minimum points to redeem should be greater than 100');
    expect(accept).not.toHaveBeenCalled();
    await dispatch(editZTRPlusPointsConsumed(500, 1500, 100, accept));
    expect(message()).toBeNull();
    expect(state().airPayment.priceDetails.irPrice.redeemAmount?.Air).toBe(5);
    // The redeemed points still count after the ordinary points offer was loaded.
    await dispatch(offerPoints());
    expect([selectLedger(state()).points, readPoints(state()).price]).toEqual([5, 5]);
  },
);

test('the membership offer shows the right lowest fare and benefit prices', () => {
  const banner = (a: number, b: number) => getBannerPriceData('Listing', a, b, 1000, 999, 100);
  expect(banner(-1, 250)).toEqual({ lowestFare: 250, bannerStartingFare: 240 });
  expect(banner(300, 250).lowestFare).toBe(250);
  expect(banner(-1, -1)).toEqual({ lowestFare: 0, bannerStartingFare: 0 });
  expect(getBannerPriceData('Home', 300, 250, 1000, 999, 100).lowestFare).toBe(999);

  const BenefitsDefaultValues = '[{"serviceName": "Automated checkin", "price": 12}]';
  globalThis.torvikSetting = { ...torvikSetting, SubscriptionSettings: { BenefitsDefaultValues } };
  const benefit = { name: 'AUTOMATED CHECKIN', additionalServiceType: '300' };
  const sold = { ServiceTypeCode: 300, DisplayAmount: 15 } as never;
  expect([[], [sold]].map((list) => getZTRPlusAncillaryPrice(benefit, list))).toEqual([12, 15]);
});
