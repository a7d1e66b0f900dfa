import { isEnglish } from '../../../common/language';
import { getParsedData } from '../../../common/parsedData';
import { tripsState } from '../../domain/state/tripsState';
import type { ServiceLists } from './optionalServicesActions';
import { getAncillaryServiceListsSelector } from './optionalServicesSelectors';
import { MealPreferencesLabel, SpecialRequestsLabel } from './serviceCodes';

export type ServiceOption = { value: string; label?: string };

type Labels = Readonly<Record<string, string | undefined>>;

/** A table from code to label as a resource text holds it; one that cannot be read is empty. */
export function labelsIn(text?: string): Labels {
  const labels: unknown = getParsedData(text, {});
  return labels && typeof labels === 'object' && !Array.isArray(labels) ? (labels as Labels) : {};
}

type Names = Readonly<Record<string, string>>;

/** The names that the app brings are English. Other languages have theirs among the texts. */
const inOwnLanguage = (english: Names, none: string | undefined, text: string | undefined): Names =>
  isEnglish() ? english : ({ ...english, ...(none && { _Default: none }), ...labelsIn(text) } as Names);

/** What each code means, also that nothing is asked for. */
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

/** What can be asked for: the labelled codes that the airlines offer, after the traveller's own if they do not. */
function optionsOf(text: string | undefined, list: keyof ServiceLists, current?: string): ServiceOption[] {
  const labels = labelsIn(text);
  const entries = getAncillaryServiceListsSelector(tripsState())?.[list];
  const offered = Array.isArray(entries) ? new Set(entries.map(({ value }) => value)) : undefined;
  const codes = Object.keys(labels).filter((code) => !offered || offered.has(code));
  const isMissing = current && offered && !offered.has(current);
  return [...(isMissing ? [current] : []), ...codes].map((value) => ({ value, label: labels[value] }));
}

/** Read from the store as it is now: ask again at each draw. */
export const getMealPreferencesList = (current?: string): ServiceOption[] =>
  optionsOf(globalThis.iLn.SelfServeResources.MealPreferencesLabel, 'mealPreferances', current);
export const getSpecialRequestsList = (current?: string): ServiceOption[] =>
  optionsOf(globalThis.iLn.SelfServeResources.SpecialRequestsLabel, 'specialRequests', current);
