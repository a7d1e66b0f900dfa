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

export function logWidgetEvent(event: keyof typeof widgetEvents, Values: unknown): void {
  const record = { ...widgetEvents[event], Values };
  widgetAnalytics.logEvent(record);
}

export function logSelectedLocation(record: SelectionRecord): void {
  const { firstElement, selectedLocation } = record;
  if (globalThis.FEATURES?.isLoggingQuorvelDataEnabled) logWidgetEvent('locationSelected', record);
  if (!firstElement) return;
  const either = (mark: 'isPopularDestination' | 'isRecentSearchAutoSuggest') =>
    firstElement[mark] || selectedLocation[mark];
  if (either('isPopularDestination')) logWidgetEvent('populardestinationSelected', record);
  if (either('isRecentSearchAutoSuggest')) logWidgetEvent('recentsearchdestinationSelected', record);
}
