import { startTrips } from '../../../../test/tripsServices';
import { getTerminalInfoForFlightAndBound } from '../../domain/booking/terminalInfo';
import { setTerminalDetails } from './terminalCalls';
import { TerminalReducer } from './terminalReducer';

const flight = (DepartureTerminal: string, ArrivalTerminal: string) => ({
  AdvancedFlightInfoDetails: [{ DepartureTerminal, ArrivalTerminal }],
});
const response = [flight('1', '2'), flight('3', '4')];

test.each([
  ['the next way reaches to its last flight', 2, true, '1', '4', 2],
  ['the other way keeps out of it', 2, false, undefined, undefined, 2],
  ['a multi-city trip goes by its next flight', 4, true, '1', '2', undefined],
])('%s', (_, flightTripType, isActiveTrip, from, to, count) => {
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

test('a refusal leaves the terminals unknown', () => {
  startTrips({ TerminalReducer }, [], () => [200]);
  const refusal = { Message: 'Out of order' } as never;
  setTerminalDetails(2, { boundType: 'INBOUND' }, { statusCode: 500, response: refusal });
  const { departureTerminalInfo } = getTerminalInfoForFlightAndBound('INBOUND', 'JFK', 'LAX');
  expect(departureTerminalInfo).toEqual({ terminal: 'TBD', gate: 'TBD' });
});
