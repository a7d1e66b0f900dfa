export const focusedElement = (): unknown =>
  document.activeElement === document.body ? null : document.activeElement;
