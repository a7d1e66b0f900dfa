/** No card is valid beyond this century. */
export const convert2DigitTo4DigitYear = (twoDigitYear: number): number => 2000 + twoDigitYear;

/** Returns the first day of the month in which a card expires, as the purchase services require. */
export function getISODateStringForCardExpiry(month?: string, year?: string): string {
  if (!month || !year) return '';
  const date = new Date(Date.UTC(convert2DigitTo4DigitYear(Number(year)), Number(month) - 1, 1));
  return Number.isNaN(date.getTime()) ? '' : date.toISOString();
}
