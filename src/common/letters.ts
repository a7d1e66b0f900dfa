// An expression with a class such as `\p{L}` brings that class's table into the phone's bundle, up to 6 KB: ask here.

/** Whether a sign is a mark on a letter, such as an accent of its own. */
export const isMark = (sign: string): boolean => /\p{M}/u.test(sign);

/** Whether a sign is a letter of any alphabet, or a mark on one. */
export const isLetter = (sign: string): boolean => /\p{L}/u.test(sign) || isMark(sign);
