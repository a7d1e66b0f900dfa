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

/** The question that each kind of rebook answers. */
const questions: Record<number, string[]> = { 0: ['CHANGEPRICE', 'UPSELLSOLDOUT'], 3: ['SIMILARBOOKING'] };

/** Holds an accepted question against what was asked; the answer is what is now bought. */
export function checkRebook(
  contract: Contract,
  earlier: Booking,
  request: RebookRequest,
  complain: Complain,
): BookRequest {
  const { reBookType = -1 } = request;
  if (!questions[reBookType]?.includes(earlier.status)) {
    complain(`a rebook of the kind ${reBookType} after "${earlier.status}"`);
  }
  if (request.reBookType_ !== reBookType || request.isAccepted_ !== request.isAccepted) {
    complain('the rebook contradicts itself: a doubled field has two values');
  }
  const before = earlier.request;
  // With the upgrade its seats and bags are gone, and the insurance, whose price followed them, with all that needs it.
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
    complain('the rebook names other add-ons than the booking before it');
  }
  return { ...bought, selectedAncillaryList: records };
}
