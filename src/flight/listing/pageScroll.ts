type PageScroll = {
  offset(): number;
  scrollTo(offset: number): void;
  /** Returns the key of the card that the traveller is reading. */
  cardInView?(): string | undefined;
  /**
   * Remembers the position of the card that the traveller is reading. The returned function scrolls the card back
   * there.
   */
  holdCard?(): () => void;
};

/** Time that the page may need to render its fares before it can scroll, in ms. */
const DRAWING_MS = 200;

let page: PageScroll | undefined;

/** Registers the scroll functions of the results page. The returned function unregisters them. */
export function providePageScroll(scroll: PageScroll): () => void {
  page = scroll;
  return () => {
    if (page === scroll) page = undefined;
  };
}

export const pageOffset = (): number => page?.offset() ?? 0;
export const scrollPageTo = (offset: number): void => page?.scrollTo(offset);

export const cardInView = (): string | undefined => page?.cardInView?.();

export function keepCardInView(change: () => void): void {
  const putBack = page?.holdCard?.();
  change();
  putBack?.();
}

export function scrollPageBack(offset: number): void {
  if (offset > 0) setTimeout(() => scrollPageTo(offset), DRAWING_MS);
}
