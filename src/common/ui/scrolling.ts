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

/** A number is a vertical offset. */
export function scrollToPosition(scroll: ViewRef<Scrolling>, position?: Position | number | null): void {
  if (position === undefined || position === null) return;
  const { x = 0, y = 0, animated = true } = typeof position === 'number' ? { y: position } : position;
  scroll?.current?.scrollTo?.({ x, y, animated });
}

/** A negative offset leaves that much space above the view. */
export function measureAndScroll(target: ViewRef<Measurable>, scroll: ViewRef<Scrolling>, offset = 0): void {
  const view = target?.current;
  const container = scroll?.current;
  // Measured against the scrolled content, so that the current scroll position does not matter.
  const native = container?.getInnerViewRef?.() ?? container?.getNativeScrollRef?.() ?? container;
  if (!view?.measureLayout || !native) return;
  view.measureLayout(native as never, (_left, top) => {
    scrollToPosition(scroll, { y: top + Math.trunc(offset) });
  });
}
