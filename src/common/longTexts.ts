import { isEnglish } from './language';

/** The culture's texts run longer, so that screens take the next smaller text size. */
export let isCulture = !isEnglish();

/** Notes this anew at the start of every settings change. The language itself is chosen in `flight/config/startup.ts`. */
export function updateCulture(): void {
  isCulture = !isEnglish();
}
