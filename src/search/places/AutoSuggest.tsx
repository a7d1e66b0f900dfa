import { useEffect, useRef } from 'react';
import { ScrollView, Text, type TextInputProps, View } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { LiveRegion } from '../../common/ui/LiveRegion';
import { PressArea } from '../../common/ui/PressArea';
import { useKeyboardHeight } from '../../common/ui/useKeyboardHeight';
import { useFormSkin } from '../skins/widgetSkin';
import { AutoInput } from './AutoInput';
import { AutoSuggestions } from './AutoSuggestions';
import type { PlaceField, SuggestionRow } from './placeTypes';
import { RouteMark } from './RouteMark';
import { suggestStyles, suggestTextStyles } from './suggestStyles';
import { type SuggestLogic, type SuggestNotice, useAutoSuggest } from './useAutoSuggest';

type AutoSuggestProps = SuggestLogic & {
  /** True if the other field is shown as well. */
  showReturn?: boolean;
  /** Distinguishes the two fields for screen readers. */
  title: string;
  placeholder: string;
  extraProps?: TextInputProps;
  renderHeaderSection?(field: PlaceField): void;
  /** Called to move the focus to a field. */
  tripClick?(field: PlaceField, segIndex: number): void;
};

type SuggestionAreaProps = {
  suggestions: SuggestionRow[];
  notice?: SuggestNotice;
  retry(): void;
  onSelected(row: SuggestionRow): void;
} & Pick<AutoSuggestProps, 'field' | 'subType' | 'showReturn'>;

const texts = () => globalThis.iLn?.WidgetResources;

function Notice({ notice, retry }: Pick<SuggestionAreaProps, 'notice' | 'retry'>) {
  const styles = suggestTextStyles(useColors());
  const messages = {
    searching: texts()?.SuggestSearching,
    failed: texts()?.SuggestFailed,
    noMatch: texts()?.NoMatchRetry,
  };
  return (
    <LiveRegion role="status">
      {notice && <Text style={styles.notice}>{messages[notice]}</Text>}
      {notice === 'failed' && (
        <PressArea style={suggestStyles.retry} onPress={retry}>
          <Text style={styles.retry}>{texts()?.TryAgain}</Text>
        </PressArea>
      )}
    </LiveRegion>
  );
}

/** The suggestions below the input, with a notice while they are loading, after a failure, or if nothing matches. */
function SuggestionArea(props: SuggestionAreaProps) {
  const { suggestions, notice, field, subType, showReturn } = props;
  const list = useRef<ScrollView>(null);
  const keyboardHeight = useKeyboardHeight();
  // biome-ignore lint/correctness/useExhaustiveDependencies: new suggestions scroll the list back to the top
  useEffect(() => list.current?.scrollTo({ y: 0, animated: false }), [suggestions]);

  const place = field === 'FROM' ? suggestStyles.suggessionFrom : suggestStyles.suggessionTo;
  // The input already shows that a request is running, and the notice would move the visible rows down.
  const hasNotice = notice && !(notice === 'searching' && suggestions.length > 0);
  return (
    <ScrollView
      ref={list}
      style={showReturn ? place : suggestStyles.suggessionSingle}
      contentContainerStyle={[suggestStyles.listContent, { paddingBottom: keyboardHeight + 24 }]}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      overScrollMode="never"
      bounces={false}
    >
      <Notice notice={hasNotice ? notice : undefined} retry={props.retry} />
      <AutoSuggestions suggestions={suggestions} subType={subType} onSelected={props.onSelected} />
    </ScrollView>
  );
}

function FieldLabel(props: AutoSuggestProps) {
  const { field, segIndex, subType, title, searchtext, placeholder, tripClick } = props;
  const { searchInput } = useFormSkin();
  const styles = suggestTextStyles(useColors());
  const isOnRoute = subType === 'air' || subType === 'vacation';
  return (
    <View>
      {isOnRoute && <RouteMark field={field} isJoined />}
      <PressArea
        style={suggestStyles.pressArea}
        onPress={() => tripClick?.(field, segIndex)}
        accessibilityLabel={`${title} ${searchtext || placeholder}`}
        testID={props.extraProps?.id}
      >
        <View
          style={[
            suggestStyles.suggestInput,
            searchInput,
            isOnRoute ? suggestStyles.suggestInputPaded : suggestStyles.suggestInputUnPaded,
            { justifyContent: 'center' },
          ]}
        >
          <Text
            style={[suggestStyles.selectedLocationText, searchtext ? styles.chosen : styles.placeholder]}
            numberOfLines={1}
          >
            {searchtext || placeholder}
          </Text>
        </View>
      </PressArea>
    </View>
  );
}

/**
 * Picker for one location: an input with suggestions while focused, otherwise a label that requests the focus when
 * pressed.
 */
export function AutoSuggest(props: AutoSuggestProps) {
  const { field, focused, subType, showReturn } = props;
  const picker = useAutoSuggest(props);
  if (focused !== field) return <FieldLabel {...props} />;

  return (
    <>
      <AutoInput
        field={field}
        subType={subType}
        autofocus={focused}
        showReturn={showReturn}
        placeholder={props.placeholder}
        extraProps={props.extraProps}
        enableNearMe={props.enableNearMe}
        isBusy={picker.notice === 'searching'}
        handleText={picker.handleText}
        getAutoSuggest={picker.getAutoSuggest}
        renderHeaderSection={props.renderHeaderSection}
        handleDefaultSugesstion={picker.handleDefaultSugesstion}
        onEnterClick={picker.onEnterClick}
      />
      <SuggestionArea
        suggestions={picker.suggestions}
        notice={picker.notice}
        retry={picker.retry}
        onSelected={picker.onSelected}
        field={field}
        subType={subType}
        showReturn={showReturn}
      />
    </>
  );
}
