import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pause, until } from '../../../../../test/waiting';
import { pause as delay } from '../../../../common/async/pause';
import { airRoutes } from '../../../../entry/routes';
import * as dialogs from '../../../../platform/alertDialog';
import { CustomRouter } from '../../../app/CustomRouter';
import { provideRoutes } from '../../../config/airRoutes';
import { openCheckout, startTestsOnResults } from '../../checkout.fixture';
import { openWaitPage } from '../../payment/findRunningBooking';
import { rebook } from '../rebook';

jest.mock('../../../../platform/WebPage', () => ({ WebPage: () => null }));
provideRoutes(airRoutes);
startTestsOnResults();

/** Opens the wait page of one booking. `openOther` then opens that of another. */
async function openWaits(cases = '') {
  const checkout = await openCheckout({ cases });
  const { ready, payWithCard, dispatch, store, person, options } = checkout;
  await ready();
  await payWithCard();
  options.intercept = ({ path: asked, body }) => {
    if (asked.endsWith('/rebook')) return delay(500);
    return asked.endsWith('getbookingstatus') && body.XmlID === 1 ? { Message: 'INPROGRESS' } : undefined;
  };
  render(
    <Provider store={store}>
      <CustomRouter />
    </Provider>,
  );
  await pause();
  return {
    ...checkout,
    openOther: () => act(() => dispatch(openWaitPage(1, person.key.replace(/000$/, '001')))),
  };
}

test('opening the address of another booking restarts the wait page for that booking', async () => {
  const { state, openOther } = await openWaits();
  expect(state().bookingMidScreenData.cid).toBe(0);
  openOther();
  await pause();
  expect(state().bookingMidScreenData.cid).toBe(1);
});

test.each([
  ['its card was declined', 'cardDeclined', 'SUCCESS', 'not paid yet'],
  ['it was booked at the accepted price', 'priceUp', 'CHANGEPRICE', 'is booked'],
])(
  "opening another booking's wait page still reports of the first booking that %s",
  async (_end, cases, status, text) => {
    const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
    alert.mockClear();
    const { state, dispatch, openOther } = await openWaits(cases);
    await until(() => state().bookingMidScreenData.bookingStatus === status);
    if (status === 'CHANGEPRICE') void dispatch(rebook(0));
    openOther();
    await until(() => alert.mock.calls.length > 0);
    expect(alert.mock.lastCall).toContainEqual(expect.stringContaining(text));
  },
);
