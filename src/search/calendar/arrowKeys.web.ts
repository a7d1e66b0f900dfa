/*
 * Moves the browser's focus between days by element id. A day's id carries its stamp, which the
 * key handler reads back to find the next day, so `dayId` and the pattern must agree.
 */
import { type RefObject, useEffect, useRef } from 'react';
import { dayAfterKey } from './months';

export const dayId = (stamp: number) => `day-${stamp}`;

/** Focuses the day `first`. From there, the arrow and paging keys move the focus from day to day. */
export function useArrowKeys(list: RefObject<unknown>, first: number): void {
  // Kept from the first render, so a later change of `first` does not pull the focus away.
  const start = useRef(first).current;
  useEffect(() => document.getElementById(dayId(start))?.focus({ preventScroll: true }), [start]);
  useEffect(() => {
    const element = list.current as { getScrollableNode?(): HTMLElement } | null;
    const node = element?.getScrollableNode?.();
    if (!node) return;
    const move = (event: KeyboardEvent) => {
      const [, stamp] = /^day-(\d+)$/.exec((event.target as HTMLElement).id) ?? [];
      const next = stamp === undefined ? undefined : dayAfterKey(Number(stamp), event.key);
      if (next === undefined) return;
      event.preventDefault();
      document.getElementById(dayId(next))?.focus();
    };
    node.addEventListener('keydown', move);
    return () => node.removeEventListener('keydown', move);
  }, [list]);
}
