import DateTimePicker from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';

export type DateWheelProps = {
  mode: 'date' | 'time';
  /** In the phone's own time zone. */
  value: Date;
  minimumDate?: Date;
  /** Called with the current choice, or with undefined while that is not a date or is before the minimum. */
  onChange: (date: Date | undefined) => void;
  onCancel: () => void;
  /** Name of the control for screen readers. */
  label: string;
};

/** Android's picker opens its own window with its own buttons, so its first change is the final choice. */
export const pickerHasWindow = Platform.OS === 'android';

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
