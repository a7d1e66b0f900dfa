import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import { EmailItinerarySaga } from '../../services/emails/emailEffects';
import { EmailItineraryReducer } from '../../services/emails/emailReducers';
import { setOpenedBooking } from '../../services/frame/bookingInFront';
import { sendItinerary } from './sendItinerary';

test('a late response does not close the sheet of the next booking', async () => {
  const answers: ((answer: TripsAnswer) => void)[] = [];
  startTrips({}, [EmailItinerarySaga], () => new Promise((answer) => answers.push(answer)));
  const closed: string[] = [];
  for (const guid of ['A', 'B']) {
    setOpenedBooking(guid);
    const addresses = ['ana@mail.example'];
    sendItinerary({ guid, addresses, event: 'SEND', onSent: () => closed.push(guid) });
    await settled();
  }
  for (const answer of answers) answer([200, 'Sent']);
  await settled();
  expect(closed).toEqual(['B']);
});

test('a double tap sends one itinerary, while another address or booking does not have to wait', async () => {
  const { requests } = startTrips(
    { EmailItineraryReducer },
    [EmailItinerarySaga],
    () => new Promise(() => {}),
  );
  for (const [guid = '', name] of ['A ana', 'A ana', 'A sam', 'B sam'].map((mail) => mail.split(' '))) {
    setOpenedBooking(guid);
    sendItinerary({ guid, addresses: [`${name}@mail.example`], event: 'SEND', onSent: () => {} });
    await settled();
  }
  expect(requests.map(({ body }) => [body?.BookingGuid, body?.EmailIds])).toEqual([
    ['A', 'ana@mail.example'],
    ['A', 'sam@mail.example'],
    ['B', 'sam@mail.example'],
  ]);
});

test.each<[TripsAnswer, boolean]>([
  [[500], false],
  [[200, { Message: 'Down', Errors: ['No mail server'] }], false],
  [[200, { Message: 'Email sent' }], true],
  [[200, { Message: 'Email sent', Errors: [] }], true],
])('the sheet stays open for another try unless the e-mail was sent: %j', async (answer, isSent) => {
  startTrips({}, [EmailItinerarySaga], () => answer);
  setOpenedBooking('A');
  const showFeedback = jest.fn();
  const onSent = jest.fn();
  sendItinerary({ guid: 'A', addresses: ['ana@mail.example'], event: 'SEND', showFeedback, onSent });
  await settled();
  const { EmailFailedFeedback, EmailSentSuccessfully } = globalThis.iLn.SelfServeResources;
  const text = expect.stringContaining(isSent ? EmailSentSuccessfully : EmailFailedFeedback);
  expect(showFeedback).toHaveBeenCalledWith(expect.objectContaining({ text }), !isSent);
  expect(onSent).toHaveBeenCalledTimes(isSent ? 1 : 0);
});
