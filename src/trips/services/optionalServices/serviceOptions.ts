import { isEnglish } from '../../../common/language';
import { getParsedData } from '../../../common/parsedData';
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

/** The app itself only contains English names, all others come from the resource texts. */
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
 * Returns the codes that have a label and that the airlines offer. The traveller's current code comes first if the
 * airlines do not offer it.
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
