import { pause, until } from '../../../../test/waiting';
import { openCheckout, startTestsOnResults } from '../checkout.fixture';
import { manageOptionalService } from '../extras/chooseExtra';
import { getOptionalService } from '../extras/optionalServices';
import { getBookingMidscreenData } from './pollBookingStatus';

startTestsOnResults();

test('a sold-out upgrade does not remove protection from a fare opened meanwhile', async () => {
  const { ready, payWithCard, dispatch, state, open, options, callsOf } = await openCheckout();
  const protection = () => getOptionalService(state().airPayment.optionalServices, 'Insurance');
  await ready();
  await payWithCard();
  const { contractDetail } = state().airPayment.upsellDetails;
  const PriceDetails = { ...state().airPayment.priceDetails.flightPrice, flightCost: 900 };
  const lost = { ContractDetail: contractDetail, PriceDetails };
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  options.intercept = ({ path: asked }) => {
    if (asked.endsWith('GetAdditionalServices')) return held;
    return asked.endsWith('getbookingstatus')
      ? { Message: 'UPSELLSOLDOUT', Data: lost, Errors: ['900', '1000'] }
      : undefined;
  };
  const before = callsOf('GetAdditionalServices').length;
  await dispatch(getBookingMidscreenData());
  await until(() => callsOf('GetAdditionalServices').length > before);

  options.intercept = undefined;
  await open('review', 1);
  await until(() => state().airPayment.payment.cid === 1 && Boolean(protection()));
  await pause();
  await dispatch(manageOptionalService('Insurance', true, 'review'));
  release();
  await pause(1000);
  expect(protection()?.Selected).toBe(true);
});
