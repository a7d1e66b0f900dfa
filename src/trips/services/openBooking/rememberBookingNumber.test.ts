import { guidOf, loadBooking, openTrip } from '../../../../test/openTrip';
import { freshCart, holdResponses } from '../../../../test/tripCart';
import { settled } from '../../../../test/waiting';
import { sendReceipt } from '../../screens/details/receipt/receiptByEmail';
import { sendItinerary } from '../../screens/kit/sendItinerary';
import { callUpdateOptionalServicesV2 } from '../optionalServices/optionalServicesCalls';

beforeEach(freshCart);

type Tell = (feedback: { text?: string }) => void;
const meal = { sSRRequestTypeList: [1, 3], servicesList: ['_Default', 'KSML'] };
const mail = { guid: guidOf(1), addresses: ['ana@mail.example'], event: 'SEND', onSent: () => {} };

test.each<[string, RegExp, (tell: Tell) => void]>([
  [
    'a meal request',
    /SendSSRRequestApi/,
    (tell) => callUpdateOptionalServicesV2(4102801, { paxOrder: 1 }, meal, 'MEAL_PREFERENCE', tell),
  ],
  [
    'sending an itinerary',
    /SendConfirmationEmail/,
    (showFeedback) => sendItinerary({ ...mail, showFeedback }),
  ],
  ['sending a receipt', /SendInvoice/, (onFeedback) => sendReceipt({ guid: guidOf(1), onFeedback })],
])('the result of %s names its booking when another booking is open', async (_, path, ask) => {
  const { options } = await openTrip(1, {});
  const told: (string | undefined)[] = [];
  const tell: Tell = ({ text }) => void told.push(text);
  ask(tell);
  await settled();
  const answer = holdResponses(options, path);
  ask(tell);
  await settled();
  await loadBooking(10);
  answer();
  await settled();
  expect(told).toEqual([expect.any(String), `Booking no. 4102801\n\n${told[0]}`]);
});
