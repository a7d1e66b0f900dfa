/**
 * Cards that the Trips screens know, in display order. The setting `SupportedCardType` defines which of them are
 * accepted.
 */
const cardTypes = [
  { code: 'VI', name: 'Visa' },
  { code: 'CA', name: 'Mastercard' },
  { code: 'AX', name: 'American Express' },
  { code: 'DS', name: 'Discover' },
  { code: 'DC', name: 'Diners Club' },
  { code: 'CB', name: 'Carte Blanche' },
  { code: 'PLCC', name: 'Zentaro Credit Card' },
] as const;

export const cardName = (code = ''): string => cardTypes.find((card) => card.code === code)?.name ?? code;

export type SupportedCard = { Name: string; Value: string };

export const supportedCards = (
  codes: readonly string[] = cardTypes.map(({ code }) => code),
): SupportedCard[] =>
  cardTypes.filter(({ code }) => codes.includes(code)).map(({ code, name }) => ({ Name: name, Value: code }));
