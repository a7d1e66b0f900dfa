const USUAL_SIZE = 16;

/** A browser tells it by the size of texts at the root of the page. */
export const useTextScale = (): number =>
  Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / USUAL_SIZE;
