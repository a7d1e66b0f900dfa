/** Parses the whole number at the start of a form value. Returns NaN if there is none. */
export const toInteger = (value: unknown): number => Number.parseInt(String(value), 10);

export const wholeNumber = (value: unknown): number => toInteger(value) || 0;
