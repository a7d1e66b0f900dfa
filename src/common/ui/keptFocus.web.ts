import { useEffect, useRef } from 'react';
import { focusHeading } from './focusHeading';

/** Time that a new page has to set the focus itself, in ms. */
const PATIENCE_MS = 100;

/**
 * Focuses the heading of a sheet when the focused element is removed. This is common when a press opens the sheet's
 * next page.
 */
export function useKeptFocus(isOpen: boolean): object {
  const ref = useRef<HTMLElement>(null);
  useEffect(() => {
    const sheet = ref.current;
    if (!isOpen || !sheet) return;
    let last: Element | undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const note = ({ target }: FocusEvent) => {
      last = target as Element;
    };
    const changes = new MutationObserver(() => {
      if (!last || last.isConnected) return;
      last = undefined;
      timer = setTimeout(() => document.activeElement === document.body && focusHeading(sheet), PATIENCE_MS);
    });
    sheet.addEventListener('focusin', note);
    changes.observe(sheet, { childList: true, subtree: true });
    return () => {
      clearTimeout(timer);
      sheet.removeEventListener('focusin', note);
      changes.disconnect();
    };
  }, [isOpen]);
  return { ref };
}
