import { widgetTexts } from '../../search/calendar/calendarTexts';
import { SearchButton } from '../../search/fields/SearchButton';
import { ValidationErrors } from '../../search/fields/ValidationErrors';
import { FormPage } from '../fields/FormFields';
import { CollapsedForm, FormPages, type ProductForm, type ProductProps } from '../fields/FormPages';
import { roomRules } from '../fields/rooms';
import { roomsPage } from '../fields/roomsPage';
import { useCollapsing } from '../fields/useCollapsing';
import { HotelFields } from './HotelFields';
import { useHotelForm } from './useHotelForm';

function pages(): ProductForm {
  const texts = widgetTexts();
  return {
    type: 'HOTEL',
    isHotel: true,
    placeTitles: [texts.WhereDoYouWantToStay, texts.WhereDoYouWantToStay],
    placeholders: [texts.CityAirportLandmark, texts.CityAirportLandmark],
    dayTitles: [texts.SelectCheckInDate, texts.SelectCheckOutDate],
  };
}

type HotelProps = ProductProps & {
  /** Searches by the location IDs of the newer place suggestions. */
  isHotelNewAutosuggest?: boolean;
};

export function HotelWidget({ show, resentTopVal, isHotelNewAutosuggest }: HotelProps) {
  const texts = widgetTexts();
  const { state, on, search, errors } = useHotelForm(isHotelNewAutosuggest);
  const collapsing = useCollapsing('collapsible_widget');
  /** Called by the phone's back button, which also expands a collapsed form. */
  const closePages = () => {
    if (collapsing.IsWidgetCollapsible) collapsing.closeCollapsedWidget();
    on.closePages();
    on.hideRoomSelector();
  };
  return (
    <FormPage show={show}>
      <ValidationErrors isModal errors={errors} clearErrors={on.clearSegmentErrors} />
      {collapsing.IsWidgetCollapsible ? (
        <CollapsedForm on={on} />
      ) : (
        <>
          <HotelFields state={state} on={on} placeholder={texts.CityAirportLandmark} />
          <SearchButton text={texts.SearchHotels} onPress={search} />
        </>
      )}
      <FormPages
        form={pages()}
        state={state}
        on={on}
        collapsing={collapsing}
        resentTopVal={resentTopVal}
        dialog={roomsPage(state, { title: texts.HotelRooms, rules: roomRules('hotel'), on })}
        onRequestClose={closePages}
      />
    </FormPage>
  );
}
