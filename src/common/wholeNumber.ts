/** The whole number that a form's value begins with; not a number when there is none. */
export const toInteger = (value: unknown): number => Number.parseInt(String(value), 10);

/** The same, with 0 when there is none. */
export const wholeNumber = (value: unknown): number => toInteger(value) || 0;
