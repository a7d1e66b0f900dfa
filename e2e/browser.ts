/*
 * Finds an installed Chromium or Chrome and starts it through Playwright, and holds the screen,
 * locale and time zone settings that imitate a phone.
 */
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

export function findBrowser(): string {
  // Returned unchecked, so a wrong path fails only at launch.
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  // Folder order outranks name order: `google-chrome` in the first folder beats `chromium` in the
  // second.
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      const path = join(folder, name);
      try {
        accessSync(path, constants.X_OK);
        return path;
      } catch {
        // Not in this folder. Try the next one.
      }
    }
  }
  throw new Error('Chromium not found. Add it to the PATH, or set CHROMIUM to the path of its file');
}

export const launchBrowser = (): Promise<Browser> => chromium.launch({ executablePath: findBrowser() });

/**
 * `day` in `days.ts` also takes its time zone from here.
 */
export const phone = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  locale: 'en-US',
  timezoneId: 'America/New_York',
};

/** Smallest screen that the app supports. */
export const smallPhone = { width: 320, height: 568 };
