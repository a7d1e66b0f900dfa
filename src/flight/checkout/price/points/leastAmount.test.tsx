import { render, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { nativeStore } from '../../../app/nativeStore';
import { listingActionTypes as L } from '../../../store/listing/listingActionTypes';
import { LOGIN_USER } from '../../../store/session';
import { LoyaltyRedemptionBanner } from './PaymentPointsOffer';
import { usePointsOffer } from './usePointsOffer';

const settings = () => globalThis.torvikSetting.ContentSettings;
const shipped = settings().MinimumAmountForRedeem;

afterEach(() => {
  settings().MinimumAmountForRedeem = shipped;
  globalThis.Ombrix = undefined;
});

test.each([
  [4, 5, false, false],
  [5, 5, true, false],
  [6, 5, true, true],
  [6, 20, false, false],
])(
  'points worth %s with a minimum of %s are offered: %s, with a reminder: %s',
  async (amount, least, isOffered, isReminded) => {
    settings().MinimumAmountForRedeem = least;
    globalThis.Ombrix = { assignToTest: async () => ({ variation: 'variation' }) };
    const { store } = nativeStore();
    store.dispatch({ type: LOGIN_USER, userLogin: { Email: 'sam@mail.example' } });
    store.dispatch({ type: L.UPDATE_MAX_ALLOWED_AMOUNT, payload: amount });
    const irPopUpInfo = { type: 'IRInfoPopUpMiniInfoNonSignIn' };
    store.dispatch({ type: L.IR_SHOW_LOYALTY_POPUP, payload: { irPopUpInfo } });
    const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

    const { result } = renderHook(() => usePointsOffer(), { wrapper });
    expect(result.current.isOffered).toBe(isOffered);
    render(<LoyaltyRedemptionBanner />, { wrapper });
    const decision = () => store.getState().airPayment.payment.showIrBannerBook;
    await waitFor(() => expect(decision()).toBe(isReminded));
  },
);
