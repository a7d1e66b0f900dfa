export const nextFrame = () => new Promise(requestAnimationFrame);

/** Waits for the first element that matches, looking once a frame. */
export async function shown(selector: string): Promise<HTMLElement> {
  let element = document.querySelector<HTMLElement>(selector);
  while (!element) {
    await nextFrame();
    element = document.querySelector<HTMLElement>(selector);
  }
  return element;
}

/** Changes the text as a key does, so that the app hears of it. */
export function type(input: HTMLInputElement, text: string): void {
  const { set } = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!;
  set!.call(input, text);
  input.dispatchEvent(new Event('input', { bubbles: true }));
}

/** From the letter that ends the text to its drawing. */
export async function letterTime(input: HTMLInputElement, text: string): Promise<number> {
  const start = performance.now();
  type(input, text);
  await drawn();
  if (input.value !== text) throw new Error(`the input shows "${input.value}"`);
  return performance.now() - start;
}

/** Mounts the flight search as the host's home screen does. */
export function openHomeSearch(): void {
  globalThis.SERVICE_ORIGIN = window.location.origin;
  require('../../index');
  const { AppRegistry } = require('react-native');
  AppRegistry.runApplication('Widget', { rootTag: document.getElementById('root') });
}

/** The task after a frame's callbacks runs once the frame has been drawn. */
export async function drawn(): Promise<void> {
  await nextFrame();
  await new Promise((done) => setTimeout(done));
}

const STEP = 240;

/**
 * The longest time between two frames while the list moves to its end. It grows meanwhile, so its end counts only when
 * it stays for so many frames.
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
