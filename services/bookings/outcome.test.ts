/*
 * Plays whole bookings against the services and checks how each one ends. A case name given to
 * `prepareBooking` or `traveller` steers the service, `book` sends the request, and `person.end()`
 * or `person.told()` reads the status that the traveller would see. The list of complaints shows
 * whether the service found the requests themselves correct. Where two travellers or two attempts
 * must know of each other, the second is created with the `state` of the first.
 */
import { createHmac } from 'node:crypto';
import { type Body, book, pay, prepareBooking, sam, traveller, withCard } from '../../test/bookingTraveller';
import { callService } from '../index';
import { PAYBRIGHT_KEY } from './methods';

/**
 * Values of `XmlId` that pick a fare with a special trait, without the help of a case: one is sold
 * out when verified, the other has no seat map.
 */
const contractKinds = { soldOut: 11, noSeatMap: 9 };

// Each row holds the case, the switches added to the request, the expected message and, if given,
// the expected fields of `Data`. A declined card still ends as SUCCESS because the booking exists;
// only `isCcd` tells that another card is needed.
it.each<[string, Body, string, Body?]>([
  ['', {}, 'SUCCESS'],
  ['soldOut', {}, 'SOLDOUT', { soldOutMessage: 'GetRecommendation', selectedBrandOrderId: -1 }],
  ['soldOutNoOther', {}, 'SOLDOUT'],
  ['priceDown', {}, 'CHANGEPRICE'],
  ['cardDeclined', {}, 'SUCCESS', { isCcd: true }],
  ['cardRefused', {}, 'INVALIDCC'],
  ['similarBooking', {}, 'SIMILARBOOKING'],
  ['sameBooking', {}, 'DUPEBOOKING'],
  ['pointsShortLate', {}, 'INSUFFICIENT_POINTS'],
  ['nextPage', {}, 'SUCCESS', { bookingNextShow: true }],
  ['fraudReview', {}, 'SUCCESS', { isFraudReviewBooking: true }],
  ['ends=ZEROAUTH', {}, 'ZEROAUTH'],
  // This fare has no upgrade to lose.
  ['upgradeSoldOut', {}, 'SUCCESS'],
  ['', { forcePostSoldOut: true }, 'SOLDOUT'],
  ['', { forcePostPriceChange: 'true' }, 'CHANGEPRICE'],
  ['', { forcePostCcd: true }, 'SUCCESS', { isCcd: true }],
  ['', { forceFakeBooking: true }, 'SUCCESS', { IsTestBooking: true }],
])('a booking with case "%s" and switches %j ends as %s', async (cases, switches, Message, Data = {}) => {
  // The case steers the service from outside the booking request, while the switches travel in its
  // body.
  const { person, total } = await prepareBooking({ cases });
  const answer = await book(person, { ...withCard(total), ...switches });
  // Sending the request succeeds even in the rows that end badly, since the outcome is told only
  // by the later status requests.
  expect(answer).toMatchObject({ data: { IsSuccess: true }, complaints: [] });
  expect(await person.end()).toMatchObject({ Message, Data });
});

/**
 * Each field is sent twice with equal values because `checkRebook` complains when the two differ.
 * Type 0 answers a changed price or a lost upgrade, and type 3 a similar booking.
 */
const accept = (reBookType = 0) => ({
  isAccepted_: true,
  isAccepted: true,
  reBookType_: reBookType,
  reBookType,
  selectedAncillaryList: [],
});

it('a price increase is asked for once, and a fare that sells out afterwards can be replaced', async () => {
  // The two cases are used up one after the other: the first attempt meets the higher price, and
  // the rebooking meets the sold-out fare.
  const { person, total } = await prepareBooking({ cases: 'priceUp,soldOut' });
  await book(person, withCard(total));
  const told = await person.end();
  const dearer = (total + 30).toFixed(2);
  // The entries are read by position: new price, old price, whether `affirmpay` was used, a blank,
  // and the part about points. A total of 654 gives "684.00" and "654.00" at the front.
  expect(told.Errors).toEqual([dearer, total.toFixed(2), 'False', '', '0']);
  expect(told.Data).toMatchObject({ PriceDetails: { totalPriceWithDisount: Number(dearer) } });
  const again = await person.call(`${pay}/book/rebook`, accept());
  expect(again.complaints).toEqual([]);
  expect(await person.end()).toMatchObject({ Message: 'SOLDOUT' });
  // Once the sold-out answer has been told, this request finds no booking that is still open.
  expect((await person.call<Body>(`${pay}/payment/getflightbookingstatus`)).data).toMatchObject({
    Message: 'NONE',
  });

  // Book the next fare instead, charged to the card of the sold-out attempt.
  const next = await prepareBooking({ XmlId: 12, state: person.state });
  // The new request carries no payment details of its own. It names the sold-out contract instead,
  // and the shared state lets the service find the card used there.
  const soldoutContractData = { contractLocatorKey: person.key, xmlid: 0 };
  const request = { isRecommend: true, soldoutContractData, oldSelectedPrice: next.total };
  expect((await book(next.person, request)).complaints).toEqual([]);
  expect(await next.person.end()).toMatchObject({ Message: 'SUCCESS' });
});

