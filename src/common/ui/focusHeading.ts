export const HEADING = '[role="heading"], h1, h2';

/**
 * Leads a browser's focus to the heading of what has come up, so that it is read out and the Tab key goes on below.
 * Without a heading the page itself has it, if it has a name; else nothing happens, and the answer is false.
 */
export function focusHeading(page: HTMLElement): boolean {
  const top = page.querySelector<HTMLElement>(HEADING) ?? (page.ariaLabel ? page : undefined);
  if (top && !top.hasAttribute('tabindex')) top.tabIndex = -1;
  top?.focus({ preventScroll: true });
  return Boolean(top);
}
