import { addToDate } from '../../../common/time/dates';
import { writeDate } from '../../../common/time/moments';

export type PromoTexts = {
  /** The offer. The amount is inserted between the first and the second "##". */
  text?: string;
  /** Wording of the offer in the checkout. */
  infoText?: string;
  subText?: string;
  subTextClickUrl?: string;
  urlPageName?: string;
  dealName?: string;
  copyButtonText?: string;
  /** Shown once the promo code has been copied. */
  thanksmessage?: string;
  footerContent?: string;
  offerExpires?: string;
  /** The terms, in two parts. */
  learnMore?: string;
  learnMore1?: string;
};

type ByCulture = { readonly [culture: string]: PromoTexts | undefined };
/** Services send either the record itself or a list that contains it. */
export type PromoContent = ByCulture | ByCulture[];

export const ENGLISH = 'en-us';
export const currentCulture = () => (globalThis.appSettings.pixelCulture || ENGLISH).toLowerCase();

export function textsIn(content: unknown, culture: string): PromoTexts | undefined {
  const record = (Array.isArray(content) ? content[0] : content) as ByCulture | null | undefined;
  return record?.[culture];
}

/** Replaces the date placeholders in the terms with today's date and the last day of the month. */
export function fillDates(text = ''): string {
  const today = new Date();
  const monthEnd = addToDate(new Date(today.getFullYear(), today.getMonth() + 1, 1), -1, 'day');
  const write = (date: Date) => writeDate(date, 'MMM DD, YYYY');
  return text
    .replace('#our-service-fees#', '')
    .replaceAll('#cur-date#', () => write(monthEnd))
    .replaceAll('#date#', () => write(today));
}