it('two travellers with the same search each get their own sold-out fare reported', async () => {
  const { person: first, total } = await prepareBooking({ cases: 'soldOut' });
  // Sharing the state puts both fares into the same service, where one could be mistaken for the
  // other.
  const { person: second } = await prepareBooking({ cases: 'soldOut', state: first.state });
  for (const person of [first, second]) {
    await book(person, withCard(total));
    await person.end();
  }
  // The search id is the key without its first character and its last three, so a key like
  // "k1234000" would give 1234.
  const sid = Number(first.key.slice(1, -3));
  // The second traveller's fare sold out later, so a service that simply remembered the latest one
  // would fail here.
  const list = await first.call<Body>('/airsearchapi/listing/listing', { sid, isrecommended: true });
  expect(list.data).toMatchObject({ Data: { soldoutContract: { ContractLocatorKey: first.key } } });
});

it('when an upgrade sells out, the service returns the fare without it at the lower price', async () => {
  const { person } = await prepareBooking({ cases: 'upgradeSoldOut' });
  // The upgrade has to come first: `chooseOutcome` leaves out the case "upgradeSoldOut" while the
  // fare is at its original brand.
  const upgrade = await person.call<{ Data: { PriceDetail: { totalPriceWithDisount: number } } }>(
    `${pay}/payment/ManageAllAirlineUpSellService`,
    { value: 1, brandOrder: 2 },
  );
  // The card pays the upgraded total, which makes that total the old price in `Errors`.
  await book(person, withCard(upgrade.data.Data.PriceDetail.totalPriceWithDisount));
  const { Message, Data, Errors } = await person.end();
  expect({ Message, Data }).toMatchObject({
    Message: 'UPSELLSOLDOUT',
    Data: { ContractDetail: { IsUpgradedToUpperClass: false }, PaymentDetails: { cardNumber: '1111' } },
  });
  // `Errors` holds texts, which must become numbers before their size can be compared.
  expect(Number(Errors[0])).toBeLessThan(Number(Errors[1]));
  // Type 3 does not fit the status UPSELLSOLDOUT. The rest of the request is consistent, so
  // exactly one complaint is expected.
  expect((await person.call(`${pay}/book/rebook`, accept(3))).complaints).toHaveLength(1);
});

// The columns are the case, the expected status and the fare. The last row needs no case because
// that fare is sold out by itself.
it.each<[string, string, number?]>([
  ['', 'SUCCESS'],
  ['fareGone', 'SOLDOUT'],
  ['fareUp', 'CHANGEPRICE'],
  ['fareDown', 'CHANGEPRICE'],
  ['contractGone', 'CONTRACTNOTFOUND'],
  ['resultExpired', 'RESULTEXPIRED'],
  ['', 'SOLDOUT', contractKinds.soldOut],
])(
  'a fare with case "%s" is verified as %s, and its price does not change afterwards',
  async (cases, status, XmlId = 0) => {
    const person = await traveller({ cases, XmlId });
    // The first load only starts the verification, the second brings its result, and the third
    // shows what remains of it.
    expect((await person.load()).data.Data.VerificationStatus).toBe('INPROGRESS');
    const { VerificationStatus, PriceDetails } = (await person.load()).data.Data;
    expect(VerificationStatus).toBe(status);
    const later = (await person.load()).data.Data;
    // A price change is announced once and then counts as settled, whereas the other results stay
    // as they are.
    expect(later.VerificationStatus).toBe(status === 'CHANGEPRICE' ? 'SUCCESS' : status);
    // Equal prices prove that the change was not added again by the third load.
    expect(later.PriceDetails).toEqual(PriceDetails);
  },
);

