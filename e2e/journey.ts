import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import type { HostEvent } from '../host/eventLog';
import { findAccessibilityErrors } from './accessibilityErrors';
import { smallPhone } from './browser';
import { findCutTexts } from './cutTexts';

export type Traveller = ReturnType<typeof createTraveller>;
export type Journey = { name: string; run: (traveller: Traveller) => Promise<void> };

export const journeys: Journey[] = [];

/** Registers a browser test that uses the app as a traveller does. Each journey runs in its own browser context. */
export function journey(name: string, run: Journey['run']): void {
  journeys.push({ name, run });
}

/** Time-out of a single step, in ms. Generous, for busy machines: a step that is possible never takes that long. */
const stepTimeout = 30_000;

const SHEET = '[aria-modal="true"]';

/**
 * If the target is in a sheet, waits longer than a double tap takes and returns true. Otherwise returns false at once.
 * The app may ignore a press right after a sheet has opened, as the second tap of a double tap. The timer runs in the
 * page, so a busy machine delays it as much as the app.
 */
export const waitOutDoubleTap = (target: Locator): Promise<boolean> =>
  target.evaluate(
    async (it, sheet) => {
      if (!it.closest(sheet)) return false;
      await new Promise((resolve) => setTimeout(resolve, 450));
      return true;
    },
    SHEET,
    { timeout: 3_000 },
  );

/** Actions and checks of a journey. Presses, inputs and waits fail after `stepTimeout`. */
export function createTraveller(page: Page, origin: string, pictures: string, name: string) {
  const named = (text: string | RegExp, place: Page | Locator) =>
    place
      .getByRole('button', { name: text, exact: true })
      .or(place.getByRole('tab', { name: text, exact: true }))
      .or(place.getByRole('link', { name: text, exact: true }))
      .or(place.getByLabel(text, { exact: true }))
      .or(place.getByText(text, { exact: true }))
      .filter({ visible: true });
  /** Returns the matches in the topmost sheet first, since trying one that the sheet covers takes seconds. */
  const matchesOf = async (text: string | RegExp) => [
    ...(await named(text, page.locator(SHEET).last()).all()),
    ...(await named(text, page).all()),
  ];

  async function press(text: string | RegExp): Promise<void> {
    const end = Date.now() + stepTimeout;
    while (Date.now() < end) {
      for (const match of await matchesOf(text)) {
        try {
          await match.click({ trial: true, timeout: 3_000 });
          if (await waitOutDoubleTap(match)) await match.click({ trial: true, timeout: 3_000 });
        } catch {
          // Covered, moving or gone. Try the next match, or search again.
          continue;
        }
        // Uses the long time-out: if a press that took effect timed out, it would be repeated.
        await match.click({ timeout: stepTimeout });
        return;
      }
      await page.waitForTimeout(50);
    }
    throw new Error(`no element named ${text} could be pressed`);
  }

  async function pressInFrame(title: string | RegExp, text: string): Promise<void> {
    const frame = page
      .locator('iframe')
      .and(page.getByTitle(title, { exact: true }))
      .filter({ visible: true })
      .last();
    // The frame may still be sliding in. A click inside it would not wait for that, but `hover` does.
    await frame.hover({ timeout: stepTimeout });
    await frame.contentFrame().getByText(text, { exact: true }).last().click({ timeout: stepTimeout });
  }
  let pictureCount = 0;
  const photograph = (title: string) =>
    page.screenshot({ path: `${pictures}/${`${name}-${title}`.replace(/[^\w-]+/g, '-')}.png` });

  /** Takes a screenshot and fails if the screen has accessibility barriers or cut-off texts. */
  async function picture(title = String(++pictureCount)): Promise<void> {
    // Let animations end first. Positions and colours are not final before.
    await page.waitForTimeout(350);
    await photograph(title);
    const findErrors = async () => [...(await findAccessibilityErrors(page)), ...(await findCutTexts(page))];
    let errors = await findErrors();
    if (errors.length) {
      // A notice may be sliding out at this moment. Real errors are still there afterwards.
      await page.waitForTimeout(600);
      errors = await findErrors();
    }
    assert.deepEqual(errors, [], `picture "${title}"`);
  }

  return {
    page,
    /** Opens the stand-in host. The README lists the settings of its URL. */
    open: (settings: Record<string, string> = {}) =>
      page.goto(`${origin}/?${new URLSearchParams(settings)}`, { waitUntil: 'load' }),
    /** Presses the first match that is not covered. A sheet and the page below it may contain the same name. */
    press,
    /** Presses a text in an embedded web page, such as a lender's or the chat. `title` is the title of its frame. */
    pressInFrame,
    type: (field: string | RegExp, text: string) =>
      page.getByLabel(field).or(page.getByPlaceholder(field)).first().fill(text, { timeout: stepTimeout }),
    sees: (text: string | RegExp) =>
      page.getByText(text).filter({ visible: true }).first().waitFor({ timeout: stepTimeout }),
    /** Waits until the text is no longer visible. */
    async misses(text: string | RegExp): Promise<void> {
      const shown = page.getByText(text).filter({ visible: true });
      await shown.first().waitFor({ state: 'hidden', timeout: stepTimeout });
    },
    /** Returns the arguments of every call that the app made to this host function. */
    told: (to: string): Promise<unknown[][]> =>
      page.evaluate(
        (hostFunction) =>
          (globalThis as unknown as { HOST_EVENTS: HostEvent[] }).HOST_EVENTS.filter(
            (event) => event.to === hostFunction,
          ).map((event) => event.values),
        to,
      ),
    /** Waits until the condition, which runs in the page, is true. */
    async waitsFor(condition: () => unknown): Promise<void> {
      await page.waitForFunction(condition, undefined, { timeout: stepTimeout });
    },
    picture,
    /** Like `picture`, and again in the size of the smallest phone. */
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
