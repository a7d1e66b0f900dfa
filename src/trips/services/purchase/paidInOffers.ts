import sortBy from 'lodash/sortBy';
import uniqBy from 'lodash/uniqBy';
import { getBoardingPassIsApplied, withCheckInBought } from '../../domain/boardingPass/availability';
import type { BaggageAnswer, PassengerBaggage } from '../../domain/records/baggageAnswer';
import type { BoardingPassAvailability } from '../../domain/records/boardingPassAnswers';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import type { OptionalService, TripAddBundle } from '../../domain/records/tripAddProducts';
import { getAllBookedSeats, type SeatOfSegment } from '../../domain/seats/readSeatMap';
import { AdditionalServiceType } from '../../domain/vocabulary/additionalServices';
import { notedBooking } from '../frame/bookingInFront';
import { bagsInRecord, extrasInRecord, hasRecord, isLost, seatsInRecord } from './boughtInRecord';
import { type Awaited, awaitFromRecord, endWait, missingIn, namesOf } from './paidGoods';
import { hasAsMany } from './paymentDoubts';

// What is on sale, as the partners list it, with what was paid for in the meantime: here, or as the record of the booking
// tells it.

const { Insurance_Basic, Insurance_Upgrade } = AdditionalServiceType;

/** The better protection holds the basic one, and may stand alone in the list: nobody is sold that beside it. */
const withoutHeld = (services: OptionalService[]): OptionalService[] =>
  services.some((service) => service?.ServiceTypeCode === Insurance_Upgrade && service.Selected)
    ? services.filter((service) => service?.ServiceTypeCode !== Insurance_Basic || service.Selected)
    : services;

export function withPaidServices(
  services?: OptionalService[] | null,
  guid = notedBooking(),
): OptionalService[] | undefined {
  if (!Array.isArray(services)) return services ?? undefined;
  const isSame = (one: OptionalService) => (other: OptionalService) =>
    one?.ServiceTypeCode === other?.ServiceTypeCode;
  const missing = missingIn('service', guid, (paid) => services.find(isSame(paid))?.Selected);
  return withoutHeld(
    missing.length ? [...services.filter((service) => !missing.some(isSame(service))), ...missing] : services,
  );
}

type AwaitedBags = NonNullable<Awaited['bags']>;

/** Bags that the record of the booking names are awaited in the list, and no longer once it calls them lost. */
function followBags(
  answer: BaggageAnswer,
  guid: string | undefined,
  isShown: (bags: AwaitedBags) => boolean | undefined,
): void {
  const kept = bagsInRecord(answer, guid);
  endWait(
    'bags',
    guid,
    // Those that were paid for here may be news to the record.
    (bags) => !hasAsMany(namesOf(kept), bags.name) && (isLost(bags) || !bags.awaited.boughtBag),
  );
  awaitFromRecord(
    guid,
    kept.filter(({ awaited }) => awaited.bags && !isShown(awaited.bags)),
  );
}

/**
 * Each option holds the bags of the smaller ones, so a list that does not know of the bought bags would sell them once
 * more with the larger ones: those wait until it does, and their place says so.
 */
export function withPaidBags(answer: BaggageAnswer, guid?: string): BaggageAnswer {
  const dataOf = (segment: number, pax: number) =>
    answer.BaggageSegments?.[segment]?.PassengerBaggage?.[pax]?.BaggageOptionData;
  const isShown = ({ segment, pax, options, count }: AwaitedBags) =>
    dataOf(segment, pax)?.[options]?.some(
      ({ Title, IsBaggagePurchased }) => Number(Title) >= count && IsBaggagePurchased,
    );
  if (hasRecord(guid)) followBags(answer, guid, isShown);
  const missing = missingIn('bags', guid, isShown);
  if (!missing.length) return answer;
  const withBags = (entry: PassengerBaggage, place: number, pax: number): PassengerBaggage => {
    const BaggageOptionData = { ...entry?.BaggageOptionData };
    const own = missing.filter((one) => one.segment === place && one.pax === pax);
    // The largest number counts.
    for (const { options, count } of sortBy(own, 'count')) {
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
  endWait('seat', guid, isLost);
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

/** An offer that does not know what was bought names a price for all of it together: only a single one is sold from it. */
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
