import { StyleSheet, Text, View } from 'react-native';
import { PressArea } from '../../../../common/ui/PressArea';
import { useTextScale } from '../../../../platform/textScale';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { Drawing } from '../headerDrawings';
import { type DateKind, disableArrow, moveDate, renderDate, type TripDates } from './dateRules';

type DateBlockProps = {
  kind: DateKind;
  dates: TripDates;
  isChanged: boolean;
  isSearchCompleted: boolean;
  onChange(dates: TripDates): void;
  onOpen(): void;
};

const ARROWS = {
  [-1]: { labelKey: 'PreviousDate', drawing: 'previous' },
  1: { labelKey: 'NextDate', drawing: 'next' },
} as const;
const CLICKED = {
  departure: analyticsEvents.departDateArroweClicked,
  back: analyticsEvents.returnDateArroweClicked,
};

const ARROW = 36;
/** Width of the day and month below the weekday. */
const DAY = 50;
const WIDEST = 200;

/** Date between two arrows that move it by a day. */
export function DateBlock({ kind, dates, isChanged, isSearchCompleted, onChange, onOpen }: DateBlockProps) {
  const scale = useTextScale();
  const date = dates[kind];
  if (!date) return null;

  const arrow = (step: 1 | -1) => {
    const isDisabled = !isSearchCompleted || disableArrow(dates, kind, step);
    return (
      <PressArea
        style={styles.arrow}
        disabled={isDisabled}
        accessibilityState={{ disabled: isDisabled }}
        accessibilityLabel={globalThis.iLn.ListingResources[ARROWS[step].labelKey]}
        onPress={() => {
          logEvent(CLICKED[kind]);
          onChange(moveDate(dates, kind, step));
        }}
      >
        <View style={isDisabled && styles.faded}>
          <Drawing name={ARROWS[step].drawing} size={22} />
        </View>
      </PressArea>
    );
  };

  return (
    <View style={[styles.block, { minWidth: 2 * ARROW + DAY * scale, maxWidth: WIDEST * scale }]}>
      {arrow(-1)}
      <PressArea style={styles.date} disabled={!isSearchCompleted} onPress={onOpen}>
        <Text
          // A narrow phone has no room for a long weekday and month side by side.
          numberOfLines={2}
          allowFontScaling={Boolean(globalThis.allowAppFontScaling)}
          style={[styles.text, isChanged && isSearchCompleted && styles.changed]}
        >
          {renderDate(date).replace(/ (?=\S+$)/, '\u00a0')}
        </Text>
      </PressArea>
      {arrow(1)}
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '#fff3',
    borderRadius: 4,
  },
  arrow: { width: ARROW, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  date: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  text: { color: 'white', fontSize: 13, lineHeight: 17, textAlign: 'center' },
  changed: { fontWeight: 'bold' },
  faded: { opacity: 0.2 },
});
