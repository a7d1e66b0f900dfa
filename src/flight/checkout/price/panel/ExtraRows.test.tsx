import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pause, stopClock, until } from '../../../../../test/waiting';
import { saveInSessionStorage } from '../../../config/airStorage';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { currentConversationId } from '../../car/chosenCar';
import { openCheckout } from '../../checkout.fixture';
import { contractKey } from '../../contractNames';
import { manageOptionalService } from '../../extras/chooseExtra';
import { selectLedger } from '../ledger';
import { updateCarPrice } from '../lines';
import { readPurchases } from '../purchases';
import { PriceDetails } from './PriceDetails';
import { PriceDetailsWithoutPromo } from './PriceDetailsWithoutPromo';

const { torvikSetting, Ombrix } = globalThis;
beforeEach(stopClock);
afterEach(() => Object.assign(globalThis, { torvikSetting, Ombrix }));

/** Sets whether bags are sold. The empty `NativeSettings` always switch off seats. */
const switchOff = (EnableBaggage: boolean) => () => {
  const ApplicationSettings = { ...torvikSetting.ApplicationSettings, EnableBaggage };
  globalThis.torvikSetting = { ...torvikSetting, ApplicationSettings, NativeSettings: {} };
};
const sellElsewhere = () => {
  globalThis.Ombrix = {
    assignToTest: async (name, standard) => ({ variation: name.startsWith('load_') ? 'true' : standard }),
  };
};

test.each([
  ['the agency has stopped selling', switchOff(false), {}],
  ['another component has started selling', sellElsewhere, {}],
  ['an experiment has hidden', switchOff(true), { OmbrixTestList: {} }],
])(
  'bags and seats that %s since they were chosen stay in the price and can be removed',
  async (_, change, payment) => {
    const { ready, open, isChecked, state, store, dispatch } = await openCheckout({
      intercept: ({ path }, answer) => {
        if (path.endsWith('getpayment')) Object.assign((answer as { Data: object }).Data, payment);
        return undefined;
      },
    });
    await ready();
    const contract = contractKey(selectPayment(state()));
    const bag = { SegmentID: 0, PaxOrderId: 0, BaggageType: 1, Id: 0, TotalPrice: 30 };
    await saveInSessionStorage(`selected_baggage_${contract}`, [bag]);
    await saveInSessionStorage(`selected_seats_${contract}`, [[{ PaxId: 0, BasePrice: 30, Tax: 6 }]]);
    await saveInSessionStorage(`seatmap_info_${contract}`, [{ EsaTotal: 5 }]);
    change();
    await open('review', 1);
    await until(isChecked);
    await open('book');
    await until(isChecked);
    await pause();
    const costs = () => [selectLedger(state()).bags, selectLedger(state()).seats];
    expect(costs()).toEqual([30, 41]);

    render(
      <Provider store={store}>
        <PriceDetails step="book" />
      </Provider>,
    );
    dispatch({ type: T.UPDATE_VERIFICATION_STATUS, payload: 'INPROGRESS' });
    await pause();
    expect(screen.queryAllByLabelText(/^Remove: /)).toHaveLength(0);
    dispatch({ type: T.UPDATE_VERIFICATION_STATUS, payload: 'SUCCESS' });
    fireEvent.press(await screen.findByLabelText('Remove: Bags'));
    fireEvent.press(screen.getByLabelText('Remove: Seats'));
    await pause();
    expect(costs()).toEqual([0, 0]);
    expect(await readPurchases(state())).toMatchObject({ bookBaggageSelections: [], preBookingSeats: null });
  },
);

test('connection protection and a rental car each have a row above the subtotal', async () => {
  const { ready, dispatch, state, store } = await openCheckout({ XmlId: 6 });
  await ready();
  await dispatch(manageOptionalService('PellmoraService', true, 'book'));
  const car = { ConversationId: currentConversationId(state()), TotalCost: 90 };
  await saveInSessionStorage('selectedCar', car);
  await dispatch(updateCarPrice());
  render(
    <Provider store={store}>
      <PriceDetailsWithoutPromo step="review" />
    </Provider>,
  );
  expect(screen.getByTestId('price-details')).toHaveTextContent(/Pellmora.*Rental car\$90\.00Subtotal/);
});
