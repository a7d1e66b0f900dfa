import { encodeRecord } from '../../../common/http/encodeRecord';
import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { getTripAddPurchaseRequestBody } from '../../domain/tripAdd/tripAddPurchase';
import { ANCILLARY_BOOKING_MEDIUM, PaymentTypeSelection } from '../../domain/vocabulary/payments';
import { ApplicationId } from '../frame/requestSources';
import { seatPurchaseBody } from '../seatMap/seatPurchaseBody';
import { cardChargeRecord } from './cardChargeRecord';
import type { CartPurchaseRequest } from './purchaseRecords';

export const AffiliateCode = 'ConfirmationCrossSellMVC';
const { SERVICE_MODE_PAGE } = ANCILLARY_BOOKING_MEDIUM;

/** `data` is undefined if the cart has no such items. */
export type Purchase = { url: string; data?: object };

/**
 * Returns the purchases for a press on "pay". Each kind of item has its own service, and its own amount if a new card
 * pays.
 */
export function purchasesOf(request: CartPurchaseRequest) {
  const { transactionGUID: TransactionGuid, transactionId: TransactionId, categoryAmountDetails } = request;
  const { ADDITIONAL_SERVICES, BAGGAGE_POSTBOOKING, SEAT } = getBaseUrls();
  const amounts = categoryAmountDetails ?? {};
  const charged = (amount?: number) =>
    request.paymentTypeSelected === PaymentTypeSelection.NEW_CARD && {
      CCDetails: encodeRecord(cardChargeRecord({ ...request, amount })),
    };
  const when = <Body extends object>(isWanted: unknown, body: () => Body) => (isWanted ? body() : undefined);

  const extras = when(request.tripAddExtrasAdded, () =>
    getTripAddPurchaseRequestBody(
      request.paymentTypeSelected,
      cardChargeRecord(request),
      amounts.tripAddExtraTotalAmount,
      request,
    ),
  );
  return {
    purchasedAsBundle: extras?.purchasedAsBundle,
    baggage: {
      url: `${BAGGAGE_POSTBOOKING}/BookBaggage`,
      data: when(request.bookBaggageSelectionList?.length, () => ({
        TransactionGuid,
        AffiliateCode,
        PaxList: request.paxList ?? [],
        TransactionId,
        BookBaggageSelectionList: request.bookBaggageSelectionList,
        Source: SERVICE_MODE_PAGE,
        ChargeServiceFeePerBag: request.enableBaggageFeePerBaggage,
        ...charged(amounts.baggageTotalAmount),
      })),
    },
    addOns: {
      url: `${ADDITIONAL_SERVICES}/api/AdditionalServices/PurchaseAdditionalServices`,
      data: when(request.bookingPriceDetails?.length, () => ({
        TransactionId,
        TransactionGUID: TransactionGuid,
        ApplicationId,
        UserId: -1,
        BookingPriceDetails: request.bookingPriceDetails,
        PortalId: request.portalId,
        PageModuleId: SERVICE_MODE_PAGE,
        ...charged(amounts.addOnsTotalAmount),
        ...(request.isDLocalBooking && { DLocalCurrencyInfo: request.dLocalCurrencyInfo }),
      })),
    },
    seats: {
      url: `${SEAT}/PostBook/PostBookingBookSeat`,
      data: when(request.bookSeatsList?.length, () =>
        seatPurchaseBody({ ...request, amount: amounts.seatTotalAmount }),
      ),
    },
    extras: {
      url: `${ADDITIONAL_SERVICES}/api/AdditionalServices/Ancillary/PurchaseTripAdd`,
      data: extras?.requestBody,
    },
  } satisfies Record<string, Purchase | boolean | undefined>;
}
