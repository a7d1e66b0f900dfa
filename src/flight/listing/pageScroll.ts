type PageScroll = {
  offset(): number;
  scrollTo(offset: number): void;
  /** The card that is being read, by its key. */
  cardInView?(): string | undefined;
  /** Notes where the card stands that is being read; the returned function brings it back there. */
  holdCard?(): () => void;
};

/** The page may still be drawing the fares that it is to show. */
const DRAWING_MS = 200;

let page: PageScroll | undefined;

/** The results page hands its scrolling over while it is shown, and takes it back with the returned function. */
export function providePageScroll(scroll: PageScroll): () => void {
  page = scroll;
  return () => {
    if (page === scroll) page = undefined;
  };
}

export const pageOffset = (): number => page?.offset() ?? 0;
export const scrollPageTo = (offset: number): void => page?.scrollTo(offset);

export const cardInView = (): string | undefined => page?.cardInView?.();

/** Changes the results without moving the card that the traveller reads. */
export function keepCardInView(change: () => void): void {
  const putBack = page?.holdCard?.();
  change();
  putBack?.();
}

/** Leads back to a remembered place. Without one the page stays where the traveller reads. */
export function scrollPageBack(offset: number): void {
  if (offset > 0) setTimeout(() => scrollPageTo(offset), DRAWING_MS);
}
