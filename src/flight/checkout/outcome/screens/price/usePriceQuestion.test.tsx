import { act, render } from '@testing-library/react-native';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { pause, until } from '../../../../../../test/waiting';
import { openCheckout, startTestsOnResults } from '../../../checkout.fixture';
import { getBookingMidscreenData } from '../../pollBookingStatus';
import { rebook } from '../../rebook';
import { type PriceQuestionProps, usePriceQuestion } from './usePriceQuestion';

jest.mock('../../pictures/takePicture', () => ({ takePicture: () => new Promise(() => {}) }));
startTestsOnResults();

let question: ReturnType<typeof usePriceQuestion> | undefined;
function Question(props: PriceQuestionProps) {
  question = usePriceQuestion(props);
  return <View ref={question.view} />;
}

test('a new price accepted for one fare is not accepted for a fare opened right after it', async () => {
  const { ready, payWithCard, dispatch, state, store, open, callsOf } = await openCheckout({
    cases: 'priceUp',
  });
  await ready();
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  await until(() => state().bookingMidScreenData.bookingStatus === 'CHANGEPRICE');
  const page = render(
    <Provider store={store}>
      <Question rebook={(type) => dispatch(rebook(type))} />
    </Provider>,
  );
  await until(() => question!.isPriceKnown);
  act(() => question!.saveScreenAndRebook());
  page.unmount();
  await open('review', 1);
  await pause(5000);
  expect(callsOf('/rebook')).toHaveLength(0);
});
