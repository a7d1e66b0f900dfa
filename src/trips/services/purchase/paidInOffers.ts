import sortBy from 'lodash/sortBy';
import uniqBy from 'lodash/uniqBy';
import { getBoardingPassIsApplied, withCheckInBought } from '../../domain/boardingPass/availability';
import type { BaggageAnswer, PassengerBaggage } from '../../domain/records/baggageAnswer';
import type { BoardingPassAvailability } from '../../domain/records/boardingPassAnswers';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import type { OptionalService, TripAddBundle } from '../../domain/records/tripAddProducts';
import { getAllBookedSeats } from '../../domain/seats/readSeatMap';
import { notedBooking } from '../frame/bookingInFront';
import { bagsInRecord, extrasInRecord, seatsInRecord } from './boughtInRecord';
import { missingIn } from './paidGoods';

// What is on sale, as the partners list it, with what was paid for in the meantime: here, or as the record of the booking
// tells it.

export function withPaidServices(
  services?: OptionalService[] | null,
  guid = notedBooking(),
): OptionalService[] | undefined {
  if (!Array.isArray(services)) return services ?? undefined;
  const isSame = (one: OptionalService) => (other: OptionalService) =>
    one?.ServiceTypeCode === other?.ServiceTypeCode;
  const missing = missingIn('service', guid, (paid) => services.find(isSame(paid))?.Selected);
  return missing.length
    ? [...services.filter((service) => !missing.some(isSame(service))), ...missing]
    : services;
}

/**
 * Each option holds the bags of the smaller ones, so a list that does not know of the bought bags would sell them once
 * more with the larger ones: those wait until it does.
 */
export function withPaidBags(answer: BaggageAnswer, guid?: string): BaggageAnswer {
  const dataOf = (segment: number, pax: number) =>
    answer.BaggageSegments?.[segment]?.PassengerBaggage?.[pax]?.BaggageOptionData;
  const missing = missingIn(
    'bags',
    guid,
    ({ segment, pax, options, count }) =>
      dataOf(segment, pax)?.[options]?.some(
        ({ Title, IsBaggagePurchased }) => Number(Title) >= count && IsBaggagePurchased,
      ),
    bagsInRecord(answer, guid),
  );
  if (!missing.length) return answer;
  const withBags = (entry: PassengerBaggage, place: number, pax: number): PassengerBaggage => {
    const BaggageOptionData = { ...entry?.BaggageOptionData };
    const own = missing.filter((one) => one.segment === place && one.pax === pax);
    // The largest number counts.
    for (const { options, count } of sortBy(own, 'count'))
      BaggageOptionData[options] = entry?.BaggageOptionData?.[options]
        ?.filter(({ Title }) => Number(Title) <= count)
        .map((option) => ({ ...option, IsBaggagePurchased: true }));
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
  const missing = missingIn(
    'seat',
    guid,
    ({ SegmentID, PaxId }) => booked.some((seat) => seat?.SegmentID === SegmentID && seat.PaxId === PaxId),
    seatsInRecord(guid),
  );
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
