import { withColon } from '../../../../../common/text/withColon';
import type { BookingMidScreenData } from '../../../../store/bookingMidScreen';
import type { Contract, Criteria } from '../../../../store/types';

const texts = () => globalThis.iLn.ListingResources;

/** Returns the brand names of the offered trip without duplicates, such as "main, flex & plus". */
export function getbrandNames(contract: Contract | null | undefined): string {
  const flights = contract?.trips?.flatMap(({ ListOfFlight }) => ListOfFlight) ?? [];
  const names = [...new Set(flights.map(({ CurrentBrandName }) => CurrentBrandName).filter(Boolean))];
  if (names.length < 2) return names[0] ?? '';
  return `${names.slice(0, -1).join(', ')} & ${names.at(-1)}`.toLowerCase();
}

/** Returns the type of the trip in words, such as "roundtrip flight". */
export function getTripTypeOnSoldout(criteria: Pick<Criteria, 'tripType'> | null | undefined): string {
  const { TripOneway, TripRoundtrip, TripMulticity } = texts();
  const tripTypeNames: Partial<Record<number, string>> = {
    1: TripOneway,
    2: TripRoundtrip,
    3: TripMulticity,
    4: TripMulticity,
  };
  return tripTypeNames[criteria?.tripType ?? 0] ?? '';
}

export function getAirportOnSoldout(criteria: Pick<Criteria, 'flights'> | null | undefined): string {
  const { originAirportCode = '', destinationAirportCode = '' } = criteria?.flights[0] ?? {};
  return `${originAirportCode} ${texts().to} ${destinationAirportCode}`;
}

export const sentence = (...parts: string[]): string => parts.filter(Boolean).join(' ');

const cardNames: Partial<Record<string, string>> = {
  UP: 'Union Pay',
  VI: 'Visa',
  CA: 'MasterCard',
  AX: 'American Express',
  DS: 'Discover',
  DC: 'Diners Club',
  CB: 'Carte Blanche',
};

/** Returns the card's name and last digits, such as "Visa: ****1111". */
export function cardLine({
  cardType,
  cardNumber,
}: NonNullable<BookingMidScreenData['paymentDetails']>): string {
  const isOwnCard = cardType === 'PLCC' || cardType === 'PC';
  const { OwnCreditCard } = globalThis.iLn.PaymentResources;
  const name = isOwnCard ? OwnCreditCard : (cardNames[cardType] ?? 'Visa');
  return `${withColon(name)} ****${cardNumber.slice(-4)}`;
}
