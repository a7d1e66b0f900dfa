import {
  MINORS_ALONE_NOTICE_DAYS,
  MOST_MINORS_ALONE,
  YOUNGEST_CHILD,
  YOUNGEST_MINOR_ALONE,
} from '../../common/tables/searchLimits';
import { wholeNumber } from '../../common/text/wholeNumber';
import { daysBetween, fromStamp } from '../../common/time/dates';
import type { FlightSearchDetails, Segment } from '../store/types';
import type { FlightMessages } from './createFlightValidation';

// Rules for a search with children but no adult: whether this is allowed, where, from which age and for how many. The
// checkout checks whether a fare accepts them.

export type MinorsAloneOptions = {
  /** Maximum number of minors who may travel alone. Defaults to 3. */
  maxUmnrAllowed?: number;
  isAllowedUNMRInternational?: boolean;
};

const isWithoutAdult = ({ travelers }: FlightSearchDetails) => travelers.adults + travelers.seniors === 0;

/** True if a search may contain children without an adult. */
export const isSearchWidgetUMNREnable = (form?: FlightSearchDetails | null): boolean =>
  Boolean(
    form &&
      form.tripType !== 'MULTICITY' &&
      globalThis.torvikSetting?.ApplicationSettings?.EnableSearchWidgetUMNR,
  );

/**
 * True if a search must pass the checks of its children: their ages and, without an adult, whether they may travel
 * alone. A domestic search with an adult needs neither.
 */
export const isUMNRSearch = (form: FlightSearchDetails): boolean =>
  isSearchWidgetUMNREnable(form) && (!form.isDomesticSearch || isWithoutAdult(form));

export const minimumChildAge = (form: FlightSearchDetails): number =>
  form.isDomesticSearch && isSearchWidgetUMNREnable(form) && isWithoutAdult(form)
    ? YOUNGEST_MINOR_ALONE
    : YOUNGEST_CHILD;

export function canAddMinor(form: FlightSearchDetails, kind: 'CHILD' | 'INFANT'): boolean {
  if (!isSearchWidgetUMNREnable(form) || !isWithoutAdult(form)) return true;
  return kind === 'CHILD' && form.travelers.child !== MOST_MINORS_ALONE;
}

const isSimpleReturn = ([outbound, inbound, ...more]: Segment[]) =>
  Boolean(outbound && inbound) &&
  more.length === 0 &&
  inbound!.origin === outbound!.destination &&
  inbound!.destination === outbound!.origin;

/** Returns messages that explain why these children cannot travel alone. */
export function checkMinorsAlone(
  form: FlightSearchDetails,
  options: MinorsAloneOptions,
  texts: FlightMessages,
): string[] {
  const { segments, tripType, isOpenJaw } = form;
  if ((tripType === 'MULTICITY' || isOpenJaw) && !isSimpleReturn(segments)) {
    return [texts.unaccompaniedMinorMsgMulticity];
  }
  const maxCount = options.maxUmnrAllowed || MOST_MINORS_ALONE;
  const ages = form.travelers.childAge ?? [];
  const [first] = segments;
  const countries = [first?.originCountoryCode, first?.destinationCountoryCode];
  const messages: string[] = [];
  if (wholeNumber(form.travelers.child) > maxCount) messages.push(texts.unaccompaniedMinorMsgInvalidCount);
  else if (ages.length <= maxCount && ages.some((age) => age && Number(age) < YOUNGEST_MINOR_ALONE)) {
    messages.push(texts.minorsLessThan5YearsOfAge);
  }
  if (
    !options.isAllowedUNMRInternational &&
    countries.every(Boolean) &&
    countries.some((code) => code !== 'US')
  ) {
    messages.push(texts.unaccompaniedMinorMsgDomestic);
  }
  if (first?.date && daysBetween(new Date(), fromStamp(first.date)) < MINORS_ALONE_NOTICE_DAYS) {
    messages.push(texts.unaccompaniedMinorMsgDepartDate);
  }
  return messages;
}
