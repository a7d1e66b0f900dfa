/** For a control that says itself that it is off, and still takes a press. */
export const toldOff = (_isOff: boolean | undefined): object => ({});
