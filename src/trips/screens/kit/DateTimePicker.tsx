import { useEffect, useState } from 'react';
import { AlertModal } from '../../../kit/sheets/AlertModal';
import { DateWheel, pickerHasWindow } from '../../../platform/DateWheel';

export const PickerMode = { DATE: 'date', TIME: 'time' } as const;
export type PickerMode = (typeof PickerMode)[keyof typeof PickerMode];

type DateTimePickerProps = {
  visible: boolean;
  /** Value that the picker shows when it opens. */
  date: Date;
  mode?: PickerMode;
  minimumDate?: Date;
  /** Called when the traveller closes the picker without a choice. */
  closeModal: () => void;
  /** `background` is true if `activeDate` was selected without opening the picker. */
  onSelectDate: (date: Date, background?: boolean) => void;
  /** Date that is passed to `onSelectDate` without opening the picker, until `backgroundSelectionDone` is true. */
  activeDate?: Date;
  backgroundSelectionDone?: boolean;
};

export function DateTimePicker({ mode = PickerMode.DATE, ...props }: DateTimePickerProps) {
  const { visible, date, minimumDate, closeModal, onSelectDate, activeDate, backgroundSelectionDone } = props;
  const [draft, setDraft] = useState<Date | undefined>(date);
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setDraft(date);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new handler must not select the date again
  useEffect(() => {
    if (activeDate && !backgroundSelectionDone) onSelectDate(activeDate, true);
  }, [activeDate, backgroundSelectionDone]);

  // `AlertModal` also calls `onClose` after it has disappeared, even if a date was chosen.
  const closeIfVisible = () => {
    if (visible) closeModal();
  };
  const { PickDate, PickTime, Cancel, Confirm } = globalThis.iLn.SelfServeResources;
  const label = mode === PickerMode.TIME ? PickTime : PickDate;
  const renderWheel = (onChange: (date?: Date) => void) => (
    <DateWheel
      mode={mode}
      value={(pickerHasWindow ? undefined : draft) ?? date}
      minimumDate={minimumDate}
      onChange={onChange}
      onCancel={closeIfVisible}
      label={label}
    />
  );
  if (pickerHasWindow) return visible ? renderWheel((chosen) => chosen && onSelectDate(chosen)) : null;
  return (
    <AlertModal
      visible={visible}
      onClose={closeIfVisible}
      title={label}
      actions={[
        { text: Cancel, type: 'OUTLINE', onPress: closeIfVisible, testID: 'date-picker-cancel' },
        {
          text: Confirm,
          disabled: !draft,
          onPress: () => draft && onSelectDate(draft),
          testID: 'date-picker-confirm',
        },
      ]}
      testID="date-time-picker"
    >
      {renderWheel(setDraft)}
    </AlertModal>
  );
}
