export const nextFrame = () => new Promise(requestAnimationFrame);

export async function waitForElement(selector: string): Promise<HTMLElement> {
  let element = document.querySelector<HTMLElement>(selector);
  while (!element) {
    await nextFrame();
    element = document.querySelector<HTMLElement>(selector);
  }
  return element;
}

/** Sets the text like a key press, so that React notices the change. */
export function type(input: HTMLInputElement, text: string): void {
  const { set } = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!;
  set!.call(input, text);
  input.dispatchEvent(new Event('input', { bubbles: true }));
}

/** Measures the time from typing the last letter until it is painted, in ms. */
export async function letterTime(input: HTMLInputElement, text: string): Promise<number> {
  const start = performance.now();
  type(input, text);
  await nextPaint();
  if (input.value !== text) throw new Error(`the input shows "${input.value}" instead of the typed text`);
  return performance.now() - start;
}

export function openHomeSearch(): void {
  globalThis.SERVICE_ORIGIN = window.location.origin;
  require('../../index');
  const { AppRegistry } = require('react-native');
  AppRegistry.runApplication('Widget', { rootTag: document.getElementById('root') });
}

/** Resolves once the next frame is painted: a task queued in a frame callback runs after that frame. */
export async function nextPaint(): Promise<void> {
  await nextFrame();
  await new Promise((done) => setTimeout(done));
}

const STEP = 240;

/**
 * Returns the longest gap between two frames while the list scrolls to its end, in ms. The list grows while it scrolls,
 * so its end must stay the same for `framesAtEnd` frames.
 */
export async function longestWaitOf(list: HTMLElement, framesAtEnd = 20): Promise<number> {
  let longest = 0;
  for (let before = await nextFrame(), end = 0; end < framesAtEnd; ) {
    const { scrollTop } = list;
    list.scrollTop += STEP;
    const now = await nextFrame();
    longest = Math.max(longest, Number(now) - Number(before));
    before = now;
    end = list.scrollTop === scrollTop ? end + 1 : 0;
  }
  return longest;
}
