import { until } from '../../../../test/waiting';
import { saveInSessionStorage } from '../../config/airStorage';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import type { BaggageOption, BaggageSegment, OptionalService, Traveler } from '../../store/payment/records';
import { openCheckout } from '../checkout.fixture';
import { optionsOf } from '../extras/bagRules';
import { manageOptionalService } from '../extras/chooseExtra';
import { getAncillaryData } from '../extras/loadExtras';
import { getOptionalService, showService } from '../extras/optionalServices';
import { addOnKeys } from '../price/choiceKeys';
import { selectDue, selectLedger } from '../price/ledger';
import { savePaxInfo, travellersOwners } from '../travellers/passengerRequests';
import { PRICE_MISSING } from './agreedTotal';
import { getProfileData } from './getProfileData';
import { initPayment } from './load/initPayment';
import { managePayMethod, updatePriceForAdditionalServices } from './methodActions';

const card = { CardType: 'VI', IsDefault: true };

test('signing in at the payment step loads saved cards and keeps travellers; signing out drops the cards', async () => {
  const { ready, dispatch, state, callsOf, options } = await openCheckout();
  await ready();
  const other = { FirstName: 'Other' };
  // The service may write an empty entry into a list.
  const Data = { profileCardsList: [null, card], travelerList: [other], savedTravelerList: [null, other] };
  options.intercept = ({ path }) => (path.endsWith('getprofiledatav2') ? { Data } : undefined);
  const { travelerList } = state().airPayment.travelerData;
  dispatch({ type: 'LOGIN_USER', userLogin: { PersonId: 7 } });
  await Promise.all([dispatch(getProfileData()), dispatch(getProfileData())]);
  const methods = () => state().airPayment.paymentMethods;
  expect(methods()).toMatchObject({ selectedPaymentMethod: 'savecard', profileCreditCardList: [card] });
  expect(state().airPayment.travelerData).toMatchObject({ travelerList, savedTravelerList: [other] });
  expect(callsOf('getprofiledatav2')).toHaveLength(1);

  options.cases = 'noAnswer';
  dispatch({ type: 'LOGOUT_USER' });
  void dispatch(getProfileData());
  // The cards must go at once, not only after the response: another member may have signed in by then.
  expect(methods()).toMatchObject({ selectedPaymentMethod: 'cardpay', profileCreditCardList: null });
});

test('only travellers sent from this phone are shown again, not those from another phone', async () => {
  const { person, open, isChecked, state, dispatch } = await openCheckout();
  await person.savePax();
  const sent = (await person.load()).data.Data.PaxData.travelers as unknown as Traveler[];
  dispatch({ type: 'LOGIN_USER', userLogin: { PersonId: 7 } });
  const openAnew = async () => {
    dispatch((_, getState) => travellersOwners(getState).known.clear());
    await open('review', 1);
    await until(isChecked);
    await open('book');
    await until(isChecked);
    await dispatch(getProfileData());
    const { travelerList, isTravelerValidated } = state().airPayment.travelerData;
    return [isTravelerValidated, travelerList?.[0]?.FirstName];
  };
  expect(await openAnew()).toEqual([false, '']);
  await dispatch(savePaxInfo(sent, null));
  expect(await openAnew()).toEqual([true, 'Traveler 0']);
  await person.savePax({ paxinfo: sent.map((one) => ({ ...one, FirstName: 'Kim' })) });
  expect(await openAnew()).toEqual([false, '']);
});

type Leg = { departureAirport: string; arrivalAirport: string };
type AddOnRequest = { billingState: string; flightRequest: { tripDays: number; trips: { flight: Leg[] }[] } };

