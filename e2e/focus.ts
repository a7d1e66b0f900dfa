import { type Traveller, waitOutDoubleTap } from './journey';

/** Returns the accessible name of the focused element, or an empty string. */
export const focused = ({ page }: Traveller) =>
  page.evaluate(() => {
    const { activeElement, body } = document;
    if (!activeElement || activeElement === body) return '';
    return activeElement.getAttribute('aria-label') ?? activeElement.textContent ?? '';
  });

export async function moveFocusTo(traveller: Traveller, name: RegExp, key = 'Tab'): Promise<void> {
  const passed: string[] = [];
  while (passed.length < 70) {
    await traveller.page.keyboard.press(key);
    const stop = await focused(traveller);
    if (name.test(stop)) return;
    passed.push(stop.slice(0, 30));
  }
  throw new Error(`${key} did not move the focus to ${name}, only to ${passed.join(' | ')}`);
}

export async function pressByKeys(traveller: Traveller, name: RegExp, key?: string): Promise<void> {
  await moveFocusTo(traveller, name, key);
  await waitOutDoubleTap(traveller.page.locator(':focus'));
  await traveller.page.keyboard.press('Enter');
}

/** Waits until the app itself has moved the focus to a page, sheet or field. */
export async function waitForFocus(traveller: Traveller, name: RegExp): Promise<void> {
  for (let rounds = 0; !name.test(await focused(traveller)); rounds++) {
    if (rounds > 300) throw new Error(`The focus is on "${await focused(traveller)}" and not on ${name}`);
    await traveller.page.waitForTimeout(100);
  }
}
