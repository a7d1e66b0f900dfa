import { Alert } from 'react-native';
import { guidOf, openTrip } from '../../../../test/openTrip';
import { chooseSeats, freshCart, putSeatsInCart } from '../../../../test/tripCart';
import { settled } from '../../../../test/waiting';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { nameOf } from '../purchase/paymentDoubts';
import { paymentInDoubt } from '../purchase/purchaseActions';
import { callSeatMap } from './seatMapCalls';

beforeEach(freshCart);

test.each([
  ['a message names the seat', false, 1],
  ['there is no message if the seat may have been paid for', true, 0],
])('a seat that is no longer free leaves the cart: %s', async (_, isInDoubt, calls) => {
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  const { options } = await openTrip(1, {});
  const [seat] = chooseSeats();
  putSeatsInCart([seat!]);
  const goods = [nameOf.seat(seat!.SegmentID, seat!.PaxId)];
  if (isInDoubt) dispatchTrips(paymentInDoubt({ guid: guidOf(1), goods, since: Date.now() }));

  options.intercept = (_request, answer) => {
    const { SeatMapSegment } = answer as SeatMapResponse;
    for (const { SeatMap } of SeatMapSegment ?? [])
      for (const { RowIndex, Seats } of SeatMap?.SeatRows ?? [])
        for (const one of Seats ?? [])
          if (`${RowIndex}${one.ColumnName}` === `${seat!.RowNumber}${seat!.ColumnNumber}`)
            Object.assign(one, { IsSeatAvailableToBook: false, CssClass: 'unavailable' });
    return answer;
  };
  callSeatMap(guidOf(1));
  await settled();
  expect(tripsState().SeatMapReducer?.seatsAddedIntoCart).toEqual([]);
  expect(alert).toHaveBeenCalledTimes(calls);
  if (calls) expect(alert.mock.lastCall?.[1]).toContain(`${seat!.RowNumber}${seat!.ColumnNumber}`);
});

test('an error sent with status 200 does not remove seats from the cart', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  const { options } = await openTrip(1, {});
  const seats = chooseSeats();
  putSeatsInCart(seats);
  options.intercept = () => ({ Message: 'Down' });
  callSeatMap(guidOf(1));
  await settled();
  expect(alert).not.toHaveBeenCalled();
  expect(tripsState().SeatMapReducer).toMatchObject({ seatMapError: 'Down', seatsAddedIntoCart: seats });
});
