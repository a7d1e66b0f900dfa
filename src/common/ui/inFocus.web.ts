/** What has the focus now; nothing where the page itself has it. */
export const inFocus = (): unknown =>
  document.activeElement === document.body ? null : document.activeElement;
