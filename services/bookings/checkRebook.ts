import { isDeepStrictEqual } from 'node:util';
import type { Contract } from '../offers/contract';
import type { Booking } from './bookings';
import type { Complain } from './checkPayment';
import { type BookRequest, chosenAddOns } from './purchase';

export type RebookRequest = {
  isAccepted_?: boolean;
  isAccepted?: boolean;
  reBookType_?: number;
  reBookType?: number;
  selectedAncillaryList?: unknown[];
  ForcePostPriceChange?: unknown;
};

/** Booking statuses that each `reBookType` may follow. */
const questions: Record<number, string[]> = { 0: ['CHANGEPRICE', 'UPSELLSOLDOUT'], 3: ['SIMILARBOOKING'] };

/** Checks that the accepted offer was really made. Returns the request that is now booked. */
export function checkRebook(
  contract: Contract,
  earlier: Booking,
  request: RebookRequest,
  complain: Complain,
): BookRequest {
  const { reBookType = -1 } = request;
  if (!questions[reBookType]?.includes(earlier.status)) {
    complain(`reBookType ${reBookType} does not fit the booking status "${earlier.status}"`);
  }
  if (request.reBookType_ !== reBookType || request.isAccepted_ !== request.isAccepted) {
    complain('the rebook request contradicts itself: the two values of a repeated field differ');
  }
  const before = earlier.request;
  // Losing the upgrade also removes its seats and bags. The insurance goes too, since its price depended on them, and
  // with it every add-on that requires insurance.
  const bought: BookRequest =
    earlier.status === 'UPSELLSOLDOUT'
      ? {
          ...before,
          preBookingSeats: null,
          bookBaggageSelections: [],
          selectedAncillaryItems: before.selectedAncillaryItems?.filter(
            (type) => !['Insurance', 'PriceDrop'].includes(type),
          ),
        }
      : before;
  const records = chosenAddOns(contract, bought).map(({ BookingPriceDetails }) => BookingPriceDetails);
  if (!isDeepStrictEqual(request.selectedAncillaryList ?? [], records)) {
    complain('the rebook request names other add-ons than the earlier booking');
  }
  return { ...bought, selectedAncillaryList: records };
}
