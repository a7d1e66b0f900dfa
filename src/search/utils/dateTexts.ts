import { writeDate } from '../../common/time/moments';

/** Group of the app's texts that contains the month and weekday names in the user's language. */
export type DateTexts = Readonly<Record<string, string | undefined>>;

const DAY_FIRST = 'dd mmm, yyyy';

export const settings = () => globalThis.torvikSetting?.ApplicationSettings;
export const portalMask = () => settings()?.longDate || 'mmm dd, yyyy';

export const portalDay = () => (portalMask() === DAY_FIRST ? 'DD MMM' : 'MMM DD');

export const getDateMonthYear = (date: Date, texts?: DateTexts): string =>
  writeDate(date, `${portalDay()}, YYYY`, texts);
export const getMonDateYear = (date: Date, texts?: DateTexts): string =>
  writeDate(date, 'MMM DD, YYYY', texts);
