import { memo } from 'react';
import { Text, View } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { LiveText } from '../../common/ui/LiveRegion';
import { TapArea } from '../../common/ui/TapArea';
import { widgetAnalytics } from '../events/adapter';
import { type FormSkin, useFormSkin } from '../skins/widgetSkin';
import { Drawing, type DrawingName } from './placeDrawings';
import type { HighlightedText, SuggestionRow, SuggestKind } from './placeTypes';
import { plainText } from './suggestionRows';
import { suggestStyles, suggestTextStyles } from './suggestStyles';

type SuggestionItemProps = {
  suggestion: SuggestionRow;
  subType: SuggestKind;
  onSelected(suggestion: SuggestionRow): void;
};

type Mark = Extract<keyof FormSkin, `suggestItemIcon${string}`>;

const drawingOf = {
  suggestItemIconisNearMe: 'nearMe',
  suggestItemIconisAllAirports: 'allAirports',
  suggestItemIconAirport: 'airport',
  suggestItemIconCity: 'city',
  suggestItemIconLandmark: 'landmark',
  suggestItemIconDefault: 'allAirports',
  suggestItemIconairline: 'airline',
  suggestItemIconisChildLocation: 'childLocation',
  suggestItemIconisAnywhere: 'anywhere',
  suggestItemIconisPopularDestination: 'city',
} satisfies Record<Mark, DrawingName>;

const byType: Record<string, Mark> = {
  Airport: 'suggestItemIconAirport',
  City: 'suggestItemIconCity',
  Landmark: 'suggestItemIconLandmark',
  ZipCode: 'suggestItemIconLandmark',
};

function iconOf(row: SuggestionRow, kind: SuggestKind): Mark {
  if (kind === 'airline') return 'suggestItemIconairline';
  const isFlight = kind === 'air' || kind === 'vacation';
  if (isFlight && row.isChildLocation) return 'suggestItemIconisChildLocation';
  if (row.isNearMe) return 'suggestItemIconisNearMe';
  if (row.isAllAirports) return 'suggestItemIconisAllAirports';
  if (isFlight && row.isAnywhere) return 'suggestItemIconisAnywhere';
  if (isFlight && row.isPopularDestination) return 'suggestItemIconisPopularDestination';
  return byType[row.Type ?? ''] ?? 'suggestItemIconDefault';
}

/** A text with the typed part highlighted. */
function Marked({ text }: { text: string | HighlightedText }) {
  const { displayTextHighlight } = useFormSkin();
  if (typeof text === 'string') return text;
  const mark =
    text.mark === 'displayTextHighlight' ? displayTextHighlight : suggestStyles.headerTextHighlight;
  return text.pieces.map(({ key, text: piece, isMarked }) =>
    isMarked ? (
      <Text key={key} style={mark}>
        {piece}
      </Text>
    ) : (
      piece
    ),
  );
}

/**
 * One row of the suggestions: a place to choose, the header line of a group, both, or the notice that nothing matches.
 */
export const SuggestionItem = memo(({ suggestion, subType, onSelected }: SuggestionItemProps) => {
  const skin = useFormSkin();
  const styles = suggestTextStyles(useColors());
  const { HeaderText, DisplayText, isNoResult, isChildLocation, EventName } = suggestion;
  if (isNoResult) {
    return (
      <LiveText role="alert" style={styles.notice}>
        {plainText(HeaderText)}
      </LiveText>
    );
  }
  const select = () => {
    onSelected(suggestion);
    if (EventName) widgetAnalytics.logEvent({ Category: 'autosuggest', Action: EventName });
  };
  const icon = iconOf(suggestion, subType);

  return (
    <View style={suggestStyles.suggestItem}>
      {Boolean(plainText(HeaderText)) && (
        <Text style={styles.header} accessibilityRole="header">
          <Marked text={HeaderText!} />
        </Text>
      )}
      {Boolean(DisplayText) && (
        <TapArea
          style={({ pressed }) => [
            suggestStyles.suggestItemHolder,
            isChildLocation && suggestStyles.suggestItemChild,
            pressed && skin.tooltip,
          ]}
          onPress={select}
          accessibilityRole="button"
          accessibilityLabel={plainText(DisplayText)}
        >
          <View style={suggestStyles.suggestItemIcon}>
            <Drawing name={drawingOf[icon]} color={skin[icon].color} />
          </View>
          {/* The airports of a city differ only at the end of the text, so a narrow screen needs a second line. */}
          <Text style={styles.row} numberOfLines={2}>
            <Marked text={DisplayText!} />
          </Text>
        </TapArea>
      )}
    </View>
  );
});
