import { isBagKept, isSameBag } from '../../domain/baggage/boughtBags';
import { getFlightsV2 } from '../../domain/booking/tripFlights';
import type { BookingData, BoughtBag, ConfirmationTrip } from '../../domain/records/confirmationTrip';
import { tripsState } from '../../domain/state/tripsState';
import { flightsOfLounges } from '../lounge/loungeFlights';
import { isLostIn } from './boughtInRecord';
import { getPaidGoodsSelector, missingIn, paidFor } from './paidGoods';

function withPaidInBooking(booking: BookingData): BookingData {
  const guid = booking.transaction?.transactionGUID;
  const { seatInfo, baggageInfo, lounge, tripAddInfo } = booking;
  const seats = missingIn('bookedSeat', guid, ({ segmentId, paxId }) =>
    seatInfo?.bookedSeats?.some((seat) => seat?.segmentId === segmentId && seat.paxId === paxId),
  );
  const lostGoods = paidFor(tripsState(), guid).filter(isLostIn(booking));
  // Bags of one kind may have a separate entry for each purchase.
  const countOf = (bag: BoughtBag) =>
    (baggageInfo?.baggageDetails ?? [])
      .filter((one) => isBagKept(one) && isSameBag(bag)(one))
      .reduce((count, { baggageNo = 0 }) => count + baggageNo, 0);
  const bags = missingIn(
    'boughtBag',
    guid,
    (bag) =>
      lostGoods.some(({ awaited }) => awaited.boughtBag === bag) || countOf(bag) >= (bag.baggageNo ?? 0),
  );
  const extras = missingIn('boughtExtra', guid, ({ productCategory, productName }) =>
    tripAddInfo?.offers?.some(
      (extra) => extra?.productCategory === productCategory || extra?.productName === productName,
    ),
  );
  const flights = getFlightsV2({ bookings: [{ data: booking }] });
  const lounges = missingIn('lounge', guid, ({ segment, pax }) =>
    lounge?.passengerInfo?.some(
      (passenger) =>
        passenger?.paxId === pax &&
        flightsOfLounges(passenger.loungeDetails, flights).some(
          (flight, place) =>
            flight?.orderID === segment && passenger.loungeDetails?.[place]?.purchasedLounge?.trim(),
        ),
    ),
  );
  if (![seats, bags, extras, lounges].some(({ length }) => length)) return booking;
  return {
    ...booking,
    seatInfo: { ...seatInfo, bookedSeats: [...(seatInfo?.bookedSeats ?? []), ...seats] },
    baggageInfo: {
      ...baggageInfo,
      baggageDetails: [
        ...(baggageInfo?.baggageDetails ?? []).filter((bag) => !isBagKept(bag) || !bags.some(isSameBag(bag))),
        ...bags,
      ],
    },
    tripAddInfo: { ...tripAddInfo, offers: [...(tripAddInfo?.offers ?? []), ...extras] },
    lounge: lounge && {
      ...lounge,
      isLoungePurchased: lounge.isLoungePurchased || lounges.length > 0,
      passengerInfo: lounge.passengerInfo?.map((passenger) => {
        const flown = flightsOfLounges(passenger?.loungeDetails, flights);
        return {
          ...passenger,
          loungeDetails: passenger?.loungeDetails?.map((entry, place) => {
            const paid = lounges.find(
              ({ segment, pax }) => pax === passenger.paxId && flown[place]?.orderID === segment,
            );
            return paid ? { ...entry, purchasedLounge: paid.text } : entry;
          }),
        };
      }),
    },
  };
}

/** Adds to the booking's record what was paid for. In a package, this belongs to the flight. */
export const withPaidGoods = (trip: ConfirmationTrip): ConfirmationTrip =>
  getPaidGoodsSelector(tripsState())?.length
    ? {
        ...trip,
        bookings: trip.bookings?.map((entry) => {
          const data = entry?.data;
          const air = data?.airConfirmation;
          if (air) return { ...entry, data: { ...data, airConfirmation: withPaidInBooking(air) } };
          return data ? { ...entry, data: withPaidInBooking(data) } : entry;
        }),
      }
    : trip;
