/** On the phone a hidden view takes no focus. */
export const keepUnreachable = (_view: unknown): void => {};
