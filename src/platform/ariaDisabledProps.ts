/**
 * Returns props that announce a control as disabled while it can still be pressed. On the phone, `aria-disabled` is
 * enough.
 */
export const ariaDisabledProps = (_isOff: boolean | undefined): object => ({});
