/** Lets the lender's script, where there is one, redraw its messages once new prices stand on the page. */
export function loadOnAffirmReady(): void {
  // The phone shows the lender's pages in a web view and has no such script itself.
  if (typeof document === 'undefined') return;
  setTimeout(() => {
    const { affirm } = globalThis;
    affirm?.ui?.ready?.(() => affirm.ui?.refresh?.());
  }, 500);
}
