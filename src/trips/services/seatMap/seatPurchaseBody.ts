import { encodeRecord } from '../../../common/http/encodeRecord';
import { ANCILLARY_BOOKING_MEDIUM, PaymentTypeSelection } from '../../domain/vocabulary/payments';
import { cardChargeRecord } from '../purchase/cardChargeRecord';
import type { SeatPurchase } from './seatMapActions';

/** Card details are only included if a new card pays. */
export function seatPurchaseBody(purchase: SeatPurchase): object {
  const { transactionId, transactionGUID, passengers, bookSeatsList, paymentTypeSelected } = purchase;
  return {
    affiliateCode: null,
    SelectedBrandOrderId: 0,
    TransactionId: String(transactionId ?? ''),
    TransactionGuid: transactionGUID,
    isComeFromEmail: false,
    PaxList: passengers,
    uid: '',
    BookSeatList: bookSeatsList,
    Source: ANCILLARY_BOOKING_MEDIUM.SERVICE_MODE_PAGE,
    ...(paymentTypeSelected === PaymentTypeSelection.NEW_CARD && {
      CCDetails: encodeRecord(cardChargeRecord(purchase)),
    }),
  };
}
