import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { until } from '../../../../../test/waiting';
import { setSignedInPerson } from '../../../../common/person';
import { parameterizedString } from '../../../../common/text/placeholders';
import { nativeStore } from '../../../app/nativeStore';
import { airHistory } from '../../../config/airHistory';
import type { FlightDispatch } from '../../../store';
import { listingActionTypes as L } from '../../../store/listing/listingActionTypes';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { openCheckout, path, startTestsOnResults } from '../../checkout.fixture';
import { LostExtras } from '../../extras/LostExtras';
import { initPayment } from '../../payment/load/initPayment';
import { priceState } from '../../price/priceState';
import { REMOVE } from '../../price/promo/promoCodeRules';
import { managePromoGiftCode } from '../../price/promo/tryPromoCode';
import { getBookingMidscreenData } from '../pollBookingStatus';
import { manageInusrance } from '../protectionOffer';
import { useCanReuseCard } from './useCanReuseCard';

startTestsOnResults();
afterEach(() => setSignedInPerson(null));

const CardKept = () => <Text>{useCanReuseCard() ? 'card kept' : 'no card'}</Text>;

test.each([
  [
    'its promo code is applied to the next fare',
    'WELCOME20',
    true,
    ['WELCOME20'],
    ['TravelProtection', 'CarPriceDetails'],
  ],
  [
    'a message says that its gift card is lost',
    'GC1234',
    true,
    [],
    ['TravelProtection', 'CarPriceDetails', 'GiftCard'],
  ],
  ['another member gets neither its promo code nor a message', 'WELCOME20', false, [], []],
] as const)(
  'after a fare sold out and the app restarted, %s',
  async (_what, code, isSamePerson, tried, lost) => {
    setSignedInPerson({ Email: 'sam@mail.example' });
    const { ready, dispatch, state, payWithCard, callsOf, query } = await openCheckout({ cases: 'soldOut' });
    const { PaymentResources } = globalThis.iLn;
    await ready();
    await dispatch(managePromoGiftCode(code, PaymentResources, '', false, 'sam@mail.example'));
    dispatch({ type: T.UPDATE_CARPRICE, payload: { totalPriceCar: 250, amountPayableAtBooking: 50 } });
    const { contractDetail: soldoutContract } = state().airPayment.upsellDetails;
    await payWithCard();
    await dispatch(getBookingMidscreenData());
    await until(() => state().bookingMidScreenData.showInsuranceOnMidScreen);
    dispatch(manageInusrance(true));
    await until(() => path() === '/air/recommendedlisting');
    if (!isSamePerson) setSignedInPerson({ Email: 'ada@mail.example' });
    const before = callsOf('applypromocodeorgiftcard').length;

    const { store } = nativeStore();
    const page = render(<CardKept />, {
      wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
    });
    act(() => void store.dispatch({ type: L.UPDATE_RECOMMENDEDLISTING, payload: { soldoutContract } }));
    if (isSamePerson) await screen.findByText('card kept');

    const other = query.replace(/000&cid=0/, '001&cid=1');
    airHistory.push({ pathname: '/air/recommendedpayment', search: other });
    await act(() => (store.dispatch as FlightDispatch)(initPayment(other, 'recommendedpayment')));
    await until(() => store.getState().airPayment.payment.verificationStatus === 'SUCCESS');
    page.rerender(<LostExtras isPriceKnown />);
    const names = lost.map((name) => PaymentResources[name]).join(', ');
    const notice = parameterizedString(PaymentResources.NoLongerIncluded, names);
    if (names) await screen.findByText(notice);
    await act(async () => void (await priceState(store.getState).repricing));
    expect(Boolean(screen.queryByText(/./))).toBe(Boolean(names));
    const codes = callsOf('applypromocodeorgiftcard').slice(before);
    // `REMOVE` is sent when the sold-out fare drops the code of a traveller who has signed out.
    expect(codes.map(({ body }) => body.Code).filter((sent) => sent !== REMOVE)).toEqual(tried);
  },
);
