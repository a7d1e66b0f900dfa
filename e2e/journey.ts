import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import type { HostEvent } from '../host/eventLog';
import { findBarriers } from './barriers';
import { smallPhone } from './browser';
import { findCutTexts } from './cutTexts';

export type Traveller = ReturnType<typeof createTraveller>;
export type Journey = { name: string; run: (traveller: Traveller) => Promise<void> };

export const journeys: Journey[] = [];

/** A way through the app as a traveller takes it, in a browser of its own. */
export function journey(name: string, run: Journey['run']): void {
  journeys.push({ name, run });
}

/** Long enough for a busy machine: a step that can be done never waits for it. */
const patience = 30_000;

const SHEET = '[aria-modal="true"]';

/**
 * Waits as a finger does before it presses something in a sheet, and tells whether it had to: the app ignores what comes
 * sooner, for that is the end of a double tap. The time is the page's own, which a busy machine holds up as well.
 */
export const atFingersPace = (target: Locator): Promise<boolean> =>
  target.evaluate(
    async (it, sheet) => {
      if (!it.closest(sheet)) return false;
      await new Promise((resolve) => setTimeout(resolve, 450));
      return true;
    },
    SHEET,
    { timeout: 3_000 },
  );

/** What a journey does and sees; every step waits until it can be done and fails when it never can. */
export function createTraveller(page: Page, origin: string, pictures: string, name: string) {
  const named = (text: string | RegExp, place: Page | Locator) =>
    place
      .getByRole('button', { name: text, exact: true })
      .or(place.getByRole('tab', { name: text, exact: true }))
      .or(place.getByRole('link', { name: text, exact: true }))
      .or(place.getByLabel(text, { exact: true }))
      .or(place.getByText(text, { exact: true }))
      .filter({ visible: true });
  /** The sheet over all others comes first: a match that it covers costs some seconds. */
  const matchesOf = async (text: string | RegExp) => [
    ...(await named(text, page.locator(SHEET).last()).all()),
    ...(await named(text, page).all()),
  ];

  async function press(text: string | RegExp): Promise<void> {
    const end = Date.now() + patience;
    while (Date.now() < end) {
      for (const match of await matchesOf(text)) {
        try {
          await match.click({ trial: true, timeout: 3_000 });
          if (await atFingersPace(match)) await match.click({ trial: true, timeout: 3_000 });
        } catch {
          // Covered, moving or gone: the next match, or another round.
          continue;
        }
        // Not within the short time above: a press that came through and then took too long would be made twice.
        await match.click({ timeout: patience });
        return;
      }
      await page.waitForTimeout(50);
    }
    throw new Error(`nothing to press is named ${text}`);
  }

  async function pressInFrame(title: string | RegExp, text: string): Promise<void> {
    const frame = page
      .locator('iframe')
      .and(page.getByTitle(title, { exact: true }))
      .filter({ visible: true })
      .last();
    // What is around it slides in, which a press inside the frame would not wait for.
    await frame.hover({ timeout: patience });
    await frame.contentFrame().getByText(text, { exact: true }).last().click({ timeout: patience });
  }
  let taken = 0;
  const photograph = (title: string) =>
    page.screenshot({ path: `${pictures}/${`${name}-${title}`.replace(/[^\w-]+/g, '-')}.png` });

  /** Keeps a picture of the screen, and fails when the screen shuts out those who see or move in other ways. */
  async function picture(title = String(++taken)): Promise<void> {
    // What still moves has places and colours that it does not keep.
    await page.waitForTimeout(350);
    await photograph(title);
    const barriers = [...(await findBarriers(page)), ...(await findCutTexts(page))];
    assert.deepEqual(barriers, [], `picture "${title}"`);
  }

  return {
    page,
    /** Opens the host's page; the README tells what its address can set. */
    open: (settings: Record<string, string> = {}) =>
      page.goto(`${origin}/?${new URLSearchParams(settings)}`, { waitUntil: 'load' }),
    /** Presses the first of the matches that nothing covers: a sheet may show the same name as the page below it. */
    press,
    /** Presses a text in a web page inside the app, such as a lender's or the chat; the title is the page's name. */
    pressInFrame,
    /** Fills a field, known by its label or by what stands in it while it is empty. */
    type: (field: string | RegExp, text: string) =>
      page.getByLabel(field).or(page.getByPlaceholder(field)).first().fill(text, { timeout: patience }),
    /** Waits until a text can be seen. */
    sees: (text: string | RegExp) =>
      page.getByText(text).filter({ visible: true }).first().waitFor({ timeout: patience }),
    /** Waits until no such text can be seen. */
    async misses(text: string | RegExp): Promise<void> {
      const shown = page.getByText(text).filter({ visible: true });
      await shown.first().waitFor({ state: 'hidden', timeout: patience });
    },
    /** What the app has told its host, by the name of the host's function. */
    told: (to: string): Promise<unknown[][]> =>
      page.evaluate(
        (wanted) =>
          (globalThis as unknown as { HOST_EVENTS: HostEvent[] }).HOST_EVENTS.filter(
            (event) => event.to === wanted,
          ).map((event) => event.values),
        to,
      ),
    /** Waits until the condition holds on the page. */
    async waitsFor(condition: () => unknown): Promise<void> {
      await page.waitForFunction(condition, undefined, { timeout: patience });
    },
    picture,
    /** The same on the smallest phone as well. */
    async pictures(title: string): Promise<void> {
      const size = page.viewportSize()!;
      await picture(title);
      await page.setViewportSize(smallPhone);
      await picture(`${title}-small`);
      await page.setViewportSize(size);
    },
    photograph,
    equal(actual: unknown, expected: unknown): void {
      assert.deepEqual(actual, expected);
    },
  };
}
