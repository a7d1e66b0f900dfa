import { addToDate } from '../../../common/dates';
import { writeDate } from '../../../common/moments';

/** What a promotion says in one language. */
export type PromoTexts = {
  /** The offer. Around the amount stand pieces joined by "##". */
  text?: string;
  /** The offer as the checkout words it. */
  infoText?: string;
  subText?: string;
  subTextClickUrl?: string;
  urlPageName?: string;
  dealName?: string;
  copyButtonText?: string;
  /** Said once the code has been copied. */
  thanksmessage?: string;
  footerContent?: string;
  offerExpires?: string;
  /** The terms, in two parts. */
  learnMore?: string;
  learnMore1?: string;
};

type ByCulture = { readonly [culture: string]: PromoTexts | undefined };
/** The services write the record itself or put it into a list. */
export type PromoContent = ByCulture | ByCulture[];

export const ENGLISH = 'en-us';
export const currentCulture = () => (globalThis.appSettings.pixelCulture || ENGLISH).toLowerCase();

export function textsIn(content: unknown, culture: string): PromoTexts | undefined {
  const record = (Array.isArray(content) ? content[0] : content) as ByCulture | null | undefined;
  return record?.[culture];
}

/** Terms name days by marks: today, and the last day of the month. */
export function fillDates(text = ''): string {
  const today = new Date();
  const monthEnd = addToDate(new Date(today.getFullYear(), today.getMonth() + 1, 1), -1, 'day');
  const write = (date: Date) => writeDate(date, 'MMM DD, YYYY');
  return text
    .replace('#our-service-fees#', '')
    .replaceAll('#cur-date#', () => write(monthEnd))
    .replaceAll('#date#', () => write(today));
}
