import { useEffect, useRef, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { latestOnly } from '../async/latestOnly';
import { themed, useColors } from '../ui/colors';
import { PressArea } from '../ui/PressArea';
import { useIsPicture } from '../ui/snapshotPage';
import {
  fetchAddress,
  LEAST_LETTERS,
  readAddress,
  type Suggestion,
  suggestAddresses,
} from './addressSuggestions';
import { errorProps, FieldBox, LabelAbove, useFieldPlace, useFocus } from './FieldFrame';
import { useFormKit } from './FormKit';
import type { InputProps } from './fieldTypes';
import { formFieldStyles } from './formFieldStyles';
import { MASKED } from './masks';
import type { BoundField } from './useField';

const TYPING_MS = 300;
/** Delay before the suggestions close, in ms, since pressing or tabbing to a suggestion leaves the field first. */
const LEAVING_MS = 200;

/** Fields that a selected suggestion fills, in this order. */
const PARTS = ['state', 'city', 'postalCode', 'address1'] as const;

/** If the service fails, the traveller types the whole address. */
function useSuggestions(country: string) {
  const [suggestions, setSuggestions] = useState<Suggestion[]>([]);
  const [latest] = useState(latestOnly);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const clear = () => {
    clearTimeout(timer.current);
    latest.cancel();
    setSuggestions([]);
  };
  const stay = () => clearTimeout(leaving.current);
  /** Closes the list unless the traveller moves into it. */
  const leave = () => {
    stay();
    leaving.current = setTimeout(clear, LEAVING_MS);
  };
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      clearTimeout(leaving.current);
      latest.cancel();
    },
    [latest],
  );
  const suggest = (text: string) => {
    clearTimeout(timer.current);
    if (text.trim().length < LEAST_LETTERS) {
      clear();
      return;
    }
    timer.current = setTimeout(() => {
      const { signal, isLatest } = latest.start();
      suggestAddresses(text, country, signal).then(
        (found) => isLatest() && setSuggestions(found),
        () => isLatest() && setSuggestions([]),
      );
    }, TYPING_MS);
  };
  return { suggestions, suggest, clear, stay, leave, latest };
}

/** Input for the first line of an address. A selected suggestion also fills the state, city and postal code. */
export function GooglePlaceApi(props: InputProps & { bound: BoundField }) {
  const { name, label, labelPosition, meta = {}, selectedCountry = '', bound } = props;
  const isCapture = useIsPicture(props.isCapture);
  const { field, error, errorClass } = bound;
  const { setValue, trigger, places, reportField } = useFormKit();
  const { getValues } = useFormContext();
  const colors = useColors();
  const styles = formFieldStyles(colors);
  const list = sheet(colors);
  const input = useRef<TextInput>(null);
  const { view, goOn } = useFieldPlace(name, () => input.current?.focus());
  const { suggestions, suggest, clear, stay, leave, latest } = useSuggestions(selectedCountry);
  const { hasFocus, onFocus, endFocus } = useFocus();
  const hasSuggestions = suggestions.length > 0;
  useEffect(() => {
    if (hasSuggestions) places.makeRoomBelow(name);
  }, [hasSuggestions, places, name]);

  const choose = async ({ place_id }: Suggestion) => {
    stay();
    clear();
    const { signal, isLatest } = latest.start();
    const group = name.slice(0, name.lastIndexOf('.'));
    const before = { ...getValues(group) };
    const components = await fetchAddress(place_id, signal).catch(() => null);
    // Keep the typed text if the details are missing or the country has changed in the meantime.
    if (!components?.length || !isLatest() || getValues(`${group}.country`) !== before.country) return;
    const address = readAddress(components);
    for (const part of PARTS) {
      const path = `${group}.${part}`;
      // Keep what was typed in the meantime.
      if (getValues(path) === before[part]) setValue(path, address[part]);
    }
    props.updatePriceForAdditionalServices?.(getValues(`${group}.state`), selectedCountry);
    for (const part of PARTS) void trigger(`${group}.${part}`);
  };

  return (
    <View ref={view} collapsable={false}>
      <LabelAbove labelPosition={labelPosition} label={label} />
      <FieldBox labelPosition={labelPosition} status={errorClass} hasFocus={hasFocus}>
        <TextInput
          autoCorrect={false}
          spellCheck={false}
          autoComplete={meta.autoComplete ?? 'street-address'}
          textContentType="streetAddressLine1"
          returnKeyType="next"
          onSubmitEditing={goOn}
          placeholder={labelPosition === 'above' ? undefined : label}
          placeholderTextColor={colors.textFaint}
          accessibilityLabel={label}
          {...errorProps(name, error)}
          editable={!isCapture}
          ref={(element) => {
            input.current = element;
            field.ref(element);
          }}
          value={isCapture ? MASKED : String(field.value ?? '')}
          onChangeText={(text) => {
            bound.change(text);
            suggest(text);
          }}
          onFocus={() => {
            stay();
            onFocus();
          }}
          onBlur={() => {
            leave();
            endFocus();
            field.onBlur();
            reportField(label);
          }}
          style={styles.text}
          testID="googleplace"
        />
      </FieldBox>
      {hasSuggestions && (
        <View style={list.list}>
          {suggestions.map((suggestion) => (
            <PressArea
              key={suggestion.place_id}
              style={list.row}
              onPressIn={stay}
              onFocus={stay}
              onBlur={leave}
              onPress={() => void choose(suggestion)}
            >
              <Text style={list.text}>{suggestion.description}</Text>
            </PressArea>
          ))}
        </View>
      )}
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    list: {
      marginTop: 4,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.border,
      backgroundColor: colors.card,
    },
    row: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 10, paddingVertical: 6 },
    text: { fontSize: 14, color: colors.text },
  }),
);
