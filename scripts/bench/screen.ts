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

/** Mounts the flight search as the host's home screen does. */
export function openHomeSearch(): void {
  globalThis.SERVICE_ORIGIN = window.location.origin;
  require('../../index');
  const { AppRegistry } = require('react-native');
  AppRegistry.runApplication('Widget', { rootTag: document.getElementById('root') });
}
