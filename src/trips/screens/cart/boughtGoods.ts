import type { HttpResult } from '../../../common/http/apiRequest';
import { soldBagKinds } from '../../domain/baggage/baggageKinds';
import { getBaggageSegmentsForTabbar } from '../../domain/baggage/baggageTabs';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { OptionalService } from '../../domain/records/tripAddProducts';
import { getTripAddCategoryDetails } from '../../domain/tripAdd/tripAddOffer';
import { AdditionalServiceType } from '../../domain/vocabulary/additionalServices';
import { boughtCodes } from '../../services/purchase/cartAfterPurchase';
import { isBought } from '../../services/purchase/isBought';
import type { BoughtGood } from '../../services/purchase/paidGoods';
import { nameOf } from '../../services/purchase/paymentDoubts';
import type { CartPurchaseResults } from '../../services/purchase/purchaseRecords';
import type { Cart } from './useCart';

const hasSucceeded = ({ response, statusCode }: Partial<HttpResult>) => isBought(response, statusCode);

const addOn = ({ BookingPriceDetails: _, ...service }: OptionalService): BoughtGood => ({
  name: nameOf.addOn(service.ServiceTypeCode),
  awaited: { service: { ...service, Selected: true } },
});

export function boughtAddOns(
  result: CartPurchaseResults['ancillaryResult'],
  offers?: readonly OptionalService[] | null,
): BoughtGood[] {
  if (!hasSucceeded(result)) return [];
  const codes = boughtCodes(result.response);
  return (offers ?? []).filter(({ ServiceTypeCode = -1 }) => codes.includes(ServiceTypeCode)).map(addOn);
}

function boughtBags({ bagItems, bagOffer }: Cart, trip: MaybeTrip): BoughtGood[] {
  const flights = getBaggageSegmentsForTabbar(trip, bagOffer);
  return bagItems.map((item) => {
    const { segment = 0, paxOrder = 0, baggageType } = item;
    const { options, bought } = soldBagKinds.find(({ type }) => type === baggageType) ?? soldBagKinds[0];
    const count = Number(item.title);
    return {
      name: nameOf.bag(item),
      awaited: {
        bags: { segment, pax: paxOrder, options, count },
        boughtBag: {
          segmentId: flights[segment]?.baggageSegmentId,
          paxId: paxOrder,
          baggageType: bought,
          baggageNo: count,
        },
      },
    };
  });
}

const boughtSeats = ({ seats }: Cart): BoughtGood[] =>
  seats.map(({ SegmentID, PaxId, SeatNumber, BasePrice = 0, Tax = 0 }) => ({
    name: nameOf.seat(SegmentID, PaxId),
    awaited: {
      seat: { SegmentID, PaxId, SeatNumber, TotalAmount: BasePrice + Tax },
      bookedSeat: { segmentId: SegmentID, paxId: PaxId, seatNumber: SeatNumber, seatStatus: 'Pending' },
    },
  }));

/**
 * Returns the extras in the cart, followed by one add-on that stands for all of them, because the services list both.
 */
function boughtExtras({ items, extrasOffer, totals }: Cart): BoughtGood[] {
  const extras = items.flatMap(({ tripAddCategory }): BoughtGood[] => {
    if (!tripAddCategory) return [];
    const { ProductName, ShortDescription, Description } = getTripAddCategoryDetails(
      extrasOffer,
      tripAddCategory,
    );
    const boughtExtra = {
      productName: ProductName,
      productCategory: tripAddCategory,
      productShortDescription: ShortDescription,
      productDescription: Description,
    };
    return [{ name: nameOf.extra(tripAddCategory), awaited: { extra: tripAddCategory, boughtExtra } }];
  });
  const service = addOn({
    ServiceTypeCode: AdditionalServiceType.Trip_Add,
    TotalAmount: totals.tripAddExtraTotalAmount,
  });
  return extras.length ? [...extras, service] : [];
}

/** Returns what a purchase of the cart has certainly bought, in the form in which the booking's lists will show it. */
export const boughtGoods = (cart: Cart, trip: MaybeTrip, results: CartPurchaseResults): BoughtGood[] => [
  ...boughtAddOns(results.ancillaryResult, cart.offers),
  ...(hasSucceeded(results.baggageResult) ? boughtBags(cart, trip) : []),
  ...(hasSucceeded(results.seatSelectionResult) ? boughtSeats(cart) : []),
  ...(hasSucceeded(results.tripAddResult) ? boughtExtras(cart) : []),
];
