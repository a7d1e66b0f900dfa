import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pause, until } from '../../../test/waiting';
import { openCheckout, startTestsOnResults } from '../checkout/checkout.fixture';
import { manageBaggageService, withChoice } from '../checkout/extras/baggageChoice';
import { CHECKED } from '../checkout/extras/bagRules';
import { manageOptionalService } from '../checkout/extras/chooseExtra';
import { selectDue } from '../checkout/price/ledger';
import { FormerExtras } from '../checkout/travellers/FormerExtras';
import { selectBaggage, selectOptionalServices } from '../store/payment/paymentSelectors';
import { LOGIN_USER, LOGOUT_USER } from '../store/session';

startTestsOnResults();

const signIn = (PersonId: number) => ({
  type: LOGIN_USER,
  userLogin: { PersonId, Email: `${PersonId}@mail.example` },
});

test.each([
  ['the same member', 7, true],
  ['another member', 8, false],
])(
  'signing out drops a bag and protection, and only their owner is notified (next sign-in: %s)',
  async (_who, next, isTold) => {
    const { store, dispatch, state, open, isChecked } = await openCheckout();
    dispatch(signIn(7));
    await open('review');
    await until(() => isChecked() && Boolean(selectBaggage(state()).baggageData?.length));
    await until(() => Boolean(selectOptionalServices(state())?.length));
    await pause();
    const fare = selectDue(state());
    const bag = { value: '0', segment: 0, passenger: 0, type: CHECKED, isForAll: false };
    await dispatch(manageBaggageService(withChoice(selectBaggage(state()).baggageData!, bag)));
    await dispatch(manageOptionalService('Insurance', true, 'review'));
    expect(selectDue(state())).toBeGreaterThan(fare);

    dispatch({ type: LOGOUT_USER });
    await until(() => selectDue(state()) === fare);
    act(() => void dispatch(signIn(next)));
    render(
      <Provider store={store}>
        <FormerExtras />
      </Provider>,
    );
    await pause();
    expect(Boolean(screen.queryByText(/No longer included in the price: Bags, Travel protection/))).toBe(
      isTold,
    );

    await open('review', 1);
    await open('review', 0);
    await until(isChecked);
    await pause();
    expect(selectDue(state())).toBe(fare);
  },
);
