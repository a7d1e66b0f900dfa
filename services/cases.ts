/**
 * Cases make the services fail, or change what they offer. They are requested by name: `soldOut`, or
 * `soldOut,slow=4000`, or for one path only `status500@airsearchapi/listing`. The page takes them from its URL
 * (`?case=`) and keeps them in the cookie "case". Tests send them in the header "x-case".
 *
 * For every service:
 * - `slow` or `slow=MS`: responds late
 * - `status500`, `status404` …: responds with that status
 * - `noAnswer`: drops the connection
 * - `lostAnswer`: handles the request, then drops the connection
 * - `silent`: never responds, so that the caller times out
 * - `expired`: every call of a search, a checkout or a booked trip reports that the session has ended
 *
 * These apply once, to the next fare that is verified or booked. So `priceUp,soldOut` is a new price and, once that is
 * accepted, a sold-out fare. With the value "always" a case applies every time.
 * - before payment: fareGone fareUp fareDown upgradeFails contractGone resultExpired
 * - when booking: soldOut soldOutNoOther priceUp priceDown upgradeSoldOut cardDeclined cardRefused similarBooking
 *   sameBooking extraCheck bankPage pointsShort pointsShortLate unclear=ROUNDS nextPage fraudReview ends=STATUS
 *
 * These apply for as long as they are requested:
 * - search: brokenLink contractExpired staleListing noFlights noPromoCode, eachWayNudge (offers to select departing and
 *   return flights separately)
 * - checkout: partyRefused minorsRefused carGone, carGone=-1 (only the second car, whose id ends in "-1"), bookedBefore
 *   (refuses promo codes for a first booking)
 * - booked trips: trips=60 (number of upcoming trips), only=3 (only this sample trip), days=2 (all trips that many days
 *   earlier), scenario=7 (kind of the schedule change), otherPortal=201 noDetails upperGuid noHotels noTerminals
 *   noExtras addOnRefused=10 seatDeclined twoSeatFees freeCheckIn checkInRefused checkInLags noPasses emptyFile
 *   needHelpDown noRefund cancelFails
 * - checkout and booked trips: noSeatMap noBags noAddOns noCars
 * - other: noBookings noDeals noPlaces noPosition newVersion wrongPassword, newSets (the agency has changed its
 *   settings and texts)
 */
export type Case = { name: string; value: string; at: string };

export function parseCases(text: string | undefined): Case[] {
  return (text ?? '')
    .split(',')
    .filter(Boolean)
    .map((entry) => {
      const [setting = '', at = ''] = entry.trim().split('@');
      const [name = '', value = ''] = setting.split('=');
      return { name, value, at: at.toLowerCase() };
    });
}

export const casesAt = (cases: Case[], path: string) =>
  cases.filter(({ at }) => path.toLowerCase().includes(at));
