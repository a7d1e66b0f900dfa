import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { latestOnly } from '../../../common/latestOnly';
import { themed, useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { FieldBox, LabelAbove, toldError, useFieldPlace, useFocus } from './FieldFrame';
import { useFormKit } from './FormKit';
import type { InputProps } from './fieldTypes';
import { formFieldStyles } from './formFieldStyles';
import { logChange } from './logChange';
import { MASKED } from './masks';
import { fetchAddress, readAddress, type Suggestion, suggestAddresses } from './places';
import type { BoundField } from './useField';

/** What reaches the field before this comes from the phone, not from the traveller. */
const ARMED_AFTER_MS = 1000;
const TYPING_MS = 300;
const LEAST_LETTERS = 3;

/** Suggestions for what is typed. Without the service the address is typed in full. */
function useSuggestions(country: string) {
  const [suggestions, setSuggestions] = useState<Suggestion[]>([]);
  const [latest] = useState(latestOnly);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const clear = () => {
    clearTimeout(timer.current);
    latest.cancel();
    setSuggestions([]);
  };
  useEffect(
    () => () => {
      clearTimeout(timer.current);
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
  return { suggestions, suggest, clear, latest };
}

/** The first line of the billing address. A chosen suggestion fills the rest of the address too. */
export function GooglePlaceApi(props: InputProps & { bound: BoundField }) {
  const { name, label, look, meta = {}, isCapture, selectedCountry = '', bound } = props;
  const { field, error, errorClass } = bound;
  const { setValue, trigger } = useFormKit();
  const colors = useColors();
  const styles = formFieldStyles(colors);
  const list = sheet(colors);
  const input = useRef<TextInput>(null);
  const { view, goOn } = useFieldPlace(name, () => input.current?.focus());
  const { suggestions, suggest, clear, latest } = useSuggestions(selectedCountry);
  const { hasFocus, onFocus, endFocus } = useFocus();
  const isArmed = useRef(false);
  useEffect(() => {
    const timer = setTimeout(() => {
      isArmed.current = true;
    }, ARMED_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);

  const choose = async ({ place_id }: Suggestion) => {
    clear();
    const { signal, isLatest } = latest.start();
    const components = await fetchAddress(place_id, signal).catch(() => null);
    // Without the details the typed text stays.
    if (!components?.length || !isLatest()) return;
    const address = readAddress(components);
    for (const part of ['state', 'city', 'postalCode', 'address1'] as const) {
      setValue(`billingInfo.${part}`, address[part]);
    }
    props.updatePriceForAdditionalServices?.(address.state, selectedCountry);
    for (const part of ['state', 'city', 'postalCode', 'address1']) void trigger(`billingInfo.${part}`);
  };

  return (
    <View ref={view} collapsable={false}>
      <LabelAbove look={look} label={label} />
      <FieldBox look={look} status={errorClass} hasFocus={hasFocus}>
        <TextInput
          autoCorrect={false}
          spellCheck={false}
          autoComplete={meta.autoComplete ?? 'street-address'}
          textContentType="streetAddressLine1"
          returnKeyType="next"
          onSubmitEditing={goOn}
          placeholder={look === 'above' ? undefined : label}
          placeholderTextColor={colors.textFaint}
          accessibilityLabel={label}
          {...toldError(name, error)}
          editable={!isCapture}
          ref={(element) => {
            input.current = element;
            field.ref(element);
          }}
          value={isCapture ? MASKED : String(field.value ?? '')}
          onChangeText={(text) => {
            if (!isArmed.current) return;
            bound.change(text);
            suggest(text);
          }}
          onFocus={onFocus}
          onBlur={() => {
            endFocus();
            field.onBlur();
            logChange(label);
          }}
          style={styles.text}
          testID="googleplace"
        />
      </FieldBox>
      {suggestions.length > 0 && (
        <View style={list.list}>
          {suggestions.map((suggestion) => (
            <PressArea key={suggestion.place_id} style={list.row} onPress={() => void choose(suggestion)}>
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
