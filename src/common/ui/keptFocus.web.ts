import { useEffect, useRef } from 'react';
import { focusHeading } from './focusHeading';

/** So long a new page may take to lead the focus itself. */
const PATIENCE_MS = 100;

/**
 * For a sheet: a press that brings its next page often takes away what was pressed, and the focus with it. The heading
 * has it then.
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
