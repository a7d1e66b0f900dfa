import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { latestOnly } from '../../common/async/latestOnly';
import { PlainInput } from '../../common/form/PlainInput';
import { logFailure } from '../../common/safeLog';
import { themed, useColors } from '../../common/ui/colors';
import { arrowsBetween } from '../../common/ui/keys';
import { PressArea } from '../../common/ui/PressArea';
import type { FilterWidgetProps } from './filterWidget';
import { fetchFlightNumbers } from './flightNumbers';

type FlightNumberProps = Pick<FilterWidgetProps, 'sid' | 'scrollTo'> & {
  /** Flight number that the results are filtered by, or empty. */
  flightNumber: string;
  /** Resolves to whether the filter was applied. */
  onFlightNumberSelect: (flightNumber: string) => Promise<boolean>;
};

const isSearchable = ({ length }: string) => length >= 2 && length <= 4;

function useSuggestions(sid: number | null) {
  const [flightNumbers, setFlightNumbers] = useState<string[]>([]);
  const [requests] = useState(latestOnly);
  const clear = () => {
    requests.cancel();
    setFlightNumbers([]);
  };
  const search = async (text: string) => {
    if (!isSearchable(text)) return clear();
    // A late response must neither replace newer suggestions nor reopen a closed list.
    const { isLatest } = requests.start();
    try {
      const found = await fetchFlightNumbers(sid, text);
      if (isLatest()) setFlightNumbers(found);
    } catch (error) {
      logFailure('Failed to load the flight numbers', error);
    }
  };
  return { flightNumbers, search, clear };
}

/** Filters by one flight, chosen from those whose number starts with the typed one. */
export function FlightNumberFilter(props: FlightNumberProps) {
  const { flightNumber, sid, onFlightNumberSelect, scrollTo } = props;
  const colors = useColors();
  const styles = sheet(colors);
  const label = globalThis.iLn.ListingResources.FlightNumber;
  const [text, setText] = useState(flightNumber);
  const { flightNumbers, search, clear } = useSuggestions(sid);

  const [previousNumber, setPreviousNumber] = useState(flightNumber);
  // The last number chosen here is already in the field, where something else may be typed by now.
  const [lastChosen, setLastChosen] = useState(flightNumber);
  if (previousNumber !== flightNumber) {
    setPreviousNumber(flightNumber);
    if (flightNumber !== lastChosen) setText(flightNumber);
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list closes only when the filter is removed
  useEffect(() => {
    if (!flightNumber && lastChosen) clear();
  }, [flightNumber]);

  const area = useRef<View>(null);
  const isOpen = flightNumbers.length > 0;
  useEffect(() => {
    // The field is at the end of the tab, so its list would open out of view.
    if (isOpen) scrollTo(area);
  }, [isOpen, scrollTo]);

  const latest = useRef(flightNumber);
  latest.current = flightNumber;
  const choose = async (chosen: string) => {
    setText(chosen);
    setLastChosen(chosen);
    clear();
    if (!(await onFlightNumberSelect(chosen))) setText(latest.current);
  };
  const type = (typed: string) => {
    if (!typed && flightNumber) return void choose('');
    setText(typed);
    void search(typed);
  };
  return (
    <View ref={area} style={styles.area} {...arrowsBetween(['button'], true)}>
      <PlainInput
        value={text}
        onChangeText={type}
        placeholder={label}
        placeholderTextColor={colors.textFaint}
        aria-label={label}
        autoCorrect={false}
        style={styles.input}
      />
      {flightNumbers.map((number) => (
        <PressArea key={number} onPress={() => void choose(number)} style={styles.suggestion}>
          <Text style={styles.number}>{number}</Text>
        </PressArea>
      ))}
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    area: { marginTop: 12 },
    input: {
      height: 48,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: colors.controlBorder,
      fontSize: 16,
      color: colors.text,
      backgroundColor: colors.card,
    },
    suggestion: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: 12,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.border,
    },
    number: { fontSize: 16, color: colors.text },
  }),
);
