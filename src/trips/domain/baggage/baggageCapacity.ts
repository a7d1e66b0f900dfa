const MISSING = -1;

/** Returns the number before a unit. NaN if the number is joined to another word, `MISSING` without the unit. */
function valueBefore(unit: string, description: string): number {
  // Separates a weight written as "23K" from a number that follows without a space.
  const text = unit === 'KG' ? description : description.replace('K', 'K ');
  const place = text.indexOf(unit);
  if (place < 0) return MISSING;
  return Number(text.slice(0, place).trim().split(' ').at(-1));
}

const isKnown = (value: number) => Boolean(value) && value !== MISSING;

/** Returns the value in the first unit. If that is missing, converts the value in the second unit and rounds down. */
function measure(description: string, unit: string, other: string, factor: number): number {
  const value = valueBefore(unit, description);
  if (value !== MISSING) return value;
  const converted = valueBefore(other, description);
  return isKnown(converted) ? Math.floor(converted * factor) : MISSING;
}

/** Returns the limits in an airline's description of a bag, such as "Up to 62 inches & 50 pounds". */
export function getBaggageCapacity(text?: string | null): string {
  const description = text ?? '';
  const texts = globalThis.iLn.SelfServeResources;
  const inches = measure(description, 'LI', 'CM', 0.394);
  const pounds = measure(description, 'LB', 'KG', 2.205);
  const limits = [
    isKnown(inches) && `${inches} ${texts.Inches}`,
    isKnown(pounds) && `${pounds} ${texts.Pounds}`,
  ].filter(Boolean);
  return limits.length ? `${texts.BaggageDimensionsUpToText} ${limits.join(texts.BetweenLimits)}` : '';
}
