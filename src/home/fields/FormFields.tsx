/*
 * Supplies the building blocks of the search forms: fields for a place, a day and an hour, and the
 * cards, pairs and switch rows that arrange them. The fields hold no state. Each turns its value
 * into a title and a spoken label for SearchInputView, and a press only calls the parent, which
 * opens whatever page is needed. An empty value gives an empty title and leaves just the caption
 * to be spoken.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { fromStamp } from '../../common/time/dates';
import { useColors } from '../../common/ui/colors';
import { ToggleSwitch } from '../../common/ui/ToggleSwitch';
import { useIsCrowded } from '../../common/ui/useIsCrowded';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { SearchInputView } from '../../search/fields/SearchInputView';
import { DateTitle, LocationTitle, TimeTitle } from '../../search/fields/titles';
import { searchWidgetStyles } from '../../search/styles/searchWidgetStyles';
import { getMonDateYear } from '../../search/utils/dateTexts';

type FieldProps = { caption?: string; onPress(): void };

/**
 * Drops undefined and empty parts, so a field without a value is read as "Date" and not as "Date,
 * ".
 */
const spoken = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(', ');

/**
 * The spoken caption can differ from the visible one, for instance where the visible caption alone
 * would not tell two fields apart. It falls back to the visible caption.
 */
export function PlaceField({
  caption,
  place,
  iconName,
  spokenCaption = caption,
  onPress,
}: FieldProps & { place: string; iconName?: string; spokenCaption?: string }) {
  // A place of only spaces becomes empty here and counts as not chosen.
  const text = place.trim();
  return (
    <SearchInputView
      isLoc
      iconName={iconName}
      title={text && <LocationTitle location={text} />}
      placeholder={caption}
      label={spoken(spokenCaption, text)}
      onInputPressed={onPress}
    />
  );
}

/**
 * Undefined, null, an empty string and 0 all mean that no day is chosen, so a stamp of 0 cannot be
 * shown as a date.
 */
export function DayField({ caption, day, onPress }: FieldProps & { day?: number | null | '' }) {
  const text = day ? getMonDateYear(fromStamp(day), widgetTexts()) : '';
  return (
    <SearchInputView
      isDate
      iconName="calendarnew"
      title={text && <DateTitle dateVal={text} />}
      placeholder={caption}
      label={spoken(caption, text)}
      onInputPressed={onPress}
    />
  );
}

/**
 * The hour is shown and spoken exactly as given, so the caller must format it.
 */
export function HourField({ caption, hour, onPress }: FieldProps & { hour: string }) {
  return (
    <SearchInputView
      isTime
      iconName="clock"
      title={hour && <TimeTitle time={hour} />}
      placeholder={caption}
      label={spoken(caption, hour)}
      onInputPressed={onPress}
    />
  );
}

/** Scroll view around the fields of a search form. */
export const FormPage = ({ show = true, children }: { show?: boolean; children: ReactNode }) => (
  <ScrollView
    keyboardShouldPersistTaps="handled"
    overScrollMode="never"
    bounces={false}
    style={!show && styles.hidden}
    contentContainerStyle={styles.page}
  >
    {children}
  </ScrollView>
);

/**
 * The line colour fills the whole card, so each field must paint its own background to leave only
 * the gaps coloured.
 */
export function FieldCard({ children }: { children: ReactNode }) {
  const { border } = useColors();
  return <View style={[styles.card, { backgroundColor: border }]}>{children}</View>;
}

/** Two fields of a card side by side, or one below the other if the text is large. */
export function FieldPair({ children }: { children: [ReactNode, ReactNode] }) {
  const { border } = useColors();
  // When crowded, both the row direction and the equal flex are dropped, so the fields stack at
  // their natural height.
  const isCrowded = useIsCrowded();
  return (
    <View style={[styles.pair, !isCrowded && styles.row, { backgroundColor: border }]}>
      <View style={!isCrowded && styles.half}>{children[0]}</View>
      <View style={!isCrowded && styles.half}>{children[1]}</View>
    </View>
  );
}

/**
 * onToggle carries no new value: the parent flips isOn itself and passes it back.
 */
type ToggleRowProps = { text?: string; isOn: boolean; onToggle(): void };

/**
 * The text and the switch both call onToggle, which makes the whole row easier to hit.
 */
export function ToggleRow({ text = '', isOn, onToggle }: ToggleRowProps) {
  const { link } = useColors();
  return (
    <View style={[searchWidgetStyles.sameDropOffContainer, styles.toggle]}>
      {/* Hidden from screen readers, since the switch has the same label. */}
      <Text
        aria-hidden
        onPress={onToggle}
        suppressHighlighting
        style={[searchWidgetStyles.sameDropOffText, styles.toggleText]}
      >
        {text}
      </Text>
      <ToggleSwitch label={text} isOn={isOn} onToggle={onToggle} color={link} />
    </View>
  );
}

/** Returns the label of a search button, such as "Search flight + hotel". */
export const searchText = (product = ''): string =>
  `${widgetTexts().Search ?? ''} ${product.charAt(0).toLowerCase()}${product.slice(1)}`;

/**
 * Card and pair use the same gap of 1, so the line between two halves is as thick as the one
 * between rows.
 */
const styles = StyleSheet.create({
  hidden: { display: 'none' },
  page: { paddingVertical: 16, paddingHorizontal: 12 },
  // The card's background is visible as a line between the fields.
  card: { borderRadius: 10, overflow: 'hidden', gap: 1 },
  pair: { gap: 1 },
  row: { flexDirection: 'row' },
  half: { flex: 1 },
  toggle: { justifyContent: 'space-between', gap: 8, marginVertical: 8, paddingHorizontal: 4 },
  toggleText: { flex: 1, paddingVertical: 12 },
});
