import { pause, until } from '../../../../test/waiting';
import { pause as delay } from '../../../common/async/pause';
import type { OptionalService } from '../../store/payment/records';
import { billing, openCheckout, startTestsOnResults } from '../checkout.fixture';
import { updateBillingInfo } from '../paymentActions';
import { getAncillaryData } from './loadExtras';
import { getOptionalService } from './optionalServices';

startTestsOnResults();
afterEach(() => {
  globalThis.Ombrix = undefined;
});

test.each([
  [40, 'as priced for the latest address'],
  [30, 'as priced for the previous address if the latest request fails'],
])('after a change of address, add-ons cost $%d %s', async (price) => {
  const { open, isChecked, dispatch, state, options } = await openCheckout();
  await open('review');
  await until(isChecked);
  await pause(1000);
  options.intercept = ({ body }, answer) => {
    const { OptionalServices } = answer as { OptionalServices: OptionalService[] };
    const isLast = body.billingState === 'TX';
    if (isLast && price !== 40) return '<html>';
    const TotalAmount = isLast ? 40 : 30;
    return { OptionalServices: OptionalServices.map((one) => ({ ...one, TotalAmount })) };
  };
  let isFirst = true;
  globalThis.Ombrix = {
    assignToTest: async () => {
      const isSlow = isFirst;
      isFirst = false;
      if (isSlow) await delay(1500);
      return { variation: 'control' };
    },
  };
  for (const region of ['NJ', 'TX']) {
    dispatch(updateBillingInfo({ ...billing, state: region }));
    void dispatch(getAncillaryData());
    await pause(100);
  }
  await pause(3000);
  expect(getOptionalService(state().airPayment.optionalServices, 'Insurance')?.TotalAmount).toBe(price);
});

test('the request for add-ons contains prices in whole cents', async () => {
  const search = '/airsearchapi/deeplink/parsedeeplink?tripType=1&class=1&segments=LAXJFK20991115';
  const { ready, callsOf } = await openCheckout({ from: `${search}&ad=3` });
  await ready();
  const sums = callsOf('GetAdditionalServices').flatMap(({ body }) =>
    Object.values(body.flightRequest ?? {}),
  );
  expect(sums.filter((sum) => typeof sum === 'number' && /\.\d{3}/.test(String(sum)))).toEqual([]);
});
