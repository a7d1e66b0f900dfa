import sortBy from 'lodash/sortBy';
import uniqBy from 'lodash/uniqBy';
import { getBoardingPassIsApplied, withCheckInBought } from '../../domain/boardingPass/availability';
import type { BaggageAnswer, PassengerBaggage } from '../../domain/records/baggageAnswer';
import type { BoardingPassAvailability } from '../../domain/records/boardingPassAnswers';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import type { OptionalService, TripAddBundle } from '../../domain/records/tripAddProducts';
import { getAllBookedSeats, type SeatOfSegment } from '../../domain/seats/readSeatMap';
import { AdditionalServiceType } from '../../domain/vocabulary/additionalServices';
import { openedBookingGuid } from '../frame/bookingInFront';
import { bagsInRecord, extrasInRecord, hasRecord, isLost, seatsInRecord } from './boughtInRecord';
import { type Awaited, awaitRecordedBags, missingIn, namesOf, stopAwaitingLostGoods } from './paidGoods';
import { hasAsMany } from './paymentDoubts';

// Adds to the partners' offers what was bought in the meantime, on this phone or according to the booking's record.

const { Insurance_Basic, Insurance_Upgrade } = AdditionalServiceType;

/**
 * Removes the basic protection from the offer if the upgrade was bought. The upgrade includes the basic protection, but
 * the list may mark only the upgrade as bought.
 */
const withoutIncludedProtection = (services: OptionalService[]): OptionalService[] =>
  services.some((service) => service?.ServiceTypeCode === Insurance_Upgrade && service.Selected)
    ? services.filter((service) => service?.ServiceTypeCode !== Insurance_Basic || service.Selected)
    : services;

export function withPaidServices(
  services?: OptionalService[] | null,
  guid = openedBookingGuid(),
): OptionalService[] | undefined {
  if (!Array.isArray(services)) return services ?? undefined;
  const isSame = (one: OptionalService) => (other: OptionalService) =>
    one?.ServiceTypeCode === other?.ServiceTypeCode;
  const missing = missingIn('service', guid, (paid) => services.find(isSame(paid))?.Selected);
  return withoutIncludedProtection(
    missing.length ? [...services.filter((service) => !missing.some(isSame(service))), ...missing] : services,
  );
}

type AwaitedBags = NonNullable<Awaited['bags']>;

/**
 * Updates which bags the list still has to show: adds those in the booking's record, and removes those that were lost.
 */
function updateAwaitedBags(
  answer: BaggageAnswer,
  guid: string | undefined,
  isShown: (bags: AwaitedBags) => boolean | undefined,
): void {
  const recordedBags = bagsInRecord(answer, guid);
  stopAwaitingLostGoods(
    'bags',
    guid,
    // The record may not contain the bags yet that were paid for on this phone.
    (bags) => !hasAsMany(namesOf(recordedBags), bags.name) && (isLost(bags) || !bags.awaited.boughtBag),
  );
  awaitRecordedBags(
    guid,
    recordedBags.filter(({ awaited }) => awaited.bags && !isShown(awaited.bags)),
  );
}

/**
 * Marks paid bags as bought in the offer. Each larger option includes the smaller ones, so an outdated list would sell
 * the paid bags again. Larger options are therefore hidden until the list is up to date, and `isListLate` tells the
 * traveller why.
 */
export function withPaidBags(answer: BaggageAnswer, guid?: string): BaggageAnswer {
  const dataOf = (segment: number, pax: number) =>
    answer.BaggageSegments?.[segment]?.PassengerBaggage?.[pax]?.BaggageOptionData;
  const isShown = ({ segment, pax, options, count }: AwaitedBags) =>
    dataOf(segment, pax)?.[options]?.some(
      ({ Title, IsBaggagePurchased }) => Number(Title) >= count && IsBaggagePurchased,
    );
  if (hasRecord(guid)) updateAwaitedBags(answer, guid, isShown);
  const missing = missingIn('bags', guid, isShown);
  if (!missing.length) return answer;
  const withBags = (entry: PassengerBaggage, place: number, pax: number): PassengerBaggage => {
    const BaggageOptionData = { ...entry?.BaggageOptionData };
    const missingForPax = missing.filter((one) => one.segment === place && one.pax === pax);
    // Sorted, so that the largest number is applied last.
    for (const { options, count } of sortBy(missingForPax, 'count')) {
      const offered = entry?.BaggageOptionData?.[options] ?? [];
      const bought = offered.filter(({ Title }) => Number(Title) <= count);
      const isListLate = bought.length < offered.length;
      BaggageOptionData[options] = bought.map((one) => ({ ...one, IsBaggagePurchased: true, isListLate }));
    }
    return { ...entry, BaggageOptionData };
  };
  return {
    ...answer,
    BaggageSegments: answer.BaggageSegments?.map((segment, place) => ({
      ...segment,
      PassengerBaggage: segment?.PassengerBaggage?.map((entry, pax) => withBags(entry, place, pax)),
    })),
  };
}

export function withPaidSeats(answer: SeatMapResponse, guid?: string): SeatMapResponse {
  const booked = getAllBookedSeats(answer);
  const isSamePlace = (one: SeatOfSegment) => (other?: SeatOfSegment) =>
    one.SegmentID === other?.SegmentID && one.PaxId === other?.PaxId;
  stopAwaitingLostGoods('seat', guid, isLost);
  const missing = missingIn('seat', guid, (seat) => booked.some(isSamePlace(seat)), seatsInRecord(guid));
  if (!missing.length) return answer;
  return {
    ...answer,
    SeatMapSegment: answer.SeatMapSegment?.map((segment) => ({
      ...segment,
      BookedSeats: uniqBy(
        [
          ...(segment.BookedSeats ?? []),
          ...missing.filter(({ SegmentID }) => SegmentID === segment.SegmentId),
        ],
        'PaxId',
      ),
    })),
  };
}

/**
 * Removes paid extras from the offer. An outdated offer has one price for all extras together, so the rest is only sold
 * if a single extra is left.
 */
export function withPaidExtras(offer?: TripAddBundle, guid?: string): TripAddBundle | undefined {
  const missing = missingIn(
    'extra',
    guid,
    (category) => !offer?.Products?.some(({ ProductCategory }) => ProductCategory === category),
    extrasInRecord(guid),
  );
  if (!missing.length) return offer;
  const left = (offer?.Products ?? []).filter(
    ({ ProductCategory = '' }) => !missing.includes(ProductCategory),
  );
  return { ...offer, Products: left.length > 1 ? [] : left };
}

export function withPaidCheckIn(
  availability: BoardingPassAvailability,
  guid?: string,
): BoardingPassAvailability {
  const missing = missingIn('checkIn', guid, () => getBoardingPassIsApplied(availability));
  return missing.length && availability ? withCheckInBought(availability) : availability;
}
