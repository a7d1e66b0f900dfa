import { callService, ServiceState } from '../services';
import type { BookRequest } from '../services/bookings/purchase';
import type { KeptContract } from '../services/offers/contract';
import type { PriceRecord } from '../services/offers/price';

export type Body = Record<string, unknown>;
type Status = { Message: string; Data: Body; Errors: string[]; RedirectURL: string };
type Payment = {
  Data: { VerificationStatus: string; PriceDetails: PriceRecord; PaxData: { travelers: Body[] } };
};

export const pay = '/airpaymentapi/api';
const link =
  '/airsearchapi/deeplink/parsedeeplink?tripType=2&ad=2&infl=1&class=1&segments=LAXJFK20991115-JFKLAX20991122';
/** Request headers of a signed-in member. */
export const sam = { 'x-sessiontoken': `ST-${Buffer.from('sam.rivera@mail.example').toString('hex')}` };

/**
 * Simulates a traveller who goes through the checkout of one fare, as the app would. `XmlId` modulo 12 selects the kind
 * of fare.
 */
export async function traveller({
  XmlId = 0,
  from = link,
  cases = '',
  headers = {},
  state = new ServiceState(),
} = {}) {
  const { data } = await callService<{ SID: number }>('GET', from, { state });
  const key = `K${data.SID}${String(XmlId).padStart(3, '0')}`;
  const call = async <Answer>(url: string, body: Body = {}, method: 'POST' | 'GET' = 'POST') => {
    const contract = { contractLocatorKey: key, xmlid: XmlId };
    return callService<Answer>(method, url, { state, headers, cases, body: { ...contract, ...body } });
  };
  const load = (body: Body = {}) =>
    call<Payment>(`${pay}/payment/getpayment`, { pageType: 'review', ...body });
  const told = async () => (await call<Status>(`${pay}/book/getbookingstatus`)).data;
  return {
    key,
    state,
    call,
    load,
    /** Returns the final status of a booking, which follows a first response that the booking is in progress. */
    end: async () => {
      expect(await told()).toMatchObject({ Message: 'INPROGRESS' });
      return told();
    },
    told,
    kept: () => state.map<KeptContract>('contracts').get(key)!,
    async verify(body?: Body) {
      await load(body);
      return (await load(body)).data.Data;
    },
    async savePax(more?: Body) {
      const { travelers } = (await load()).data.Data.PaxData;
      const born: Body = { ADULT: '05/17/2060', INFANTINLAP: '03/01/2099', CHILD: '03/01/2090' };
      const paxinfo = travelers.map((one, index) => ({
        ...one,
        FirstName: `Traveler ${index}`,
        LastName: 'Rivera',
        BirthDate: born[one.Type as string],
      }));
      return call(`${pay}/pax/savepax`, { paxinfo, ...more });
    },
  };
}
export type Traveller = Awaited<ReturnType<typeof traveller>>;

const card = { cardType: 'VI', accountHolder: 'Sam Rivera', cardNumber: '4111 1111 1111 1111' };
/** Returns the request for booking the fare without extras, paid with a new card. */
export const withCard = (total: number): BookRequest => ({
  paymentMethod: 'NewCard',
  oldSelectedPrice: total,
  paymentDetails: {
    billingInfo: { country: 'US' },
    cardInfo: { ...card, cvvNumber: '123', expiryDate: '05/2090', amount: total.toFixed(2) },
  },
});
export const book = ({ call }: Traveller, request: BookRequest) =>
  call<{ IsSuccess: boolean; Error: string }>(`${pay}/book/book`, request);

/** Returns a traveller on the last page, ready to book the fare without extras, and the `total` to pay. */
export async function prepareBooking(options: Parameters<typeof traveller>[0] = {}) {
  const person = await traveller(options);
  await person.verify();
  await person.savePax();
  return { person, total: (await person.load()).data.Data.PriceDetails.totalPriceWithDisount };
}
