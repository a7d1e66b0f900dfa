/*
 * Checks the translated answers through the eyes of a traveller whose culture cookie sets the
 * language. One test compares upgrade descriptions with expected words, in capitals as the service
 * sends them; the other makes sure that no English sentence is left in the exit row notice.
 */
import { pay, traveller } from '../test/bookingTraveller';
import { kinds } from './offers/kinds';
import type { seatSegments } from './offers/seatMap';

type Upgrades = { Data: { DynamicUpsellInfo: { ClientUpsellDetails: { AttributesList: object[] }[] } } };

it.each([
  ['en-US', 'CARRY ON BAG', 'REFUND'],
  ['fr-CA', 'BAGAGE DE CABINE', 'REMBOURSEMENT'],
  ['es-US', 'EQUIPAJE DE MANO', 'REEMBOLSO'],
])('upgrades of single tickets are described in the language of %s', async (culture, bag, refund) => {
  const headers = { cookie: `culture=${culture}` };
  const { call } = await traveller({ XmlId: kinds.brevassa, headers });
  const { data } = await call<Upgrades>(`${pay}/payment/getpayment`, { pageType: 'review' });
  const [way] = data.Data.DynamicUpsellInfo.ClientUpsellDetails;
  // The basic brand sells the bag that the upgraded one includes.
  expect(way!.AttributesList).toMatchObject([
    { DescriptionName: bag, BasicClassName: 'd-doller', MainClassName: 'd-check' },
    {},
    {},
    {},
    { DescriptionName: refund },
  ]);
});

it.each(['fr-CA', 'es-US'])('the notice about exit rows has no English text in %s', async (culture) => {
  // Starts a new traveller for each language, because the cookie is fixed when the traveller is
  // created.
  const noticeIn = async (language: string) => {
    const { call } = await traveller({ headers: { cookie: `culture=${language}` } });
    type SeatMap = { SeatMapSegment: ReturnType<typeof seatSegments> };
    const { data } = await call<SeatMap>('/seatapi/api/Availability');
    return Object.values(data.SeatMapSegment[0]!.SeatMapVerbiage.ExitRowSeatTermsConditions).flat();
  };
  const english = await noticeIn('en-US');
  // Compares with the English notice itself, so new sentences are covered without changing the
  // test, and a failure lists those left untranslated.
  expect((await noticeIn(culture)).filter((text) => english.includes(text))).toEqual([]);
});
