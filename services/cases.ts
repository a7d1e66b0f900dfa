/**
 * Awkward cases are asked for by name: `soldOut`, or `soldOut,slow=4000`, or for one path only
 * `status500@airsearchapi/listing`. The page takes them from its address (`?case=`) and keeps them in the cookie
 * "case"; a test sends them in the header "x-case". These work for every service:
 *   slow or slow=MS   answers late
 *   status500 …       answers with that error status
 *   noAnswer          drops the connection
 *   lostAnswer        does its work, then drops the connection
 *   silent            never answers, so that the caller's time-out ends the wait
 *   expired           says that the session has ended, from every call of a search, a checkout or a booked trip
 *
 * One of these happens to the next fare that is verified, or booked, and is then used up; so `priceUp,soldOut` is a
 * new price and, once that is accepted, a sold-out fare. With the value "always" it happens every time.
 *   before payment    fareGone fareUp fareDown upgradeFails contractGone resultExpired
 *   when booking      soldOut soldOutNoOther priceUp priceDown upgradeSoldOut cardDeclined cardRefused similarBooking
 *                     sameBooking extraCheck bankPage pointsShort pointsShortLate unclear=ROUNDS nextPage fraudReview
 *                     ends=STATUS
 * These hold as long as they stand there:
 *   search            brokenLink contractExpired staleListing noFlights noPromoCode
 *                     eachWayNudge (tells that the two ways can be chosen by themselves)
 *   checkout          partyRefused minorsRefused carGone bookedBefore (no code for a first booking)
 *                     carGone=-1 (only the second car, by the end of its id)
 *   booked trips      trips=60 (so many upcoming ones) only=3 (this sample alone) days=2 (all that many days earlier)
 *                     scenario=7 (of the changed schedule) otherPortal=201 noDetails upperGuid noHotels noTerminals
 *                     noExtras addOnRefused=10 seatDeclined twoSeatFees freeCheckIn checkInRefused checkInLags noPasses
 *                     emptyFile needHelpDown noRefund cancelFails
 *   both of these     noSeatMap noBags noAddOns noCars
 *   the rest          noBookings noDeals noPlaces noPosition newVersion wrongPassword
 *                     newSets (the agency has changed its settings and texts)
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
