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
      // The text in the key keeps a press that began before new suggestions arrived from choosing another place.
      // biome-ignore lint/suspicious/noArrayIndexKey: the same place can stand in two lists
      key={`${index} ${plainText(suggestion.DisplayText)}`}
      suggestion={suggestion}
      subType={subType}
      onSelected={onSelected}
    />
  ));
});
