import { useState } from 'react';
import { readDate } from '../../../../common/time/dates';
import { writeDate } from '../../../../common/time/moments';
import { convertToPassportDate, getDateFromPassport } from '../../../domain/boardingPass/passportFields';
import { DateTimePicker } from '../../kit/DateTimePicker';
import { CalendarIcon } from '../../kit/form/fieldIcons';
import { PickerField, type PickerFieldProps } from './PickerField';

/** Records without a date contain the first day of the year 1. */
const dateIfKnown = (date: Date) => (date.getFullYear() > 1 ? date : undefined);

export function DateField({ field, guid, isNewer, log, onChange }: PickerFieldProps) {
  const { id, value } = field;
  const activeDate = dateIfKnown(readDate(field.initActiveDate));
  const [isOpen, setOpen] = useState(false);
  const [isBackgroundSelectionDone, setBackgroundSelectionDone] = useState(!isNewer || Boolean(value));
  const dateParts = getDateFromPassport(value);
  const date = dateParts.year ? new Date(dateParts.year, dateParts.month, dateParts.date) : undefined;

  const close = () => {
    log('CLOSE_DATE_PICKER_PRESS', { id, guid }, [{ guid }]);
    setOpen(false);
  };
  const select = (chosen: Date, background = false) => {
    const text = convertToPassportDate(chosen);
    const values = { activeFieldId: id, date: text, guid };
    log('SELECT_DATE_PRESS', values, [values]);
    onChange(text, text);
    if (background) setBackgroundSelectionDone(true);
    else close();
  };

  return (
    <>
      <PickerField
        field={{ ...field, displayValue: field.displayValue && writeDate(date, 'MM/DD/YYYY') }}
        icon={<CalendarIcon />}
        onPress={() => {
          log('OPEN_DATE_PICKER_PRESS', { id, dateStr: value, guid });
          setOpen(true);
        }}
      />
      <DateTimePicker
        visible={isOpen}
        date={date ?? activeDate ?? new Date()}
        activeDate={activeDate}
        backgroundSelectionDone={isBackgroundSelectionDone}
        closeModal={() => {
          close();
          onChange(value, value);
        }}
        onSelectDate={select}
      />
    </>
  );
}
