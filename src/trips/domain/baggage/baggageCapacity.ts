const MISSING = -1;

/** The number before a unit; not a number where it is joined to another word. */
function valueBefore(unit: string, description: string): number {
  // Sets "23 KG" apart for every unit but its own.
  const text = unit === 'KG' ? description : description.replace('K', 'K ');
  const place = text.indexOf(unit);
  if (place < 0) return MISSING;
  return Number(text.slice(0, place).trim().split(' ').at(-1));
}

const isKnown = (value: number) => Boolean(value) && value !== MISSING;

/** The value in the first unit, else that of the second one converted and rounded down. */
function measure(description: string, unit: string, other: string, factor: number): number {
  const value = valueBefore(unit, description);
  if (value !== MISSING) return value;
  const converted = valueBefore(other, description);
  return isKnown(converted) ? Math.floor(converted * factor) : MISSING;
}

/** The limits in an airline's description of a bag, such as "Up to 62 inches & 50 pounds". */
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
