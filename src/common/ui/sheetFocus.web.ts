import { type RefObject, useEffect, useMemo } from 'react';
import type { View } from 'react-native';

/** Of the way out, which is the last thing that a sheet offers to do. */
export const CLOSE_ID = 'closeIcon';

const FIRST = ['input', 'textarea', 'button', 'a', '[tabindex="0"]']
  .map((kind) => `${kind}:not([disabled]):not([aria-disabled="true"]):not([data-testid="${CLOSE_ID}"])`)
  .join();

const focus = (element?: Element | null) => (element as HTMLElement | null)?.focus({ preventScroll: true });

/** Puts the focus on the first thing to do of each page of a sheet, and back on what opened the sheet. */
export function useSheetFocus(content: RefObject<View | null>, isOpen: boolean, page: string): void {
  // Asked while drawing: by the time of an effect, the sheet's own input has the focus.
  const opener = useMemo(() => (isOpen ? document.activeElement : null), [isOpen]);
  useEffect(() => () => focus(opener), [opener]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each page has a first thing of its own
  useEffect(() => {
    const element = content.current as unknown as HTMLElement | null;
    if (!isOpen || !element || element.contains(document.activeElement)) return;
    focus(element.querySelector(FIRST) ?? element.querySelector(`[data-testid="${CLOSE_ID}"]`));
  }, [content, isOpen, page]);
}
