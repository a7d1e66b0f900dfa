export const HEADING = '[role="heading"], h1, h2';

/**
 * Moves a browser's focus to the heading of new content, so that the heading is read out and Tab continues below it.
 * Without a heading, focuses the page itself if that has a name. Returns false if there is neither.
 */
export function focusHeading(page: HTMLElement): boolean {
  const top = page.querySelector<HTMLElement>(HEADING) ?? (page.ariaLabel ? page : undefined);
  if (top && !top.hasAttribute('tabindex')) top.tabIndex = -1;
  top?.focus({ preventScroll: true });
  return Boolean(top);
}