test('add-ons are requested again only when the state or the flights have changed', async () => {
  const { ready, dispatch, callsOf, state } = await openCheckout();
  await ready();
  await dispatch(getAncillaryData());
  const before = callsOf('GetAdditionalServices').length;
  await dispatch(getAncillaryData());
  await dispatch(getAncillaryData());
  expect(callsOf('GetAdditionalServices')).toHaveLength(before);
  await dispatch(updatePriceForAdditionalServices('TX', 'US'));
  const asked = callsOf('GetAdditionalServices').at(-1)!.body as unknown as AddOnRequest;
  expect(callsOf('GetAdditionalServices')).toHaveLength(before + 1);
  expect(asked).toMatchObject({ billingState: 'TX', flightRequest: { tripDays: 8 } });

  // Two legs with only a refuelling stop between them count as one flight.
  const { contractDetail } = state().airPayment.upsellDetails;
  const [trip] = contractDetail!.trips;
  const [first] = trip!.ListOfFlight;
  const legs = [
    { ...first!, DepartureAirport: 'AAA', ArrivalAirport: 'BBB', IsTechnicalStop: true },
    { ...first!, DepartureAirport: 'BBB', ArrivalAirport: 'CCC' },
  ];
  const changed = { ...contractDetail!, trips: [{ ...trip!, ListOfFlight: legs }] };
  dispatch({ type: 'UPDATE_CONTRACT_DETAILS', payload: { contractDetail: changed } });
  await dispatch(getAncillaryData());
  const { trips } = (callsOf('GetAdditionalServices').at(-1)!.body as unknown as AddOnRequest).flightRequest;
  expect(trips[0]?.flight).toEqual([
    expect.objectContaining({ departureAirport: 'AAA', arrivalAirport: 'CCC' }),
  ]);
});

type Offers = { OptionalServices: object[] };

test('a late response for an earlier address does not restore its add-on prices', async () => {
  const { ready, dispatch, state, options } = await openCheckout();
  await ready();
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  options.intercept = async ({ path, body }, answer) => {
    if (!path.endsWith('GetAdditionalServices')) return undefined;
    if (body.billingState === 'TX') await held;
    const DisplayAmount = body.billingState === 'TX' ? 11 : 22;
    return {
      OptionalServices: (answer as Offers).OptionalServices.map((service) => ({ ...service, DisplayAmount })),
    };
  };
  const earlier = dispatch(updatePriceForAdditionalServices('TX', 'US'));
  await dispatch(updatePriceForAdditionalServices('CA', 'US'));
  release();
  await earlier;
  expect(getOptionalService(state().airPayment.optionalServices, 'PriceDrop')?.DisplayAmount).toBe(22);
});

test.each([
  ['removes the protection', false],
  ['enters an address where protection is not sold', true],
])('price-drop assurance is removed from the total when the traveller %s', async (_what, isWithdrawn) => {
  const { ready, dispatch, state, options } = await openCheckout();
  await ready();
  await until(() => Boolean(state().airPayment.optionalServices));
  const before = selectDue(state());
  for (const type of ['Insurance', 'PriceDrop']) await dispatch(manageOptionalService(type, true, 'book'));
  expect(selectDue(state())).toBeGreaterThan(before);
  options.intercept = ({ path }, answer) => {
    if (!path.endsWith('GetAdditionalServices')) return undefined;
    const { OptionalServices } = answer as { OptionalServices: OptionalService[] };
    return { OptionalServices: OptionalServices.filter(({ ServiceType }) => ServiceType !== 'Insurance') };
  };
  if (isWithdrawn) await dispatch(updatePriceForAdditionalServices('ON', 'CA'));
  else await dispatch(manageOptionalService('Insurance', false, 'book'));
  expect(selectDue(state())).toBe(before);
});

type BagsAnswer = { BaggageSegments: BaggageSegment[] };
/** Gives one bag a price that is a string. Such a bag must not be sold. */
function unsoldBags(answer: BagsAnswer): BagsAnswer {
  const [first] =
    answer.BaggageSegments[0]?.PassengerBaggage[0]?.BaggageOptionData.CheckedBaggageOptions ?? [];
  Object.assign(first!, { Price: '30' });
  return answer;
}

