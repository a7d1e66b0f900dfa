/** Makes the lender's script, if there is one, update its messages once new prices are on the page. */
export function loadOnAffirmReady(): void {
  // The phone shows the lender's pages in a web view and has no such script itself.
  if (typeof document === 'undefined') return;
  setTimeout(() => {
    const { affirm } = globalThis;
    affirm?.ui?.ready?.(() => affirm.ui?.refresh?.());
  }, 500);
}
