import { replaceServices } from '../../../../test/services';
import { paymentActionTypes as T } from './paymentActionTypes';
import { flightPrice, initialState, priceDetailsReducer } from './priceDetails';

const run = (...actions: [type: string, payload: unknown][]) =>
  actions.reduce((state, [type, payload]) => priceDetailsReducer(state, { type, payload }), initialState);

const fare = { ...flightPrice, totalPrice: 500, totalPriceWithDisount: 450 };
const seats = { totalPrice: 20, esaFee: 0, seatPrice: 20, isSeatSelected: true };

test('hotel and car are added only to the total without discounts, in any order', () => {
  const lines: [string, unknown][] = [
    [T.UPDATE_SERVERPRICE, fare],
    [T.UPDATE_HOTELPRICE, { totalPriceHotel: 300, resortFee: 12 }],
    [T.UPDATE_CARPRICE, { totalPriceCar: 250, amountPayableAtBooking: 50 }],
    [T.UPDATE_SEATPRICE, seats],
  ];
  const totals = { totalPrice: 1070, totalPriceWithDisount: 470 };
  expect(run(...lines)).toMatchObject({ ...totals, carPrice: { amountPayableAtBooking: 50 } });
  expect(run(...lines.reverse())).toMatchObject(totals);
});

test('bags, services, connection protection and points count in both totals', () => {
  expect(
    run(
      [T.UPDATE_SERVERPRICE, fare],
      [T.UPDATE_BAGGAGEPRICE, { price: 60, baggageFee: 5 }],
      [T.UPDATE_ADDITIONALPRICE, 30],
      [T.UPDATE_PELLMORAPRICE, 7],
      [T.UPDATE_IRPRICE, { priceDiffrence: 20, redeemAmount: { Air: 20 } }],
    ),
  ).toMatchObject({ totalPrice: 582, totalPriceWithDisount: 532, irPrice: { totalIR: -20 } });
});

test('removing points restores both totals', () => {
  const redeem = (priceDiffrence: number): [string, unknown] => [
    T.UPDATE_IRPRICE,
    { priceDiffrence, redeemAmount: null },
  ];
  expect(run([T.UPDATE_SERVERPRICE, fare], redeem(20), redeem(-20))).toMatchObject({
    totalPrice: 500,
    totalPriceWithDisount: 450,
    irPrice: { totalIR: 0 },
  });
});

test('totals are not rounded', () => {
  const { totalPrice } = run(
    [T.UPDATE_SERVERPRICE, { ...fare, totalPrice: 0.123456789012 }],
    [T.UPDATE_ADDITIONALPRICE, 1],
  );
  expect(totalPrice).toBe(1.123456789012);
});

test.each([
  [0, 0, 1],
  [0, 25, 0],
  [10, 0, 0],
])('a total of %p with a gift card of %p is reported %p times', (total, giftCardAmount, times) => {
  const logEvent = jest.fn(() => {
    throw new Error('no analytics');
  });
  replaceServices({ logEvent });
  const record = { totalPriceWithDisount: total, giftCardAmount };

  expect(run([T.UPDATE_PRICEDATA, record]).priceDetails).toBe(record);
  expect(logEvent).toHaveBeenCalledTimes(times);
});
