import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { until } from '../../../../../test/waiting';
import { airHistory } from '../../../config/airHistory';
import { selectContract } from '../../../listing/choice/selectContract';
import { initListing } from '../../../listing/search/initListing';
import { openCheckout, path, startTestsOnResults } from '../../checkout.fixture';
import { getBookingMidscreenData } from '../pollBookingStatus';
import { RecommendedPayment } from './RecommendedPayment';

startTestsOnResults();

/** Books a fare that sells out, and opens the page with the fares that can replace it. */
async function openReplacements() {
  const checkout = await openCheckout({ cases: 'soldOut' });
  const { ready, payWithCard, dispatch, state } = checkout;
  await ready();
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  await until(() => path() === '/air/recommendedlisting');
  await dispatch(initListing(airHistory.location.search, true, true));
  await until(() => Boolean(state().airListing.recommendedlisting.soldoutContract));
  const choose = async (index: number) => {
    const contract = state().airListing.contractList.contracts![index]!;
    await dispatch(selectContract({ contract, cntIndex: index, isRecommended: true } as never));
    await until(() => path() === '/air/recommendedpayment');
  };
  return { ...checkout, choose };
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
