/*
 * Draws the hotel part of a hotel and car package, with its calendar, place and room pages. The
 * parent owns both the form and the collapsing state, because it combines them with the car
 * section and one shared search button. When collapsed, CollapsedForm replaces the hotel fields.
 */
import { View } from 'react-native';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { CollapsedForm, FormPages, type ProductForm, type ProductProps } from '../fields/FormPages';
import { roomRules } from '../fields/rooms';
import { roomsPage } from '../fields/roomsPage';
import type { useCollapsing } from '../fields/useCollapsing';
import { HotelFields } from '../hotel/HotelFields';
import type { usePackageStayForm } from './usePackageStayForm';

/**
 * A stay has one destination, so both entries of each place pair hold the same text and either
 * index gives the right one.
 */
function pages(): ProductForm {
  const texts = widgetTexts();
  return {
    type: 'HOTEL',
    isHotel: true,
    placeTitles: [texts.PackageWhere, texts.PackageWhere],
    placeholders: [texts.EnterDestination, texts.EnterDestination],
    dayTitles: [texts.SelectCheckInDate, texts.SelectCheckOutDate],
  };
}

/**
 * Passed in and not created here, so the parent can check the stay together with the car.
 */
type PackageHotelProps = Pick<ProductProps, 'resentTopVal'> & {
  stay: ReturnType<typeof usePackageStayForm>;
  collapsing: ReturnType<typeof useCollapsing>;
};

export function VacationHotelWidget({ stay: { state, on }, collapsing, resentTopVal }: PackageHotelProps) {
  const texts = widgetTexts();
  const { clearAll } = on;
  return (
    <View>
      {collapsing.IsWidgetCollapsible ? (
        <CollapsedForm on={on} />
      ) : (
        <HotelFields state={state} on={on} placeholder={texts.PackageDestination} />
      )}
      <FormPages
        form={pages()}
        state={state}
        on={on}
        collapsing={collapsing}
        resentTopVal={resentTopVal}
        dialog={roomsPage(state, { title: texts.HotelRooms, rules: roomRules('HC'), on, clearAll })}
      />
    </View>
  );
}
