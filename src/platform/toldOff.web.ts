const tell = (element: HTMLElement | null) => element?.setAttribute('aria-disabled', 'true');
const untell = (element: HTMLElement | null) => element?.removeAttribute('aria-disabled');

/** The browser's form of a `Pressable` tells it only of what takes no press any more, and such a control loses the focus. */
export const toldOff = (isOff: boolean | undefined): object =>
  isOff === undefined ? {} : { ref: isOff ? tell : untell };
