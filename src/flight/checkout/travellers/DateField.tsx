import { useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import {
  ErrorLine,
  errorProps,
  FieldBox,
  LabelAbove,
  StatusMark,
  useFieldPlace,
  useFocus,
} from '../../../common/form/FieldFrame';
import type { FieldRule } from '../../../common/form/fieldTypes';
import { formFieldStyles } from '../../../common/form/formFieldStyles';
import { MASKED } from '../../../common/form/masks';
import { SelectBox } from '../../../common/form/SelectInput';
import { useField } from '../../../common/form/useField';
import { withColon } from '../../../common/text/withColon';
import { writeMask } from '../../../common/time/moments';
import { useColors } from '../../../common/ui/colors';
import { useIsPicture } from '../../../common/ui/snapshotPage';
import { useIsCrowded } from '../../../common/ui/useIsCrowded';
import { logEvent } from '../../analytics/logEvent';
import { getMonthList } from '../../config/helpers/monthList';
import { isDayFirst, knownDate } from './birthDates';

type Part = 'month' | 'day' | 'year';
type Parts = Record<Part, string>;

const split = (text: string): Parts => {
  const [month = '', day = '', year = ''] = text.split('/');
  return { month, day, year };
};
const join = ({ month, day, year }: Parts) => `${month}/${day ? day.padStart(2, '0') : ''}/${year}`;
const isFilled = ({ month, day, year }: Parts) => Boolean(month && day && year);

type DateFieldProps = {
  /** Name of the form value, which is always MM/DD/YYYY, whatever order is shown. */
  name: string;
  label: string;
  validate: FieldRule;
  isCapture?: boolean;
};

/** Holds the three parts of a date, and writes them to the form together. */
function useDateParts(name: string, validate: FieldRule) {
  const bound = useField({ name, validate });
  const { field } = bound;
  const value = knownDate(field.value as string | null) ?? '';
  const [parts, setParts] = useState(() => split(value));
  const [lastValue, setLastValue] = useState(value);
  const touched = useRef(new Set<Part>());
  // The value was changed elsewhere, such as by a saved traveller or the profile.
  if (value !== lastValue) {
    setLastValue(value);
    setParts(split(value));
  }

  const write = (next: Parts) => {
    const date = join(next);
    setLastValue(date);
    bound.change(date);
  };
  const type = (part: Part, text: string) => {
    const next = { ...parts, [part]: text };
    touched.current.add(part);
    setParts(next);
    // Writes a complete date at once, because a button outside the page may be pressed before the box loses focus.
    if (next.month && Number(next.day) && next.year.length === 4) write(next);
  };
  const leave = () => {
    // A date that is still being typed is not an error yet. Removing a part of a complete date is.
    if (!isFilled(parts) && !value && touched.current.size < 3) return;
    write(parts);
    setParts(split(join(parts)));
    field.onBlur();
  };
  return { ...bound, value, parts, type, leave };
}

type BoxProps = {
  name: string;
  caption: string;
  label: string;
  value: string;
  length: number;
  placeholder: string;
  error: string;
  isInvalid: boolean;
  isCapture?: boolean;
  /** Moves the focus to the next box when this one is full. False while a date is being corrected. */
  focusesNext: boolean;
  onType: (text: string) => void;
  onLeave: () => void;
};

function NumberBox(props: BoxProps) {
  const { name, caption, label, value, length, error, isInvalid, focusesNext } = props;
  const isCapture = useIsPicture(props.isCapture);
  const colors = useColors();
  const input = useRef<TextInput>(null);
  const { view, goOn } = useFieldPlace(name, () => input.current?.focus());
  const { hasFocus, onFocus, endFocus } = useFocus();
  return (
    <View ref={view} collapsable={false}>
      <LabelAbove labelPosition="above" label={caption} />
      <FieldBox labelPosition="above" status="" isInvalid={isInvalid} hasFocus={hasFocus}>
        <TextInput
          ref={input}
          value={isCapture ? MASKED : value}
          editable={!isCapture}
          onChangeText={(text) => {
            const digits = text.replace(/\D/g, '');
            props.onType(digits);
            if (focusesNext && digits.length === length && digits.length > value.length) goOn();
          }}
          onFocus={onFocus}
          onBlur={() => {
            endFocus();
            props.onLeave();
          }}
          onSubmitEditing={goOn}
          keyboardType="numeric"
          returnKeyType="done"
          autoCorrect={false}
          spellCheck={false}
          autoComplete="off"
          maxLength={length}
          placeholder={props.placeholder}
          placeholderTextColor={colors.textFaint}
          accessibilityLabel={`${withColon(label)} ${caption}`}
          {...errorProps(name, error)}
          style={formFieldStyles(colors).text}
        />
      </FieldBox>
    </View>
  );
}

/** Minimum screen width that fits the longest month name beside day and year. */
const FOR_ALL_BOXES = 360;

/** A date in three boxes: a list of months, the day and the year. */
export function DateFieldV2({ name, label, validate, isCapture }: DateFieldProps) {
  const { value, parts, type, leave, error, errorClass, showError } = useDateParts(name, validate);
  const { Month, Day, Year } = globalThis.iLn.TravelerResources;
  const { view } = useFieldPlace(name);
  const isCrowded = useIsCrowded(FOR_ALL_BOXES);
  const isInvalid = errorClass === 'error';
  const common = { label, error, isInvalid, isCapture };
  // A date that was still missing when "Continue" was pressed also counts as typed for the first time.
  const leads = !showError || !value;
  const log = (part: string) => logEvent({ Action: `${part}-change` });
  const monthBox = (
    <View key="month" style={isCrowded ? styles.wholeRow : styles.month}>
      <SelectBox
        {...common}
        name={`${name}#month`}
        label={`${withColon(label)} ${Month}`}
        heading={Month}
        labelPosition="above"
        status=""
        options={getMonthList()}
        value={parts.month}
        focusesNext={leads}
        onPick={(value) => type('month', value)}
        onLeave={() => log('Month')}
      />
    </View>
  );
  const dayBox = (
    <View key="day" style={styles.number}>
      <NumberBox
        {...common}
        // If the month comes next and is already chosen, its list need not open again.
        focusesNext={leads && !(isDayFirst() && Number(parts.month))}
        name={`${name}#day`}
        caption={Day}
        value={parts.day}
        length={2}
        placeholder={writeMask('DD')}
        onType={(text) => type('day', text)}
        onLeave={() => {
          leave();
          log('Day');
        }}
      />
    </View>
  );
  return (
    <View ref={view} collapsable={false} role="group" aria-label={label}>
      <View style={[styles.row, isCrowded && styles.wraps]}>
        {isDayFirst() ? [dayBox, monthBox] : [monthBox, dayBox]}
        <View style={styles.number}>
          <NumberBox
            {...common}
            focusesNext={leads}
            name={`${name}#year`}
            caption={Year}
            value={parts.year}
            length={4}
            placeholder={writeMask('YYYY')}
            onType={(text) => type('year', text)}
            onLeave={() => {
              leave();
              log('Year');
            }}
          />
        </View>
        {Boolean(errorClass) && (
          <View style={styles.status}>
            <StatusMark status={errorClass} />
          </View>
        )}
      </View>
      <ErrorLine name={name} error={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  wraps: { flexWrap: 'wrap' },
  month: { flex: 5 },
  wholeRow: { width: '100%' },
  number: { flex: 3 },
  // Overlaps the last caption, so that the boxes keep their width.
  status: { position: 'absolute', top: 0, right: -12 },
});
