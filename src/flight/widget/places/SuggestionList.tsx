import { memo } from 'react';
import { SuggestionItem } from './SuggestionRow';
import type { SuggestionRow, SuggestKind } from './types';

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
      // biome-ignore lint/suspicious/noArrayIndexKey: the same place can stand in two lists, and rows hold no state
      key={index}
      suggestion={suggestion}
      subType={subType}
      onSelected={onSelected}
    />
  ));
});
