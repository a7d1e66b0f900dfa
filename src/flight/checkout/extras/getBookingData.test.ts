import axios from 'axios';
import { nativeStore } from '../../app/nativeStore';
import { airHistory } from '../../config/airHistory';
import type { FlightDispatch } from '../../store';
import { getBookingData } from './getBookingData';

test('a booking that the service does not know leads to the confirmation page', async () => {
  const asked: unknown[] = [];
  let data: object | null = { IsNewCardPayment: true, BookedOn: '2099-05-01', BookingNumber: '77' };
  axios.defaults.adapter = async (config) => {
    asked.push(config.headers.bookingGuid);
    return { data, status: 200, statusText: '', headers: {}, config };
  };
  const { store } = nativeStore();
  const dispatch = store.dispatch as FlightDispatch;
  airHistory.push('/air/bookingnext');
  expect(await dispatch(getBookingData())).toBe(false);

  airHistory.push('/air/bookingnext?guid=A-1');
  expect(await dispatch(getBookingData())).toEqual({
    status: true,
    loadSeatmapSDK: false,
    loadBaggageSDK: false,
  });
  expect(store.getState().bookingNext).toMatchObject({
    guid: 'A-1',
    bookingNumber: '77',
    bookingNextData: { isNewCardBooking: true },
  });

  data = null;
  expect(await dispatch(getBookingData())).toBe(false);
  expect(airHistory.location).toMatchObject({ pathname: '/confirmationnext' });
  expect(asked).toEqual(['A-1', 'A-1']);
});
