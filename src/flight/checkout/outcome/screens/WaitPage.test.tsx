import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pause, until } from '../../../../../test/waiting';
import { pause as delay } from '../../../../common/pause';
import { airRoutes } from '../../../../entry/routes';
import * as dialogs from '../../../../platform/alertDialog';
import { CustomRouter } from '../../../app/CustomRouter';
import { provideRoutes } from '../../../config/airRoutes';
import { beginOnResults, openCheckout } from '../../checkout.fixture';
import { openWait } from '../../payment/askForBooking';
import { rebook } from '../rebook';

jest.mock('../../../../platform/WebPage', () => ({ WebPage: () => null }));
provideRoutes(airRoutes);
beginOnResults();

/** The wait of one booking, from which that of another can be opened. */
async function openWaits(cases = '') {
  const checkout = await openCheckout({ cases });
  const { ready, payWithCard, dispatch, store, person, options } = checkout;
  await ready();
  await payWithCard();
  options.meanwhile = ({ path: asked, body }) => {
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
    openOther: () => act(() => dispatch(openWait(1, person.key.replace(/000$/, '001')))),
  };
}

test('who goes from the wait of one booking to that of another waits for that one', async () => {
  const { state, openOther } = await openWaits();
  expect(state().bookingMidScreenData.cid).toBe(0);
  openOther();
  await pause();
  expect(state().bookingMidScreenData.cid).toBe(1);
});

test.each([
  ['its card was declined', 'cardDeclined', 'SUCCESS', 'not paid yet'],
  ['it is made at the price that he has accepted', 'priceUp', 'CHANGEPRICE', 'is booked'],
])('and hears of the first one that %s', async (_end, cases, status, text) => {
  const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
  alert.mockClear();
  const { state, dispatch, openOther } = await openWaits(cases);
  await until(() => state().bookingMidScreenData.bookingStatus === status);
  if (status === 'CHANGEPRICE') void dispatch(rebook(0));
  openOther();
  await until(() => alert.mock.calls.length > 0);
  expect(alert.mock.lastCall).toContainEqual(expect.stringContaining(text));
});