it('a fare without a choice of seats has seats once it is upgraded', async () => {
  const person = await traveller({ XmlId: contractKinds.noSeatMap });
  const seats = async () => (await person.call<Body>('/seatapi/api/Availability')).data;
  expect(await seats()).toMatchObject({ IsSeatMapAvailable: false, IsEligibleForPopupUpsell: true });
  // The upgrade is verified before the fare is loaded with the same brand; the seats are then
  // asked for again, for the upgraded fare.
  await person.verify({ brandOrder: 1 });
  await person.load({ brandOrder: 1 });
  expect(await seats()).toMatchObject({ IsSeatMapAvailable: true, IsEligibleForPopupUpsell: false });
});

it('a failed upgrade leaves the fare at its original brand', async () => {
  const person = await traveller({ cases: 'upgradeFails' });
  // Brand 1 is requested both times, yet the answer stays at 0, so the failure also holds for a
  // later load.
  expect(await person.verify({ brandOrder: 1 })).toMatchObject({ BrandOrder: 0 });
  expect((await person.load({ brandOrder: 1 })).data.Data).toMatchObject({ BrandOrder: 0 });
});

it('a booking succeeds after a check by the bank or a check of the card', async () => {
  // For these two statuses the next status request is itself the sign that the check is over, so
  // no further call stands between `end` and `told`.
  for (const [cases, Message] of [
    ['bankPage', 'THIRDPARTYVAL'],
    ['ends=RECOMMENDVERIFICATION', 'RECOMMENDVERIFICATION'],
  ]) {
    const { person, total } = await prepareBooking({ cases });
    await book(person, withCard(total));
    expect(await person.end()).toMatchObject({ Message });
    expect(await person.told()).toMatchObject({ Message: 'SUCCESS' });
  }

  const other = await prepareBooking({ cases: 'extraCheck' });
  await book(other.person, withCard(other.total));
  expect(await other.person.end()).toMatchObject({ Message: 'PROCESSCARDINAL' });
  // This check ends only with its own call. Without it, status requests would keep repeating
  // PROCESSCARDINAL.
  expect((await other.person.call(`${pay}/cardinal/verifycentinelpay`)).complaints).toEqual([]);
  expect(await other.person.told()).toMatchObject({ Message: 'SUCCESS' });
});

it('a declined card can be replaced once, but not a second time', async () => {
  const { person, total } = await prepareBooking({ cases: 'cardDeclined' });
  await book(person, withCard(total));
  // The card update names the booking by the two ids that came with the answer about the declined
  // card.
  const { BookingGUID: guid, BookingNumber: bookingNumber } = (await person.end()).Data;
  const { paymentDetails } = withCard(total);
  const update = () =>
    person.call(`${pay}/cardupdate/updateCardDetails`, { guid, bookingNumber, paymentDetails });
  expect(await update()).toMatchObject({ data: { Data: 'OK' }, complaints: [] });
  // The message is COMPLETE because SUCCESS was told before the update, and `isCcd` has turned
  // false.
  expect(await person.told()).toMatchObject({ Message: 'COMPLETE', Data: { isCcd: false } });
  expect((await update()).complaints).toHaveLength(1);
});

it('case "lostAnswer" makes the booking, and case "noAnswer" does not', async () => {
  // The part after "@" ties the case to the booking call, so the status request that follows is
  // answered normally.
  for (const [cases, status] of [
    ['lostAnswer@book/book', 'INPROGRESS'],
    ['noAnswer@book/book', 'NONE'],
  ]) {
    const { person, total } = await prepareBooking({ cases });
    // The caller sees the same failure in both cases. Only the status request reveals whether a
    // booking was made.
    await expect(book(person, withCard(total))).rejects.toThrow('noAnswer');
    const { data } = await person.call<Body>(`${pay}/payment/getflightbookingstatus`);
    expect(data.Message).toBe(status);
  }
});

it('case "unclear=5" keeps a booking open for five status requests, one of them an error', async () => {
  const { person, total } = await prepareBooking({ cases: 'unclear=5' });
  await book(person, withCard(total));
  const messages: (string | undefined)[] = [];
  // Requests 1, 2, 4 and 5 report progress, the third brings the error, and the sixth gives the
  // outcome. This is why four messages of progress are expected below.
  for (let round = 0; round < 6; round++) messages.push((await person.told()).Message);
  expect(messages.filter((message) => message === 'INPROGRESS')).toHaveLength(4);
  expect(messages.at(-1)).toBe('SUCCESS');
});

