import { nativeStore } from '../../app/nativeStore';
import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightDispatch, FlightState } from '../../store';
import { initialState as payment } from '../../store/payment';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { flightPrice } from '../../store/payment/priceDetails';
import type { BaggageSegment, OptionalService } from '../../store/payment/records';
import { updateOptionalServiceAction } from '../extras/optionalServices';
import { bagKeys } from './choiceKeys';
import { inProviderCurrency, selectLedger } from './ledger';
import { updateBaggagePrice, updateCarPrice, updateHotelPrice, updateSeatPrice } from './lines';
import { convert, toAmount, toCents } from './money';
import { manageRedeemption } from './points/pointsInPrice';
import { updatePriceDetails } from './serverPrice';

const service = (ServiceType: string, TotalAmount: number, TotalProvincialTaxes = 0) =>
  ({ ServiceType, TotalAmount, TotalProvincialTaxes, DisplayAmount: 1, Selected: true }) as OptionalService;
const seats = (Subtotal: number, EsaTotal = 0) => ({
  Subtotal,
  EsaTotal,
  Total: Subtotal + EsaTotal,
  TotalSeatSelected: 1,
  AnySeatSelectedSeg: true,
});
const fare = (totalPrice: number, off = 0) => ({
  ...flightPrice,
  totalPrice,
  discount: -off,
  totalPriceWithDisount: totalPrice - off,
  providerCurrency: 'EUR',
  conversionRatio: 0.9,
});

function checkout(cid: number) {
  const { store } = nativeStore();
  const dispatch = store.dispatch as FlightDispatch;
  const contract = { ...payment.payment, cid, locatorkey: 'K1' };
  dispatch({ type: T.UPDATE_PAYMENT, payload: { ...payment, payment: contract } });
  const sums = () => {
    const { flight, due, total } = selectLedger(store.getState());
    const { totalPrice } = store.getState().airPayment.priceDetails;
    return [flight, due, total, totalPrice].map(toAmount);
  };
  return { dispatch, sums, state: (): FlightState => store.getState() };
}
const car = (cid: number) =>
  saveInSessionStorage('selectedCar', {
    ConversationId: `K1-${cid}`,
    TotalCost: 250,
    AmountPayableAtBooking: 50,
  });

test('the total for three travellers in Canada adds up services, seats and bags', async () => {
  const { dispatch, sums, state } = checkout(1);
  dispatch(updateOptionalServiceAction([service('Insurance', 89.97, 11.7)]));
  await dispatch(updatePriceDetails(fare(724.75)));
  dispatch(updateSeatPrice(seats(3 * 15 + 24, 7)));
  dispatch({ type: T.UPDATE_BAGGAGE_DATA, payload: [{ AOSChargePerBag: 5 }] as BaggageSegment[] });
  const keys = bagKeys(state());
  await saveInSessionStorage(keys.selections, [{ TotalPrice: 30 }, { TotalPrice: 30 }, { TotalPrice: 15 }]);
  await saveInSessionStorage(keys.count, 3);
  await dispatch(updateBaggagePrice());
  expect(sums()).toEqual([992.42, 992.42, 992.42, 992.42]);
});

test('the totals include a discount, a car and a price increase during the booking', async () => {
  const { dispatch, sums, state } = checkout(2);
  dispatch(updateOptionalServiceAction([]));
  await dispatch(updatePriceDetails(fare(500, 50)));
  dispatch(updateSeatPrice(seats(20)));
  await car(2);
  await dispatch(updateCarPrice());
  expect(sums()).toEqual([470, 520, 720, 770]);
  expect(toAmount(inProviderCurrency(state(), selectLedger(state()).due))).toBe(468);

  dispatch({ type: T.UPDATE_CHANGE_PRICE_DATA, payload: { newPrice: 480.2 } });
  await dispatch(updatePriceDetails(fare(530.2, 50), () => true));
  expect(sums()).toEqual([500.2, 550.2, 750.2, 800.2]);
  expect(toAmount(Number(state().bookingMidScreenData.newPrice))).toBe(550.2);
  expect(toAmount(convert(selectLedger(state()).due, 1.35))).toBe(742.77);
});

test('the totals include points and a hotel, but not a hotel of another contract', async () => {
  const { dispatch, sums } = checkout(3);
  dispatch(
    updateOptionalServiceAction([service('FlexibleTicket', 30), service('SupportPackagePremium', 40)]),
  );
  await dispatch(updatePriceDetails(fare(500, 30)));
  const hotel = { locatorkey: 'K1', cid: 3, totalPriceHotel: 300, resortFees: 12 };
  await saveInSessionStorage('selectedHotel', hotel);
  await dispatch(updateHotelPrice());
  const RedeemPoints = [
    { ProductType: 'Air', Amount: 50 },
    { ProductType: 'AirAncillary_FlexibleTicket', Amount: 30 },
    { ProductType: 'AirAncillary_SupportPackagePremium', Amount: 26 },
  ];
  await dispatch(manageRedeemption({ action: 'ADD', RedeemPoints }, null));
  expect(sums()).toEqual([434, 734, 734, 764]);
  await saveInSessionStorage('selectedHotel', { ...hotel, cid: 4 });
  await dispatch(updateHotelPrice());
  expect(sums()).toEqual([434, 434, 434, 464]);
});

test('removing points from one product leaves those of the others exact to the cent', async () => {
  const { dispatch, state } = checkout(3);
  const ticket = { ProductType: 'AirAncillary_FlexibleTicket', Amount: 12.35 };
  const redeem = (...RedeemPoints: (typeof ticket)[]) =>
    dispatch(manageRedeemption({ action: 'ADD', RedeemPoints }, null));
  await redeem(ticket);
  await redeem(ticket, { ProductType: 'Air', Amount: 9.7 });
  await redeem(ticket);
  expect(selectLedger(state()).points).toBe(12.35);
});

test('amounts are rounded to the nearest cent, halves up', () => {
  expect([10.075, 1.005, 0.1 + 0.2, -0.001].map(toCents)).toEqual([1008, 101, 30, 0]);
});
