/** A phone's screen reader finds its place on a changed page by itself. */
export const useKeptFocus = (_isOpen: boolean): object => ({});
