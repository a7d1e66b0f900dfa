import { widgetTexts } from '../../search/calendar/calendarTexts';
import { SearchInputView } from '../../search/fields/SearchInputView';
import { TravelerPlaceHolder } from '../../search/fields/titles';
import { DayField, FieldCard, FieldPair, PlaceField } from '../fields/FormFields';
import { countTravellers, type HotelRoom } from '../fields/rooms';
import type { RoomOperations, RoomsState } from '../fields/useRooms';
import type { FormOperations } from '../fields/useSearchForm';

type RoomsFieldProps = { rooms: HotelRoom[]; onPress(): void };

export function RoomsField({ rooms, onPress }: RoomsFieldProps) {
  const { adults, children } = countTravellers(rooms);
  return (
    <SearchInputView
      isDate
      isRoom
      iconName="hotel2"
      placeholder={
        <TravelerPlaceHolder
          rooms={rooms}
          numOfAdults={adults}
          numOfChildren={children}
          resources={widgetTexts()}
        />
      }
      onInputPressed={onPress}
    />
  );
}

type HotelFieldsProps = {
  state: RoomsState;
  on: Pick<FormOperations, 'tripClick' | 'showCalendar'> & Pick<RoomOperations, 'showRoomSelector'>;
  placeholder?: string;
};

export function HotelFields({ state, on, placeholder }: HotelFieldsProps) {
  const texts = widgetTexts();
  const { segments, selectedDates, rooms } = state;
  return (
    <FieldCard>
      <PlaceField
        caption={placeholder}
        place={segments[0]?.originText ?? ''}
        iconName="location"
        onPress={() => on.tripClick('FROM')}
      />
      <FieldPair>
        <DayField caption={texts.Checkin} day={selectedDates[0]} onPress={on.showCalendar(0, 0)} />
        <DayField caption={texts.CheckOut} day={selectedDates[1]} onPress={on.showCalendar(1, 0)} />
      </FieldPair>
      <RoomsField rooms={rooms} onPress={on.showRoomSelector} />
    </FieldCard>
  );
}
