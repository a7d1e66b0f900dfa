import DateTimePicker from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';

export type DateWheelProps = {
  mode: 'date' | 'time';
  /** In the phone's own time zone. */
  value: Date;
  minimumDate?: Date;
  /** What is chosen now; nothing while it is no date, or one before the first. */
  onChange: (date: Date | undefined) => void;
  onCancel: () => void;
  /** What is being chosen. */
  label: string;
};

/** Android's picker brings its own window with its own buttons: its first change is the choice. */
export const pickerHasWindow = Platform.OS === 'android';

/** The phone's own control for a day or a time. */
export const DateWheel = ({ mode, value, minimumDate, onChange, onCancel, label }: DateWheelProps) => (
  <DateTimePicker
    mode={mode}
    value={value}
    minimumDate={minimumDate}
    display={pickerHasWindow ? 'default' : 'spinner'}
    themeVariant="light"
    onValueChange={(_, date) => onChange(date)}
    onDismiss={onCancel}
    accessibilityLabel={label}
  />
);
