import type { RefObject } from 'react';

type Position = { x?: number; y?: number; animated?: boolean };
type Scrolling = {
  scrollTo?(position: { x: number; y: number; animated: boolean }): void;
  getInnerViewRef?(): unknown;
  getNativeScrollRef?(): unknown;
};
type Measurable = {
  measureLayout?(
    relativeTo: never,
    onMeasured: (left: number, top: number, width: number, height: number) => void,
  ): void;
};
type ViewRef<View> = RefObject<View | null> | null | undefined;

/** Scrolls to a position, or to a vertical offset given as a number. */
export function scrollToPosition(scroll: ViewRef<Scrolling>, position?: Position | number | null): void {
  if (position === undefined || position === null) return;
  const { x = 0, y = 0, animated = true } = typeof position === 'number' ? { y: position } : position;
  scroll?.current?.scrollTo?.({ x, y, animated });
}

/** Scrolls to a view inside a scroll view; a negative offset leaves that much room above it. */
export function measureAndScroll(target: ViewRef<Measurable>, scroll: ViewRef<Scrolling>, offset = 0): void {
  const view = target?.current;
  const container = scroll?.current;
  // Against its content: how far it is scrolled already must not count.
  const native = container?.getInnerViewRef?.() ?? container?.getNativeScrollRef?.() ?? container;
  if (!view?.measureLayout || !native) return;
  view.measureLayout(native as never, (_left, top) => {
    scrollToPosition(scroll, { y: top + Math.trunc(offset) });
  });
}
