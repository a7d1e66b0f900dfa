import { isEnglish } from './language';

/** True for languages with longer texts, for which screens use a smaller text size. */
export let isCulture = !isEnglish();

/**
 * Updates `isCulture` at the start of every settings change. The language itself is chosen in
 * `flight/config/startup.ts`.
 */
export function updateCulture(): void {
  isCulture = !isEnglish();
}
