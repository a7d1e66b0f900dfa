/** Does nothing on phones, whose screen readers find their place on a changed page themselves. */
export const useKeptFocus = (_isOpen: boolean): object => ({});
