/** When the frame that is being made is on the screen, so that nothing asked for now holds it up. */
export const frameDrawn = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
