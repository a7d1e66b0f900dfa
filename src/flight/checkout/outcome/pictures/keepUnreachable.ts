/** Does nothing, because a hidden view cannot receive the focus on the phone. */
export const keepUnreachable = (_view: unknown): void => {};
