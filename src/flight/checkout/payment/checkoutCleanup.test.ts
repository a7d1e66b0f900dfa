import { until } from '../../../../test/waiting';
import { resetPayment } from '../../store/payment/resetPayment';
import { openCheckout } from '../checkout.fixture';
import { manageOptionalService } from '../extras/chooseExtra';
import { forgetAddOns } from './checkoutCleanup';

test("extras added to one fare are not in another fare's price, and return with their own fare", async () => {
  const { open, dispatch, state, isChecked } = await openCheckout();
  const chosen = () =>
    (state().airPayment.optionalServices ?? [])
      .filter(({ Selected }) => Selected)
      .map(({ ServiceType }) => ServiceType);
  const openFare = async (cid: number) => {
    await open('review', cid);
    await until(() => isChecked() && Boolean(state().airPayment.optionalServices));
  };
  await openFare(0);
  await dispatch(manageOptionalService('FlexibleTicket', true, 'review'));
  expect(chosen()).toEqual(['FlexibleTicket']);
  await openFare(1);
  expect(chosen()).toEqual([]);
  await openFare(0);
  expect(chosen()).toEqual(['FlexibleTicket']);

  // An extra that the traveller removes stays removed, even if they continue from the results.
  await dispatch(manageOptionalService('FlexibleTicket', false, 'review'));
  dispatch(forgetAddOns());
  dispatch(resetPayment());
  await openFare(1);
  await openFare(0);
  expect(chosen()).toEqual([]);
});
