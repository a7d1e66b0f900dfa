import type { FlightDispatch } from '../../../../store';
import type { BillingInfo, ProfileCard } from '../../../../store/payment/records';
import { createSavedCardBooking } from '../../bookWithMethod';

/** As the profile service sends it. */
export type SavedCard = ProfileCard & {
  /** Last digits of the card number. */
  CardNumber?: string;
  FirstName?: string;
  LastName?: string;
  ExpirationDate?: string;
  Address2?: string;
  FinanceServiceCardId?: number;
  CardId?: number;
  /** True if the card can be charged without its security code. */
  IsCvvAvailable1?: boolean;
};

export const holderOf = ({ FirstName, LastName }: SavedCard): string =>
  [FirstName, LastName].filter(Boolean).join(' ');

export function SavedCardSubmit(dispatch: FlightDispatch, card: SavedCard, cvv: string, email: string): void {
  const cardInfo = {
    cardType: card.CardType,
    accountHolder: holderOf(card),
    cardNumber: card.CardNumber ?? '',
    cvvNumber: cvv,
    expiryDate: card.ExpirationDate ?? '',
  };
  const billingInfo = {
    address1: card.Address1,
    city: card.City,
    state: card.State,
    postalCode: card.PostalCode,
    country: card.Country,
    billingPhone: card.BillingPhone,
    email,
  } as BillingInfo;
  const { FinanceServiceCardId = 0, CardId = 0 } = card;
  void dispatch(createSavedCardBooking(false, FinanceServiceCardId, CardId, cardInfo, billingInfo));
}
