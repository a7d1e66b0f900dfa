import { TIME_VALUES } from '../../common/tables/searchOptions';
import { writeClock } from '../../common/time/moments';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { DayField, FieldCard, FieldPair, HourField, PlaceField, ToggleRow } from '../fields/FormFields';
import { Picker } from '../fields/Picker';
import type { CarOperations, CarState } from './useCarForm';

/** Every full hour with its text, such as "10:00 AM". */
const hours = () =>
  TIME_VALUES.map(({ value }, hour) => ({
    value,
    text: writeClock(new Date(Date.UTC(2000, 0, 1, hour)), 'hh:mm A'),
  }));

export const getTimeText = (code: CarState['segments'][0]['time']): string =>
  hours().find(({ value }) => value === code)?.text ?? '';

type CarFieldsProps = {
  state: CarState;
  on: Pick<
    CarOperations,
    | 'tripClick'
    | 'toggleSameDropoffLocation'
    | 'displayCalendar'
    | 'displayTimePicker'
    | 'selectTimeHandler'
    | 'hideTimePicker'
  >;
  /** Label of the drop-off switch, and whether the switch is on. */
  toggle: { text?: string; isOn: boolean };
};

export function CarFields({ state, on, toggle }: CarFieldsProps) {
  const texts = widgetTexts();
  const { segments, selectedDates, isSameDropoffLocation, showPicker, calIndex } = state;
  const [pickUp, dropOff] = segments;
  const hourTitles = [texts.PickUpTime, texts.DropOffTime];
  const hour = (index: 0 | 1) => (
    <HourField
      caption={hourTitles[index]}
      hour={getTimeText(segments[index]?.time)}
      onPress={() => on.displayTimePicker(index, 0)}
    />
  );
  return (
    <>
      <FieldCard>
        <PlaceField
          caption={texts.PickUpCityAirportZip}
          place={pickUp?.originText ?? ''}
          iconName="location"
          onPress={() => on.tripClick('FROM')}
        />
      </FieldCard>
      <ToggleRow {...toggle} onToggle={on.toggleSameDropoffLocation} />
      <FieldCard>
        {!isSameDropoffLocation && (
          <PlaceField
            caption={texts.DropOffCityAirportZip}
            place={dropOff?.originText ?? ''}
            iconName="location"
            onPress={() => on.tripClick('TO')}
          />
        )}
        <FieldPair>
          <DayField caption={texts.Pickup} day={selectedDates[0]} onPress={() => on.displayCalendar(0, 0)} />
          <DayField caption={texts.DropOff} day={selectedDates[1]} onPress={() => on.displayCalendar(1, 0)} />
        </FieldPair>
        <FieldPair>
          {hour(0)}
          {hour(1)}
        </FieldPair>
      </FieldCard>
      {showPicker && (
        <Picker
          label={hourTitles[calIndex] ?? ''}
          options={hours()}
          selectedValue={String(segments[calIndex]?.time)}
          onSelect={on.selectTimeHandler}
          closeHandler={on.hideTimePicker}
        />
      )}
    </>
  );
}
