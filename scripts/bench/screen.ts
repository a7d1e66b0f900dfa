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

/** Mounts the flight search as the host's home screen does. */
export function openHomeSearch(): void {
  globalThis.SERVICE_ORIGIN = window.location.origin;
  require('../../index');
  const { AppRegistry } = require('react-native');
  AppRegistry.runApplication('Widget', { rootTag: document.getElementById('root') });
}
