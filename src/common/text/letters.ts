// Each regular expression with a class such as `\p{L}` adds that class's table to the phone's bundle, up to 6 KB. Use
// these functions instead.

/** True for a combining mark, such as an accent that is a character of its own. */
export const isMark = (sign: string): boolean => /\p{M}/u.test(sign);

/** True for a letter of any alphabet or a combining mark. */
export const isLetter = (sign: string): boolean => /\p{L}/u.test(sign) || isMark(sign);
