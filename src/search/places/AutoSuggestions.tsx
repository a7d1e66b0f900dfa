import { memo } from 'react';
import type { SuggestionRow, SuggestKind } from './placeTypes';
import { SuggestionItem } from './SuggestionItem';
import { plainText } from './suggestionRows';

const MOST_AIRLINES = 11;

type AutoSuggestionsProps = {
  suggestions: SuggestionRow[];
  subType: SuggestKind;
  onSelected(suggestion: SuggestionRow): void;
};

export const AutoSuggestions = memo(({ suggestions, subType, onSelected }: AutoSuggestionsProps) => {
  const shown = subType === 'airline' ? suggestions.slice(0, MOST_AIRLINES) : suggestions;
  return shown.map((suggestion, index) => (
    <SuggestionItem
      // With the text in the key, a press that began on an old suggestion cannot choose the new one in its place.
      // biome-ignore lint/suspicious/noArrayIndexKey: the same place may be listed twice
      key={`${index} ${plainText(suggestion.DisplayText)}`}
      suggestion={suggestion}
      subType={subType}
      onSelected={onSelected}
    />
  ));
});
