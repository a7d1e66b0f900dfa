import { useEffect, useState } from 'react';
import { AlertModal } from '../../../kit/sheets/AlertModal';
import { DateWheel, pickerHasWindow } from '../../../platform/DateWheel';

export const PickerMode = { DATE: 'date', TIME: 'time' } as const;
export type PickerMode = (typeof PickerMode)[keyof typeof PickerMode];

type DateTimePickerProps = {
  visible: boolean;
  /** What the picker shows when it opens. */
  date: Date;
  mode?: PickerMode;
  minimumDate?: Date;
  /** The traveller left without a choice. */
  closeModal: () => void;
  /** `background` tells that `activeDate` was taken without the picker being open. */
  onSelectDate: (date: Date, background?: boolean) => void;
  /** A date that counts as chosen until `backgroundSelectionDone` says that it was taken. */
  activeDate?: Date;
  backgroundSelectionDone?: boolean;
};

/** The platform's picker for a day or a time, over the page. */
export function DateTimePicker({ mode = PickerMode.DATE, ...props }: DateTimePickerProps) {
  const { visible, date, minimumDate, closeModal, onSelectDate, activeDate, backgroundSelectionDone } = props;
  const [draft, setDraft] = useState<Date | undefined>(date);
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setDraft(date);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: another handler is no reason to choose once more
  useEffect(() => {
    if (activeDate && !backgroundSelectionDone) onSelectDate(activeDate, true);
  }, [activeDate, backgroundSelectionDone]);

  // The box says so too when it is gone, also after a choice.
  const leave = () => {
    if (visible) closeModal();
  };
  const { PickDate, PickTime, Cancel, Confirm } = globalThis.iLn.SelfServeResources;
  const label = mode === PickerMode.TIME ? PickTime : PickDate;
  const wheel = (onChange: (date?: Date) => void) => (
    <DateWheel
      mode={mode}
      value={(pickerHasWindow ? undefined : draft) ?? date}
      minimumDate={minimumDate}
      onChange={onChange}
      onCancel={leave}
      label={label}
    />
  );
  if (pickerHasWindow) return visible ? wheel((chosen) => chosen && onSelectDate(chosen)) : null;
  return (
    <AlertModal
      visible={visible}
      onClose={leave}
      title={label}
      actions={[
        { text: Cancel, type: 'OUTLINE', onPress: leave, testID: 'date-picker-cancel' },
        {
          text: Confirm,
          disabled: !draft,
          onPress: () => draft && onSelectDate(draft),
          testID: 'date-picker-confirm',
        },
      ]}
      testID="date-time-picker"
    >
      {wheel(setDraft)}
    </AlertModal>
  );
}
