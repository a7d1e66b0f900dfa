/** Resolves once the current frame is on the screen, so that work started then does not delay that frame. */
export const waitForFrame = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
