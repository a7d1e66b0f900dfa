import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Keyboard, TextInput, type TextInputProps, View } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { useFormSkin } from '../skins/widgetSkin';
import { widgetPlatform } from '../styles/widgetPlatform';
import { offersLists } from './defaultLists';
import { useFirstFlight } from './pickerStore';
import type { PlaceField, SuggestKind } from './placeTypes';
import { RouteMark } from './RouteMark';
import { suggestStyles } from './suggestStyles';

type AutoInputProps = {
  field: PlaceField;
  subType: SuggestKind;
  /** The field that has the focus. */
  autofocus?: PlaceField;
  /** True if the other field is shown as well. */
  showReturn?: boolean;
  value?: string;
  placeholder?: string;
  /** Override the input's own props. */
  extraProps?: TextInputProps;
  enableNearMe?: boolean;
  isBusy?: boolean;
  handleText(text: string): void;
  getAutoSuggest(text: string): void;
  renderHeaderSection?(field: PlaceField): void;
  handleDefaultSugesstion(originCode: string): void;
  onEnterClick(): void;
};

const FORBIDDEN_CHARACTERS = /[!@#$%^&*()?":{}|<>]/;
const ANDROID_FOCUS_DELAY_MS = 100;

/**
 * Text input of the focused field. Keeps its own text, so that typed letters appear at once, however slow the services
 * are.
 */
export function AutoInput(props: AutoInputProps) {
  const { field, subType, autofocus, value, placeholder, enableNearMe } = props;
  const colors = useColors();
  const skin = useFormSkin();
  const input = useRef<TextInput>(null);
  const [isFocused, setIsFocused] = useState(autofocus === field);
  const [inputValue, setInputValue] = useState(autofocus === field ? '' : (value ?? ''));
  const firstFlight = useFirstFlight();
  const isOnRoute = subType === 'air' || subType === 'vacation';

  useEffect(() => {
    if (!widgetPlatform.isAndroid) return;
    // A modal that still slides in would take the focus away again.
    const timer = setTimeout(() => input.current?.focus(), ANDROID_FOCUS_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);

  const offerDefaults = () => {
    if (!inputValue && offersLists(field, firstFlight)) props.handleDefaultSugesstion(firstFlight.originText);
  };
  const focus = () => {
    if (enableNearMe) props.getAutoSuggest('');
    setIsFocused(true);
    props.renderHeaderSection?.(field);
    offerDefaults();
  };
  const change = (text: string) => {
    if (FORBIDDEN_CHARACTERS.test(text)) return;
    setInputValue(text);
    props.handleText(text);
  };
  const submit = () => {
    props.onEnterClick();
    Keyboard.dismiss();
  };

  return (
    <View style={suggestStyles.pressArea}>
      {isOnRoute && <RouteMark field={field} isJoined={props.showReturn} />}
      <TextInput
        ref={input}
        style={[
          skin.searchInput,
          isOnRoute ? suggestStyles.suggestInputPaded : suggestStyles.suggestInputUnPaded,
          isFocused
            ? [suggestStyles.suggestInputFocused, skin.suggestInputFocused, skin.autoSuggestion]
            : suggestStyles.styleToHide,
          { color: colors.text },
        ]}
        autoFocus={!widgetPlatform.isAndroid}
        autoCorrect={false}
        autoCapitalize="words"
        returnKeyType="search"
        submitBehavior="submit"
        value={inputValue}
        placeholder={placeholder}
        placeholderTextColor={colors.textSoft}
        accessibilityLabel={placeholder}
        onFocus={focus}
        onPress={offerDefaults}
        onChangeText={change}
        onSubmitEditing={submit}
        {...props.extraProps}
      />
      {props.isBusy && (
        <ActivityIndicator
          style={suggestStyles.busy}
          size="small"
          color={colors.link}
          accessibilityLabel={globalThis.iLn?.WidgetResources?.SuggestSearching}
        />
      )}
    </View>
  );
}
