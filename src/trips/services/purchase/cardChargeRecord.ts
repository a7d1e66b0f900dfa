import { getISODateStringForCardExpiry } from '../../../common/cards/cardYear';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { NewCardDetails, SavedCardDetails } from './purchaseRecords';

type CardCharge = {
  newCardDetails?: NewCardDetails;
  /** Lends its billing address. */
  savedCardDetails?: SavedCardDetails;
  confirmationTrip?: MaybeTrip;
  amount?: number;
};

/** A new card and what is charged to it, as the purchase services know it. It is sent by `encodeRecord`. */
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
