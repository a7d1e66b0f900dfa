import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { until } from '../../../../../test/waiting';
import { airHistory } from '../../../config/airHistory';
import { selectContract } from '../../../listing/choice/selectContract';
import { initListing } from '../../../listing/search/initListing';
import { openCheckout, path, startTestsOnResults } from '../../checkout.fixture';
import { createRecommendedBooking } from '../../payment/bookWithMethod';
import { initPayment } from '../../payment/load/initPayment';
import { isVerified } from '../../steps';
import { getBookingMidscreenData } from '../pollBookingStatus';
import { RecommendedPayment } from './RecommendedPayment';

startTestsOnResults();

/** Books a fare that sells out, and opens the page with the fares that can replace it. */
async function openReplacements(cases = 'soldOut') {
  const checkout = await openCheckout({ cases });
  const { ready, payWithCard, dispatch, state } = checkout;
  const lostFare = () => state().airListing.recommendedlisting.soldoutContract?.ContractLocatorKey;
  const openPage = async () => {
    await until(() => path() === '/air/recommendedlisting');
    await dispatch(initListing(airHistory.location.search, true, true));
    await until(() => Boolean(lostFare()));
  };
  await ready();
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  await openPage();
  const choose = async (index: number) => {
    const contract = state().airListing.contractList.contracts![index]!;
    await dispatch(selectContract({ contract, cntIndex: index, isRecommended: true } as never));
    await until(() => path() === '/air/recommendedpayment');
    return contract;
  };
  return { ...checkout, lostFare, openPage, choose };
}

test('going back from a replacement that is still loading keeps the search of its results', async () => {
  const { store, options, choose } = await openReplacements();
  options.cases = 'silent@getpayment';
  await choose(1);
  render(
    <Provider store={store}>
      <RecommendedPayment />
    </Provider>,
  );
  fireEvent.press(screen.getAllByLabelText(globalThis.iLn.PaymentResources.BackToPreviousStep)[0]!);
  expect(airHistory.location.pathname).toBe('/air/recommendedlisting');
  expect(airHistory.location.search).toContain('d1=');
  screen.unmount();
});

test('if a replacement sells out, too, the page names that one and offers others', async () => {
  const { dispatch, state, lostFare, openPage, choose } = await openReplacements('soldOut,soldOut');
  const { ContractLocatorKey } = await choose(1);
  expect(lostFare()).not.toBe(ContractLocatorKey);
  await dispatch(initPayment(airHistory.location.search, 'recommendedpayment'));
  await until(() => isVerified(state().airPayment.payment.verificationStatus));
  await dispatch(createRecommendedBooking());
  await dispatch(getBookingMidscreenData());
  await openPage();
  expect(lostFare()).toBe(ContractLocatorKey);
});
