import { memo } from 'react';
import type { SuggestionRow, SuggestKind } from './placeTypes';
import { SuggestionItem } from './SuggestionRow';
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
      // A finger that is down when other places come in must not choose the one that takes the row's place.
      // biome-ignore lint/suspicious/noArrayIndexKey: the same place can stand in two lists
      key={`${index} ${plainText(suggestion.DisplayText)}`}
      suggestion={suggestion}
      subType={subType}
      onSelected={onSelected}
    />
  ));
});
