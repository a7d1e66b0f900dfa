import { connectServices } from '../../../test/standIn';
import type { ContractFlight } from '../store/types';
import { getAmenities } from './getAmenities';

test('the amenities of all flights are requested once, for the right cabin of each', async () => {
  const seats = ['More Legroom', 'extra legroom', 'more legroom'];
  const { sent } = connectServices({
    intercept: (_request, answer) =>
      Object.fromEntries(Object.keys(answer as object).map((id, index) => [id, { seatType: seats[index] }])),
  });
  const flight = {
    DepartureAirport: 'LAX',
    ArrivalAirport: 'JFK',
    AirlineCode: 'AA',
    departDate: '2099-12-31T23:30',
  };
  const cabins = ['Premium Economy', 'Sleeper', 'FIRST'];
  const trips = cabins.map((Cabin, index) => ({
    ListOfFlight: [{ ...flight, FlightNumber: ` ${index + 1} `, Cabin } as ContractFlight],
  }));
  const dispatched = new Promise<{ payload: object }>((resolve) => {
    for (let round = 0; round < 2; round++) getAmenities(trips)(resolve as never, jest.fn(), undefined);
  });
  const [premium, economy, first] = ['1-20991231-PREMECON', '2-20991231-ECON', '3-20991231-FIRST'].map(
    (end) => `LAX-JFK-AA-${end}`,
  ) as [string, string, string];
  expect((await dispatched).payload).toEqual({
    [premium]: { id: premium, seatType: 'More Legroom' },
    [economy]: { id: economy, seatType: 'extra legroom', hasSeat: true },
    [first]: { id: first, seatType: 'more legroom', hasSeat: true, hasExtraLegRoom: true },
  });
  expect(sent).toHaveLength(1);
});
