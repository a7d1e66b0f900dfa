const USUAL_SIZE = 16;

/** Returns the font size of the page's root element, as a multiple of the usual size. */
export const useTextScale = (): number =>
  Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / USUAL_SIZE;
