import { callService, ServiceState } from '../services';
import type { availabilityAnswer } from '../services/trips/checkIn';
import type { detailsOf } from '../services/trips/details';
import type { AddOn, BagsAnswer, ExtrasOffer } from '../services/trips/offers';
import type { SeatsAnswer } from '../services/trips/seats';
import { type Body, sam } from './bookingTraveller';
import { guidOf } from './openTrip';

const credentials = { UserName: '', Password: '' };

/**
 * One request as `buy` posts it. The optional headers are merged last, so they win over the
 * session headers, and a purchase such as the lounge one can add its own.
 */
export type Purchase = { url: string; body: Body; headers?: Record<string, string> };

/**
 * Simulates a traveller who opens a booked trip and buys something for it, as the Trips screens would. Without a guid,
 * uses the sample booking in the given row.
 */
export function bookedTrip({
  row = 1,
  cases = '',
  state = new ServiceState(),
  ...named
}: {
  row?: number;
  guid?: string;
  number?: number;
  cases?: string;
  state?: ServiceState;
} = {}) {
  // Row 1 gives a guid ending in 0001 and number 4102801. Row 2 uses part 1 of a package, so its
  // guid ends in 0102 and its number is 4102802. A guid passed in does not change the number,
  // which still follows `row`, so pass the matching row or number with it.
  const { guid = guidOf(row, row === 2 ? 1 : 0), number = 4_102_800 + row } = named;
  // Sends one request with the shared state and cases. `Answer` is only the caller's claim about
  // the response and is not checked at run time. Headers are spread in the order session, key,
  // caller, so a test can replace the session by passing its own `x-sessiontoken`.
  const call = async <Answer>(
    url: string,
    body?: Body,
    method: 'POST' | 'GET' = 'POST',
    headers: Record<string, string> = {},
  ) =>
    callService<Answer>(method, url, {
      state,
      cases,
      body,
      headers: { ...sam, 'x-api-key': '', ...headers },
    });
  const buy = ({ url, body, headers }: Purchase) => call<Body>(url, body, 'POST', headers);
  // Each function sends a new request when it is called and keeps nothing, so loading again after
  // a purchase asks the services again. Most unwrap the response down to the part that tests need.
  const load = {
    details: async () => {
      const request = { BookingGuid: guid, ClientCredentials: credentials };
      const url = '/confirmationapi/api/Confirmationbooking/GetDetails';
      // The first `data` is the body of the response, the second is a field within that body.
      return (await call<{ data: ReturnType<typeof detailsOf> }>(url, request)).data.data;
    },
    seats: async () =>
      (await call<SeatsAnswer>('/seatapi/api/PostBook/PostBookingAvailability', { Guid: guid })).data,
    bags: async () =>
      (await call<BagsAnswer>('/baggageapi/postBooking/GetBaggageData', { TransactionGuid: guid })).data,
    addOns: async () => {
      const url = '/additionalserviceapi/api/AdditionalServices/GetAdditionalServiceDetails';
      const OptionalServiceList = [10, 15, 45, 220, 70];
      // This service finds the booking by its number, not by its guid, so both must belong to the
      // same booking.
      const request = { TransactionId: number, OptionalServiceList };
      return (await call<{ OptionalServices: AddOn[] }>(url, request)).data.OptionalServices;
    },
    extras: async () => {
      const url = '/additionalserviceapi/api/AdditionalServices/Ancillary/GetTripAdd';
      return (await call<{ Offer: ExtrasOffer }>(url, { TransactionGuid: guid })).data.Offer;
    },
    checkIn: async () => {
      const url = '/boardingpassapi/api/ancillaries/boardingpassavailability';
      const { data } = await call<ReturnType<typeof availabilityAnswer>>(url, { bGuid: guid });
      // Takes the first entry only. An empty list would give undefined here in spite of the type.
      return data.boardingPassAvailability[0]!;
    },
    passes: async () => {
      const url = '/boardingpassapi/api/ancillaries/getboardingpass';
      const { data } = await call<{ success: boolean; boardingPassDetails: Body[] }>(url, {
        transactionID: number,
      });
      return data;
    },
    upcoming: async () => {
      const url = '/kestrova/api/v1/trips/upcoming?Type=0&PageSize=50&PageNumber=1';
      return (await call<{ Trips: Body[] }>(url)).data.Trips;
    },
  };
  // The state is returned too, so that a test can inspect it or pass it to another simulated
  // traveller.
  return { guid, number, state, call, buy, load };
}
export type BookedTrip = ReturnType<typeof bookedTrip>;

