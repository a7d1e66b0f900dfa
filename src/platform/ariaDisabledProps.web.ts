const markDisabled = (element: HTMLElement | null) => element?.setAttribute('aria-disabled', 'true');
const unmarkDisabled = (element: HTMLElement | null) => element?.removeAttribute('aria-disabled');

/**
 * Sets `aria-disabled` on the element. In a browser, `Pressable` only does so for disabled controls, which lose the
 * focus.
 */
export const ariaDisabledProps = (isOff: boolean | undefined): object =>
  isOff === undefined ? {} : { ref: isOff ? markDisabled : unmarkDisabled };
