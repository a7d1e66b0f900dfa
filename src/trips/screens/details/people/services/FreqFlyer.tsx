/*
 * Draws the card of one airline with the traveller's frequent-flyer number, either as an input or
 * as read-only text. The card keeps no state: typed text is reported with the card's `index` and
 * comes back through `frequentFlyerValues`. A number on file fills the field when nothing has been
 * typed, and it also locks the field.
 */
import { StyleSheet, View } from 'react-native';
import { AirlineLogo } from '../../../../../common/ui/AirlineLogo';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../../common/ui/normalize';
import { Touchable } from '../../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../../kit/text/ResponsiveText';
import { capitalizeEachWord } from '../../../../../kit/text/textUtils';
import { kitThemed, useKitColors } from '../../../../../kit/theme/look';
import type { FrequentFlyerEntry } from '../../../../services/optionalServices/serviceChanges';
import { FormField } from '../../../kit/form/TripsFormField';

type FreqFlyerProps = {
  airlineCode?: string;
  airlineName?: string;
  /** Position of this card's number in `frequentFlyerValues`. */
  index: number;
  /**
   * Owned by the parent. An entry may be missing for this `index`; the card then falls back to the
   * number on file.
   */
  frequentFlyerValues: readonly FrequentFlyerEntry[];
  /** Airline code → frequent-flyer number on file. */
  freqFlightNoMap: Readonly<Record<string, string | undefined>>;
  placeholder?: string;
  /**
   * Without this callback, typed text is dropped.
   */
  onFrequentFlyerValueChange?: (index: number, number: string) => void;
  disable?: boolean;
  /** Makes the card read-only. */
  readable?: boolean;
  /**
   * Called for a press on the card or on its field. Without it the card itself does not react to
   * presses.
   */
  onPress?: () => void;
  testID?: string;
};

export function FreqFlyer({ airlineCode = '', airlineName = '', index, ...props }: FreqFlyerProps) {
  const styles = freqFlyerStyles(useKitColors());
  // Found by airline code, unlike the typed value, which is found by position.
  const onFile = props.freqFlightNoMap[airlineCode];
  const name = capitalizeEachWord(airlineName);
  // The field shows the first non-empty of typed value, number on file and, on a read-only card,
  // the placeholder. With "4" on file and a typed value of `''`, it shows "4". An editable card
  // passes the placeholder only as a hint, since as a value it would become text the user has to
  // delete. The closing `''` keeps the value a string when all of these are missing.
  return (
    <Touchable
      haptics
      onPress={props.onPress}
      disabled={!props.onPress}
      style={[styles.card, props.readable && styles.readable]}
      testID={props.testID}
    >
      {Boolean(airlineCode) && <AirlineLogo code={airlineCode} style={styles.logo} />}
      <View style={styles.column}>
        <ResponsiveText style={styles.name} numberOfLines={1}>
          {name}
        </ResponsiveText>
        <FormField
          type={props.readable ? 'TEXT' : 'TEXT_INPUT'}
          value={
            props.frequentFlyerValues[index]?.value || onFile || (props.readable && props.placeholder) || ''
          }
          placeholder={props.placeholder}
          accessibilityLabel={name}
          disable={props.readable || Boolean(onFile) || props.disable}
          onValueChange={(_: string, text: string) => props.onFrequentFlyerValueChange?.(index, text)}
          onPress={props.onPress}
          containerStyle={styles.field}
        />
      </View>
    </Touchable>
  );
}

/**
 * `readable` follows `card` in the style list, so its undefined background clears the highlight
 * and the border takes over. The fixed width keeps cards equal however long the airline name is;
 * the name is cut to one line.
 */
const freqFlyerStyles = kitThemed((colors) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      gap: normalizeWidth(12),
      width: normalizeWidth(220),
      minHeight: normalizeHeight(90),
      paddingHorizontal: normalizeWidth(8),
      paddingVertical: normalizeHeight(12),
      borderRadius: 8,
      backgroundColor: colors.HighlightBackground,
    },
    readable: { backgroundColor: undefined, borderWidth: 1, borderColor: '#B4BDE9' },
    logo: { width: normalize(30), height: normalize(30) },
    column: { flex: 1, gap: normalizeHeight(10) },
    name: { fontSize: 14, fontWeight: '400', color: colors.Text.Tertiary },
    field: { backgroundColor: colors.Light },
  }),
);
