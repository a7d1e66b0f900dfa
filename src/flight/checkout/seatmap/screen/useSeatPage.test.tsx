import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { connectServices } from '../../../../../test/standIn';
import { stopClock } from '../../../../../test/waiting';
import { nativeStore } from '../../../app/nativeStore';
import type { FlightDispatch } from '../../../store';
import { initialState } from '../../../store/payment';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import type { SeatRow } from '../../../store/payment/seatRecords';
import { updateSeatMap } from '../loadSeatMaps';
import type { SeatModalInfo } from '../seatAssignment';
import { passengers, row, segment } from '../seats.fixture';
import { useSeatPage } from './useSeatPage';

// With fake timers, delayed work of the page cannot outlive its test.
beforeEach(stopClock);

/** Opens the seat step for one traveller, on two flights with three seats each. */
async function openStep() {
  const { store } = nativeStore();
  const dispatch = store.dispatch as FlightDispatch;
  const flights = [0, 1].map((id) => segment(id, [row(12, 'ABC')], passengers('ADULT')));
  connectServices({ intercept: () => ({ IsSeatMapAvailable: true, SeatMapSegment: flights }) });
  const payment = { ...initialState.payment, cid: 1, locatorkey: 'K1' };
  dispatch({ type: T.UPDATE_PAYMENT, payload: { ...initialState, payment } });
  await dispatch(updateSeatMap(0, true));
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(useSeatPage, { wrapper });
  const seats = () => store.getState().airPayment.seatMapData;
  const firstRow = () => seats().seatMapSegment!.SeatMap!.SeatRows[0]!;
  const press = (pressed: SeatRow) => {
    act(() => result.current.onSeatClick(pressed.Seats[0]!, pressed, 0, false, false, false));
    return result.current.modalInfo;
  };
  return { dispatch, result, seats, firstRow, press };
}

test('a seat tapped on the map of the previous flight is not chosen for the next flight', async () => {
  const { dispatch, result, firstRow, press } = await openStep();
  const before = firstRow();
  expect(press(before)).toMatchObject({ seatNumber: '12A' });
  act(() => result.current.closeModal());
  await act(() => dispatch(updateSeatMap(1, false)));
  expect(press(before)).toBeNull();
  expect(press(firstRow())).toMatchObject({ seatNumber: '12A' });
});

test('the seat map of the next flight opens with its price details closed', async () => {
  const { result, seats, firstRow, press } = await openStep();
  const info = press(firstRow()) as SeatModalInfo;
  act(() => result.current.toggleDetails());
  await act(async () => result.current.assignSeatToPassenger(seats().passengers![0]!, info));
  await waitFor(() => expect(seats().currSegment).toBe(1));
  expect(result.current.expandDetails).toBe(false);
});
