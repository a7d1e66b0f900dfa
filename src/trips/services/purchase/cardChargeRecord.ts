import { getISODateStringForCardExpiry } from '../../../common/cards/cardYear';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { NewCardDetails, SavedCardDetails } from './purchaseRecords';

type CardCharge = {
  newCardDetails?: NewCardDetails;
  /** Only the billing address of this card is used. */
  savedCardDetails?: SavedCardDetails;
  confirmationTrip?: MaybeTrip;
  amount?: number;
};

/**
 * Returns a new card and the amount to charge, in the format of the purchase services. Use `encodeRecord` to send the
 * record.
 */
export function cardChargeRecord({
  newCardDetails: card = {},
  savedCardDetails: billing = {},
  confirmationTrip,
  amount,
}: CardCharge) {
  const [month, year] = card.cardExpiry?.split('/') ?? [];
  return {
    AccountCVV: card.cardCvv,
    ExpirationDate: getISODateStringForCardExpiry(month, year),
    CardNumber: card.cardNumber?.replace(/\s/g, ''),
    CardType: card.cardType,
    AccountHolder: card.cardHolderName,
    Amount: amount,
    BillingPhone: billing.billingPhone,
    City: billing.city,
    Country: billing.country,
    State: billing.state,
    Street1: billing.street1,
    Street2: billing.street2,
    Zip: billing.zip,
    Email: confirmationTrip?.email,
    PaymentID: 0,
    PaymentMethod: 2,
    SavePaymentDetails: false,
  };
}
