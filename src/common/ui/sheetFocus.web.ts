import { type RefObject, useEffect, useMemo } from 'react';
import type { View } from 'react-native';

/** Test id of a sheet's close button, which gets the focus only if the sheet has no other control. */
export const CLOSE_ID = 'closeIcon';

const FIRST = ['input', 'textarea', 'button', 'a', '[tabindex="0"]']
  .map((kind) => `${kind}:not([disabled]):not([aria-disabled="true"]):not([data-testid="${CLOSE_ID}"])`)
  .join();

const focus = (element?: Element | null) => (element as HTMLElement | null)?.focus({ preventScroll: true });

/**
 * Focuses the first control on each page of a sheet. When the sheet closes, the focus returns to the element that
 * opened it.
 */
export function useSheetFocus(content: RefObject<View | null>, isOpen: boolean, page: string): void {
  // Read while rendering. By the time an effect runs, an input of the sheet may already have the focus.
  const opener = useMemo(() => (isOpen ? document.activeElement : null), [isOpen]);
  useEffect(() => () => focus(opener), [opener]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another `page` has another first control
  useEffect(() => {
    const element = content.current as unknown as HTMLElement | null;
    if (!isOpen || !element || element.contains(document.activeElement)) return;
    focus(element.querySelector(FIRST) ?? element.querySelector(`[data-testid="${CLOSE_ID}"]`));
  }, [content, isOpen, page]);
}