/** Returns a new card in the format of the purchase services. */
export const newCard = (Amount: number, change: Body = {}) =>
  Buffer.from(
    JSON.stringify({
      AccountCVV: '123',
      ExpirationDate: `${new Date().getFullYear() + 3}-07-01T00:00:00.000Z`,
      CardNumber: '4111111111111111',
      CardType: 'VI',
      AccountHolder: 'Sam Rivera',
      Amount,
      BillingPhone: '1-3105550147',
      City: 'Santa Monica',
      Country: 'US',
      State: 'CA',
      Street1: '2200 Ocean Avenue',
      Street2: '',
      Zip: '90405',
      Email: 'sam.rivera@mail.example',
      PaymentID: 0,
      PaymentMethod: 2,
      SavePaymentDetails: false,
      ...change,
    }),
  ).toString('base64');

/** Returns one valid purchase of each kind for the first travellers. */
export async function validPurchases({ guid, number, load }: BookedTrip) {
  // The six loads do not need each other's results, so they run together. The names on the left
  // must stay in the order of the calls, and one failed load rejects the whole function.
  const [seats, bags, addOns, extras, checkIn, details] = await Promise.all([
    load.seats(),
    load.bags(),
    load.addOns(),
    load.extras(),
    load.checkIn(),
    load.details(),
  ]);
  // Prefers a segment that has a seat map and no booked seats, so that the purchase does not meet
  // an earlier choice of seats. Otherwise the first segment is used, which must then have a seat
  // map, because the next statement reads its rows.
  const segment =
    seats.SeatMapSegment.find(({ SeatMap, BookedSeats }) => SeatMap && !BookedSeats.length) ??
    seats.SeatMapSegment[0]!;
  // Flattens the rows with an index below 5 into a list of bookable seats. Each seat is paired
  // with its row index, which is needed later for the seat number.
  const free = segment
    .SeatMap!.SeatRows.filter(({ RowIndex }) => RowIndex < 5)
    .flatMap((row) => row.Seats.map((seat) => ({ row: row.RowIndex, seat })))
    .filter(({ seat }) => seat.IsSeatAvailableToBook);
  // Gives the first two passengers different seats by using the passenger's index in the list of
  // free seats. There must be at least as many free seats as passengers taken here, or the
  // destructuring throws.
  const SeatList = segment.Passengers.slice(0, 2).map(({ PaxId }, index) => {
    const { row, seat } = free[index]!;
    // Uses the price meant for this passenger, or the seat's first price if none names the
    // passenger.
    const price =
      seat.SeatPaxPriceDetails.find(({ SeatPaxDetail }) => SeatPaxDetail.PaxId === PaxId) ??
      seat.SeatPaxPriceDetails[0]!;
    const { BasePrice, Tax } = price.SeatPriceDetail;
    const { OfferID, PaxSegmentRefID } = seat;
    const { OfferItemRefID } = price;
    // Row 4 and column C give the seat number "4C".
    const place = { SegmentID: segment.SegmentId, PaxId, SeatNumber: `${row}${seat.ColumnName}` };
    return { ...place, EsaTotal: segment.EsaTotal, BasePrice, Tax, OfferID, PaxSegmentRefID, OfferItemRefID };
  });
  const { AirlineCode, FlightNumber } = segment.FlightDetail;
  const options = bags.BaggageSegments[0]!.PassengerBaggage[0]!.BaggageOptionData.CheckedBaggageOptions;
  // The cast describes just the lounge fields that are read below. The compiler cannot compare it
  // with what the service sends, so a change in the service's lounge data has to be repeated here.
  const flight = details.bookings[0]!.data as unknown as {
    lounge: {
      passengerInfo: {
        loungeDetails: {
          availableLounge: {
            text: string;
            baseFare: number;
            tax: number;
            totalFare: number;
            ssrCode: string;
          }[];
        }[];
      }[];
    };
  };
  // Takes the first lounge for the first passenger. With an empty list `lounge` is undefined, and
  // building the lounge purchase below throws.
  const [lounge] = flight.lounge.passengerInfo[0]!.loungeDetails[0]!.availableLounge;
  const papers = {
    Type: 'passport',
    Number: 'X1234567',
    IssuingCountry: 'US',
    Issued: '2020-01-05',
    Expires: '2090-01-05',
  };
  // The check-in data supplies the passenger numbers for two purchases: the extras send them as
  // strings, the check-in as numbers.
  const people = checkIn.boardingPassDetails.PaxDetails.map(({ PaxOrder }) => PaxOrder);
  // Shared by the bag and seat purchases. The seat body spreads it first and then replaces the
  // number with its string form, so that order matters. The add-ons spell the guid field
  // differently and therefore list their fields themselves.
  const both = { TransactionGuid: guid, TransactionId: number };
  const additional = '/additionalserviceapi/api/AdditionalServices';
  // `satisfies` checks each entry against `Purchase` without widening it, so the exact keys and
  // body fields stay known to the tests.
  return {
    bags: {
      url: '/baggageapi/postBooking/BookBaggage',
      body: {
        ...both,
        PaxList: bags.PassengerList,
        BookBaggageSelectionList: options[0]!.BookBaggageSelections,
        ChargeServiceFeePerBag: true,
      },
    },
    addOns: {
      url: `${additional}/PurchaseAdditionalServices`,
      body: {
        TransactionGUID: guid,
        TransactionId: number,
        BookingPriceDetails: [addOns[0]!.BookingPriceDetails],
        PortalId: details.portalId,
      },
    },
    seats: {
      url: '/seatapi/api/PostBook/PostBookingBookSeat',
      body: {
        ...both,
        TransactionId: String(number),
        PaxList: seats.SeatMapSegment[0]!.Passengers,
        BookSeatList: [{ SeatList, SegmentOrder: segment.SegmentId, AirlineCode, FlightNumber }],
      },
    },
    extras: {
      url: `${additional}/Ancillary/PurchaseTripAdd`,
      body: {
        TransactionId: number,
        Bundles: {
          BundleId: extras.BundleId,
          IsBundle: true,
          Products: extras.Products.map(({ ProductId, ProductCategory, ProductName, ...price }) => ({
            ProductId,
            ProductCategory,
            ProductName,
            Pricing: price.Pricing,
            BundlePricing: price.BundledPricing,
            Quantity: 1,
            PaxIds: people.map(String),
          })),
        },
      },
    },
    lounges: {
      url: '/confirmationapi/api/confirmation/BookLoungeDetails',
      headers: { portal: '92', username: '', password: '' },
      body: {
        TransactionId: number,
        lstLounggeInfo: [{ OrderId: 0, PaxOrder: 0, LoungeInfo: lounge!.text }],
        lstPriceDetailAOSInfo: [
          {
            SegmentOrderId: 0,
            PaxOrder: 0,
            Base: lounge!.baseFare,
            Tax: lounge!.tax,
            TotalAmount: lounge!.totalFare,
            SSRCode: lounge!.ssrCode,
          },
        ],
      },
    },
    checkIn: {
      url: '/boardingpassapi/api/ancillaries/createcheckin',
      body: {
        TransactionID: number,
        Passengers: people.map((PaxOrder) => ({ PaxOrder, TravelDocuments: [papers] })),
      },
    },
  } satisfies Record<string, Purchase>;
}
export type Purchases = Awaited<ReturnType<typeof validPurchases>>;
