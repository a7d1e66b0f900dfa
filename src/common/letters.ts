/**
 * Whether a sign is a letter of any alphabet, or a mark on one. Each expression with a class such as `\p{L}` brings the
 * table of that class into the phone's bundle, some 6 KB: ask here.
 */
export const isLetter = (sign: string): boolean => /[\p{L}\p{M}]/u.test(sign);
