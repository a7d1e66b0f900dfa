import { startTrips } from '../../../../test/startTrips';
import { getTerminalInfoForFlightAndBound } from '../../domain/booking/terminalInfo';
import { setTerminalDetails } from './terminalCalls';
import { TerminalReducer } from './terminalReducer';

const flight = (DepartureTerminal: string, ArrivalTerminal: string) => ({
  AdvancedFlightInfoDetails: [{ DepartureTerminal, ArrivalTerminal }],
});
const response = [flight('1', '2'), flight('3', '4')];

test.each([
  ['those of the first and the last flight of the active direction', 2, true, '1', '4', 2],
  ['none for the other direction', 2, false, undefined, undefined, 2],
  ['those of the next flight of a multi-city trip', 4, true, '1', '2', undefined],
])('the active flight has the right terminals: %s', (_, flightTripType, isActiveTrip, from, to, count) => {
  const { store } = startTrips({ TerminalReducer }, [], () => [200]);
  setTerminalDetails(flightTripType, { boundType: 'INBOUND', isActiveTrip }, { response });
  const state = store.getState().TerminalReducer!;
  expect(state.activeFlightDepartureTerminalInfo?.terminal).toBe(from);
  expect(state.activeFlightArrivalTerminalInfo?.terminal).toBe(to);
  expect([state.inboundFlightTerminalDetails?.length, state.outboundFlightTerminalDetails]).toEqual([
    count,
    undefined,
  ]);
});

test('terminals stay unknown after a failed request', () => {
  startTrips({ TerminalReducer }, [], () => [200]);
  const refusal = { Message: 'Out of order' } as never;
  setTerminalDetails(2, { boundType: 'INBOUND' }, { statusCode: 500, response: refusal });
  const { departureTerminalInfo } = getTerminalInfoForFlightAndBound('INBOUND', 'JFK', 'LAX');
  expect(departureTerminalInfo).toEqual({ terminal: 'TBD', gate: 'TBD' });
});
