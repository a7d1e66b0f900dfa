export const MASKED = '*****';

const EMAIL = /^([^@]{2})[^@]*@[^.]*([^.]{3}\..+)$/;

/** Masks a value for a screenshot of the page. Values that do not match the pattern are hidden completely. */
export function maskText(value: string | null | undefined, kind?: 'email' | 'phone'): string {
  if (!value) return MASKED;
  if (kind === 'email') {
    const parts = EMAIL.exec(value);
    return parts ? `${parts[1]}***@***${parts[2]}` : MASKED;
  }
  if (kind === 'phone' && value.length > 5) return value.slice(0, -5).replace(/\d/g, '*') + value.slice(-5);
  return MASKED;
}
