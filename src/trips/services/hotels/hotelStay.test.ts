import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import type { TripListItem } from '../../domain/records/tripListItem';
import { callHotelRecommendations } from './hotelCalls';
import { calculateDistanceByLatLong } from './hotelDistance';
import { HotelSaga } from './hotelEffects';
import { getHotelParams, getPreviewHotels } from './hotelOffers';
import { HotelReducer } from './hotelReducer';
import { getCheckINCheckOutTime } from './hotelStay';
import { getLocality, getRefundableDetail, getReviewRatingDescription } from './hotelTexts';

const leg = (BoundTypeId: number, FromDateTime: string, ToDateTime: string) => ({
  BoundTypeId,
  FromDateTime: `2026-03-${FromDateTime}:00`,
  ToDateTime: `2026-03-${ToDateTime}:00`,
});
const overnight = [leg(2, '09T18:00', '09T22:00'), leg(2, '10T01:00', '10T14:00')];

const flight = (TripType: number, JourneyDetails: TripListItem['JourneyDetails']): TripListItem => ({
  TripType,
  JourneyDetails,
  ToCity: 'Boston & Co',
  ToCityCode: 'BOS',
});

test.each([
  ['one night after a one-way flight', 1, overnight, '10T14:00:00', '11T14:00:00.000Z'],
  [
    'until the return flight',
    2,
    [...overnight, leg(1, '15T09:00', '15T12:00')],
    '10T14:00:00',
    '15T09:00:00',
  ],
  [
    'one night if the return flight leaves on the same day',
    2,
    [...overnight, leg(1, '10T20:00', '10T23:00')],
    '10T14:00:00',
    '11T14:00:00.000Z',
  ],
])('the hotel search has the right dates: %s', (_, tripType, journey, checkIn, checkOut) => {
  expect(getCheckINCheckOutTime(flight(tripType, journey), 'UPCOMING')).toEqual({
    checkInDateTime: `2026-03-${checkIn}`,
    checkOutDateTime: `2026-03-${checkOut}`,
  });
});

function start(answer: TripsAnswer) {
  const trips = startTrips({ HotelReducer }, [HotelSaga], () => answer);
  callHotelRecommendations(flight(1, overnight), 'UPCOMING', 7);
  return trips;
}

test('hotels are requested for the place and time at which the flight ends', async () => {
  const offers = { hotelToBook: [{ room: { baseFare: 89.5 } }, { room: {} }] };
  const { store, urls } = start([200, offers]);
  await settled();
  expect(urls()[0]).toMatch(
    /\/hotel\/RecommendedAvailability\?Source=self_serve&TokenId=7_1&CheckIn=2026-03-10T14:00:00&CheckOut=2026-03-11T14:00:00.000Z&AirportCityCode=BOS&VqAffiliate=&VqSubAffiliate=&SearchFrom=1&SalesChannel=0&Occupancy=1$/,
  );
  expect(store.getState().HotelReducer).toMatchObject({
    hotels: offers,
    hotelParams: { minPrice: '89.50', totalCount: 2, count: 3 },
  });
});

test.each<TripsAnswer>(['none', [500, { Message: 'Out of order' }]])(
  'the error message after the failure %j names the city',
  async (reply) => {
    const { store } = start(reply);
    await settled();
    expect(store.getState().HotelReducer?.hotelError).toBe("We couldn't load hotels in Boston & Co");
  },
);

test('the preview shows the first three hotels that have a price, cheapest first', () => {
  const hotels = [undefined, 5, 3, 9, 1].map((totalFare) => ({ room: { totalFare } }));
  expect(getPreviewHotels(hotels).map(({ room }) => room?.totalFare)).toEqual([3, 5, 9]);
  expect([getHotelParams({}).minPrice, getHotelParams({ hotelToBook: [{}] }).minPrice]).toEqual([
    0,
    '100000000.00',
  ]);
});

test.each([
  ['12 Main Street, Springfield, IL', 'Main Street, Springfield'],
  ['Rua A, Macapá', 'Rua A, Macapá'],
  ['5 Étoile, Paris 75008', 'Étoile, Paris'],
  ['', undefined],
])('the locality of %s is %s', (address, locality) => {
  expect(getLocality(address)).toBe(locality);
});

test.each([
  [4, ''],
  [4.95, ''],
  [6, 'Pleasant'],
  [9.5, 'Exceptional'],
  [10.2, ''],
])('a review score of %p is shown as %p', (score, word) => {
  expect(getReviewRatingDescription(score)).toBe(word);
});

test('unknown refund codes and implausible distances are shown as nothing', () => {
  expect([2, 1, 3, '2'].map((code) => getRefundableDetail(code))).toEqual([
    'Refundable',
    'Non-refundable',
    'Partially refundable',
    '',
  ]);
  expect(calculateDistanceByLatLong(0, -71, 42, -71)).toBeUndefined();
  expect(calculateDistanceByLatLong(42, -71, 43, -71)).toBeUndefined();
  expect(calculateDistanceByLatLong(42, -71, 42.1, -71)).toBeCloseTo(6.9, 1);
});
