import { widgetAnalytics } from '../events/adapter';
import { widgetEvents } from '../events/events';
import type { PlaceField, SuggestionRow } from './placeTypes';

export type SelectionRecord = {
  searchText: string;
  selectedLocation: SuggestionRow;
  firstElement?: SuggestionRow;
  segmentLable: PlaceField;
  selectionType: 'clicked';
};

export function logWith(event: keyof typeof widgetEvents, Values: unknown): void {
  const record = { ...widgetEvents[event], Values };
  widgetAnalytics.logEvent(record);
}

export function logSelectedLocation(record: SelectionRecord): void {
  const { firstElement, selectedLocation } = record;
  if (globalThis.FEATURES?.isLoggingQuorvelDataEnabled) logWith('locationSelected', record);
  if (!firstElement) return;
  const either = (mark: 'isPopularDestination' | 'isRecentSearchAutoSuggest') =>
    firstElement[mark] || selectedLocation[mark];
  if (either('isPopularDestination')) logWith('populardestinationSelected', record);
  if (either('isRecentSearchAutoSuggest')) logWith('recentsearchdestinationSelected', record);
}
