import { settled, startTrips, type TripsAnswer } from '../../../../test/tripsServices';
import { EmailItinerarySaga } from '../../services/emails/emailEffects';
import { noteBooking } from '../../services/frame/bookingInFront';
import { sendItinerary } from './sendItinerary';

test('a late answer leaves the sheet of the next booking open', async () => {
  const answers: ((answer: TripsAnswer) => void)[] = [];
  startTrips({}, [EmailItinerarySaga], () => new Promise((answer) => answers.push(answer)));
  const closed: string[] = [];
  for (const guid of ['A', 'B']) {
    noteBooking(guid);
    const addresses = ['ana@mail.example'];
    sendItinerary({ guid, addresses, event: 'SEND', onAnswered: () => closed.push(guid) });
    await settled();
  }
  for (const answer of answers) answer([200, 'Sent']);
  await settled();
  expect(closed).toEqual(['B']);
});
