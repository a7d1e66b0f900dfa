import { atFingersPace, type Traveller } from './journey';

/** What has the focus, as a screen reader calls it; nothing where the page has it. */
export const focused = ({ page }: Traveller) =>
  page.evaluate(() => {
    const { activeElement, body } = document;
    if (!activeElement || activeElement === body) return '';
    return activeElement.getAttribute('aria-label') ?? activeElement.textContent ?? '';
  });

/** Goes on with one key, as often as that takes. */
export async function goTo(traveller: Traveller, name: RegExp, key = 'Tab'): Promise<void> {
  const passed: string[] = [];
  while (passed.length < 70) {
    await traveller.page.keyboard.press(key);
    const stop = await focused(traveller);
    if (name.test(stop)) return;
    passed.push(stop.slice(0, 30));
  }
  throw new Error(`${key} does not lead to ${name}, but to ${passed.join(' | ')}`);
}

/** Goes on with one key to what is called so, and presses it. */
export async function pressByKeys(traveller: Traveller, name: RegExp, key?: string): Promise<void> {
  await goTo(traveller, name, key);
  await atFingersPace(traveller.page.locator(':focus'));
  await traveller.page.keyboard.press('Enter');
}

/** Waits until a page, a sheet or a field has taken the focus by itself. */
export async function isLedTo(traveller: Traveller, name: RegExp): Promise<void> {
  for (let rounds = 0; !name.test(await focused(traveller)); rounds++) {
    if (rounds > 300) throw new Error(`The focus is on "${await focused(traveller)}" and not on ${name}`);
    await traveller.page.waitForTimeout(100);
  }
}
