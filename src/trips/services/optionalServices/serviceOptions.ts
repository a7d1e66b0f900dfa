import { getParsedData } from '../../../common/storage/parsedData';
import { isEnglish } from '../../../common/text/language';
import { tripsState } from '../../domain/state/tripsState';
import type { ServiceLists } from './optionalServicesActions';
import { getAncillaryServiceListsSelector } from './optionalServicesSelectors';
import { MealPreferencesLabel, SpecialRequestsLabel } from './serviceCodes';

export type ServiceOption = { value: string; label?: string };

type Labels = Readonly<Record<string, string | undefined>>;

/** Parses a resource text that maps codes to labels. */
export function labelsIn(text?: string): Labels {
  const labels: unknown = getParsedData(text, {});
  return labels && typeof labels === 'object' && !Array.isArray(labels) ? (labels as Labels) : {};
}

type Names = Readonly<Record<string, string>>;

/** The names in `serviceCodes.ts` are English. For other languages, the resource texts contain the names. */
const inOwnLanguage = (english: Names, none: string | undefined, text: string | undefined): Names =>
  isEnglish() ? english : ({ ...english, ...(none && { _Default: none }), ...labelsIn(text) } as Names);

/** Returns the name of each meal code, including the code for no meal request. */
export const mealNames = (): Names =>
  inOwnLanguage(
    MealPreferencesLabel,
    globalThis.iLn.MealNames?.NOMEALSERVICENEEDED,
    globalThis.iLn.SelfServeResources.MealPreferencesLabel,
  );
export const specialRequestNames = (): Names =>
  inOwnLanguage(
    SpecialRequestsLabel,
    globalThis.iLn.AssistanceNames?.NOSPECIALSERVICENEEDED,
    globalThis.iLn.SelfServeResources.SpecialRequestsLabel,
  );

/**
 * Returns the codes that have a label and are in the service's list, or all codes with a label until that list has
 * loaded. If the list lacks the traveller's current code, that code comes first.
 */
function optionsOf(text: string | undefined, list: keyof ServiceLists, current?: string): ServiceOption[] {
  const labels = labelsIn(text);
  const entries = getAncillaryServiceListsSelector(tripsState())?.[list];
  const offered = Array.isArray(entries) ? new Set(entries.map(({ value }) => value)) : undefined;
  const codes = Object.keys(labels).filter((code) => !offered || offered.has(code));
  const isMissing = current && offered && !offered.has(current);
  return [...(isMissing ? [current] : []), ...codes].map((value) => ({ value, label: labels[value] }));
}

/** Reads the current state of the store, so call this function on every render. */
export const getMealPreferencesList = (current?: string): ServiceOption[] =>
  optionsOf(globalThis.iLn.SelfServeResources.MealPreferencesLabel, 'mealPreferances', current);
export const getSpecialRequestsList = (current?: string): ServiceOption[] =>
  optionsOf(globalThis.iLn.SelfServeResources.SpecialRequestsLabel, 'specialRequests', current);