// Each row holds the case, the address called, the body sent and the part of the response that
// must match.
it.each<[string, string, Body, Body]>([
  ['noSeatMap', '/seatapi/api/Availability', {}, { IsSeatMapAvailable: false }],
  ['noBags', '/baggageapi/payment/GetBaggageData', {}, { IsBaggageAvailable: false }],
  [
    'noAddOns',
    '/additionalserviceapi/api/AdditionalServices/GetAdditionalServices',
    { optionalServiceList: ['Insurance'] },
    { OptionalServices: [] },
  ],
  ['partyRefused', `${pay}/pax/verifypaxavailability`, {}, { Data: { VerificationStatus: 'SOLDOUT' } }],
  ['minorsRefused', `${pay}/pax/getumnrresponse`, {}, { Data: { IsContractBookable: false } }],
  ['expired', `${pay}/payment/getpayment`, {}, { IsSession: false }],
  ['pointsShort', `${pay}/book/book`, {}, { IsSuccess: false }],
])('the service sends the response that belongs to case "%s"', async (cases, url, body, answer) => {
  const person = await traveller({ cases });
  expect((await person.call(url, body)).data).toMatchObject(answer);
});

it('changing the party keeps the fare and its price per traveller', async () => {
  const { person } = await prepareBooking();
  // The two ages fall into different groups, so one of them is counted under `children` and the
  // other under `kids`.
  const { data } = await person.call<{ Data: { ContractLocatorKey: string; XmlId: number } }>(
    `${pay}/pax/verifypaxavailability`,
    { Travelers: { adults: 1, child: 2, childAge: [5, 13] } },
  );
  const contractLocatorKey = data.Data.ContractLocatorKey;
  // The changed party gets a contract key of its own. Loading without a key still returns the old
  // fare, which makes the two comparable.
  const [old, other] = [await person.load(), await person.load({ contractLocatorKey })];
  expect(other.data.Data).toMatchObject({
    Criteria: { numTravelers: { adults: 1, children: 1, kids: 1, Total: 3 } },
    PriceDetails: {
      ListingAvgPriceWithoutAncillary: old.data.Data.PriceDetails.ListingAvgPriceWithoutAncillary,
    },
  });
});

it('the service complains about travellers who do not match the fare', async () => {
  const { person } = await prepareBooking({ headers: sam });
  const { travelers } = (await person.load()).data.Data.PaxData;
  // The change is laid over every traveller, so there may be one complaint for each. The checks
  // below therefore search the joined text instead of counting.
  const save = async (change: Body) =>
    (await person.call(`${pay}/pax/savepax`, { paxinfo: travelers.map((one) => ({ ...one, ...change })) }))
      .complaints;
  // Sending the travellers back unchanged shows that the later complaints come from the changed
  // field alone.
  expect(await save({})).toEqual([]);
  expect((await save({ FirstName: '' })).join()).toContain('no name');
  expect((await save({ BirthDate: '01/01/2095' })).join()).toContain('cannot be born');
  expect((await save({ Order: 0 })).join()).toContain('not those of the fare');
});

it('the service complains about a card number in a log request', async () => {
  const { person, total } = await prepareBooking();
  const jsonData = JSON.stringify({ number: '4111111111111111' });
  const log = async () =>
    (await person.call(`${pay}/book/sendserverrequesttologtheresponse`, { jsonData })).complaints;
  // The same body is sent before and after the booking, so only the booking in between can cause
  // the complaint.
  expect(await log()).toEqual([]);
  await book(person, withCard(total));
  expect(await log()).toEqual([expect.stringContaining('card number')]);
});

it("the lender's page accepts fields only with a valid signature", async () => {
  const fields = new URLSearchParams({
    x_amount: '654.00',
    x_reference: 'R 1',
    x_url_complete: '/air/book?cid=1',
  });
  const open = (signature: string) => {
    const body = new URLSearchParams([...fields, ['x_signature', signature]]).toString();
    return callService<string>('POST', '/lender/sandbox/checkout', { body });
  };
  // The signed text joins names and values without separators, sorted by name and without the
  // signature itself. The values are used as they were before form encoding, so "R 1" keeps its
  // space.
  const right = createHmac('sha256', PAYBRIGHT_KEY)
    .update('x_amount654.00x_referenceR 1x_url_complete/air/book?cid=1')
    .digest('hex');
  const { data, complaints } = await open(right);
  expect(complaints).toEqual([]);
  // The amount 654.00 returns in cents behind "pb-", the form from which `checkAuthorised` reads
  // it.
  expect(data).toContain('x_gateway_reference=pb-65400');
  expect((await open('wrong')).complaints).toHaveLength(1);
});
