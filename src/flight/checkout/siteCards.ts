import type { ProfileCard } from '../store/payment/records';

/** Returns `index`, or the index of the default or first card if none is chosen (-1). */
function chosenIndex(cards: ProfileCard[] | null | undefined, index: number): number {
  if (index !== -1 || !cards?.length) return index;
  return Math.max(
    cards.findIndex(({ IsDefault }) => IsDefault),
    0,
  );
}

export const getSelectedCardInfo = (
  cards: ProfileCard[] | null | undefined,
  index: number,
): ProfileCard | undefined => cards?.[chosenIndex(cards, index)];

export function getSelectedCard(cards: ProfileCard[] | null | undefined, index: number, email: string) {
  const selectedCardIndex = chosenIndex(cards, index);
  const card = cards?.[selectedCardIndex];
  if (!card) return { selectedCardIndex, userBillingInfo: null };
  const userBillingInfo = {
    email,
    address1: card.Address1,
    city: card.City,
    state: card.State,
    postalCode: card.PostalCode.toUpperCase(),
    country: card.Country,
    billingPhone: card.BillingPhone.includes('-') ? card.BillingPhone.split('-')[1]! : card.BillingPhone,
  };
  return { selectedCardIndex, userBillingInfo };
}