test('extras without a valid price are not sold, and a total below zero is not booked', async () => {
  const sums: Record<string, object> = {
    PriceDrop: { TotalAmount: -500 },
    FlexibleTicket: { TotalAmount: '24' },
    TravelAssistClassic: { TotalAmount: undefined },
    Insurance: { Selected: true, DisplayAmount: 0, TotalAmount: -100 },
    SupportPackagePremium: { Selected: true, DisplayAmount: 0, TotalAmount: 30 },
  };
  const { ready, state, dispatch, payWithCard, bookings } = await openCheckout({
    intercept: ({ path }, answer) => {
      if (path.endsWith('GetBaggageData')) return unsoldBags(answer as BagsAnswer);
      if (path.endsWith('getpayment')) {
        const protection = { ServiceID: 1, IsSelected: true, PriceData: { Amount: -30 } };
        const { Data } = answer as { Data: object };
        return { Data: { ...Data, AdditionalProducts: [protection] } };
      }
      if (!path.endsWith('GetAdditionalServices')) return undefined;
      const priced = (answer as { OptionalServices: OptionalService[] }).OptionalServices.map((one) =>
        one.ServiceType in sums ? { ...one, ...sums[one.ServiceType] } : one,
      );
      return { OptionalServices: [null, ...priced] };
    },
  });
  await ready();
  await until(() => Boolean(state().airPayment.optionalServices?.length));
  const offered = state()
    .airPayment.optionalServices!.filter(showService)
    .map(({ ServiceType }) => ServiceType);
  expect([offered.length > 0, offered.filter((type) => type in sums)]).toEqual([true, []]);
  const { priceDetails, pellmoraData, baggageData } = state().airPayment;
  expect([priceDetails.additionServiceTotalPrice, pellmoraData?.IsSelected]).toEqual([0, false]);
  const { checked } = optionsOf(baggageData.baggageData![0]!.PassengerBaggage[0]);
  expect(titles(checked)).toEqual(['2 bags (23 kg)']);

  dispatch({ type: T.UPDATE_PELLMORAPRICE, payload: -5000 });
  await payWithCard();
  expect([bookings(), globalThis.BookResponseError]).toEqual([0, PRICE_MISSING]);
});

test('chosen connection protection is kept when the service no longer sends its price', async () => {
  const chosen = { ServiceID: 1, IsSelected: true, PriceData: { Amount: 20 } };
  const other = { ...chosen, ServiceID: 2, IsSelected: false };
  await saveInSessionStorage(addOnKeys.protection, chosen);
  const { open, state } = await openCheckout({
    intercept: ({ path }, answer) => {
      if (!path.endsWith('getpayment')) return undefined;
      const { Data } = answer as { Data: object };
      return { Data: { ...Data, AdditionalProducts: [{ ServiceID: 1, PriceData: null }, other] } };
    },
  });
  await open('review');
  await until(() => state().airPayment.payment.showPellmora);
  expect([state().airPayment.pellmoraData, selectLedger(state()).protection]).toEqual([chosen, 20]);
});

const titles = (options: BaggageOption[]) => options.map(({ Title }) => Title);

test.each<[string, (way: BaggageSegment, small: BaggageOption, back: BaggageSegment) => void, number]>([
  ['their route', (way) => Object.assign(way, { Origin: null, Destination: null }), 2],
  [
    'the type of a traveller',
    ({ PassengerBaggage }) => Object.assign(PassengerBaggage[0]!, { PassnegerType: null }),
    2,
  ],
  ['the bags of one traveller', ({ PassengerBaggage }) => PassengerBaggage.splice(1, 1, null as never), 2],
  ['the bags of the return flight', (_, __, back) => Object.assign(back, { PassengerBaggage: null }), 2],
  ['the number of bags in an option', (_, small) => Object.assign(small, { BaggageCount: null }), 1],
  ['the booking data of an option', (_, small) => Object.assign(small, { BookBaggageSelections: null }), 1],
])('bags are sold even if the service does not send %s', async (_, leaveOut, count) => {
  const { ready, state } = await openCheckout({
    intercept: ({ path }, answer) => {
      if (!path.endsWith('GetBaggageData')) return undefined;
      const [way, back] = (answer as BagsAnswer).BaggageSegments;
      leaveOut(way!, optionsOf(way!.PassengerBaggage[0]).checked[0]!, back!);
      return answer;
    },
  });
  await ready();
  await until(() => Boolean(state().airPayment.baggageData.baggageData));
  const [way] = state().airPayment.baggageData.baggageData!;
  const [first] = way!.PassengerBaggage;
  expect([way!.Origin, way!.Destination, first!.PassnegerType]).toEqual(['LAX', 'JFK', 'ADULT']);
  expect(titles(optionsOf(first).checked)).toEqual(['1 bag (23 kg)', '2 bags (23 kg)'].slice(-count));
});

test('the payment method changes to a new card when the saved cards are gone', async () => {
  const { ready, dispatch, state, query } = await openCheckout();
  await ready();
  await saveInSessionStorage('selectedPaymentOption', 'savecard');
  dispatch(managePayMethod('savecard'));
  await dispatch(initPayment(query, 'book', true));
  await until(() => state().airPayment.paymentMethods.selectedPaymentMethod === 'cardpay');
});
