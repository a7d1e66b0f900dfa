/*
 * Draws the search form for a flight package and connects it to the pages on which its values are
 * chosen. useFlightPackageForm supplies the state, the operations and the search; the fields here
 * show the state and pass presses back to those operations. `tripType` decides between rooms and
 * travellers, the limits of the room page and the text of the search button. In the collapsed
 * layout neither the fields nor the room page are built, and CollapsedForm takes their place.
 */
import { StyleSheet, View } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { Icon } from '../../common/ui/Icon';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { cabinText } from '../../search/fields/CabinChoices';
import { OnDSwipeView, SeparatorView } from '../../search/fields/routeFieldParts';
import { SearchButton } from '../../search/fields/SearchButton';
import { SearchInputView } from '../../search/fields/SearchInputView';
import { TravelerPlaceHolderFlight } from '../../search/fields/titles';
import { ValidationErrors } from '../../search/fields/ValidationErrors';
import { useFormSkin } from '../../search/skins/widgetSkin';
import { DayField, FieldCard, FieldPair, PlaceField, searchText } from '../fields/FormFields';
import { CollapsedForm, FormPages, type ProductForm, type ProductProps } from '../fields/FormPages';
import { countTravellers, roomRules } from '../fields/rooms';
import { roomsPage } from '../fields/roomsPage';
import { useCollapsing } from '../fields/useCollapsing';
import { RoomsField } from '../hotel/HotelFields';
import { type FlightPackageKind, useFlightPackageForm } from './useFlightPackageForm';

/**
 * Built by a function, so the texts are read during rendering and not while the module loads. In
 * each pair, index 0 belongs to the departure and index 1 to the destination or the return.
 */
function pages(): ProductForm {
  const texts = widgetTexts();
  return {
    type: 'DYNAMIC_PACKAGE',
    findNextField: true,
    placeTitles: [texts.FromWhere, texts.WhereTo],
    placeholders: [texts.EnterAirportOrCity, texts.EnterAirportOrCity],
    dayTitles: [texts.SelectDepartureDate, texts.SelectReturnDate],
  };
}

type FlightPackageProps = Pick<ProductProps, 'resentTopVal'> & { tripType: FlightPackageKind };
type PackageForm = ReturnType<typeof useFlightPackageForm>;

/** Search form for flights with a hotel or with a car. */
export function VacationFlightHotelWidget({ tripType, resentTopVal }: FlightPackageProps) {
  const texts = widgetTexts();
  const form = useFlightPackageForm(tripType);
  const { state, on } = form;
  const { serviceClass } = state;
  const collapsing = useCollapsing();
  // False while the form is collapsible, so FormPages then gets no room dialog. Otherwise the same
  // page serves both kinds: with 'FH' it is titled for class and rooms, with 'FC' for class and
  // travellers, and roomRules sets the limits of each. The cabin is chosen on this page too and
  // goes into the form state through on.update.
  const rooms =
    !collapsing.IsWidgetCollapsible &&
    roomsPage(state, {
      title: tripType === 'FH' ? texts.SelectClassRooms : texts.ClassTraveler,
      rules: roomRules(tripType),
      on,
      clearAll: on.clearAll,
      cabin: { serviceClass, updateServiceClass: (chosen) => on.update({ serviceClass: chosen }) },
    });
  // The room selector is closed by its own operation, apart from the other pages. A request to
  // close has to call both, or a room dialog could stay open.
  const closePages = () => {
    on.closePages();
    on.hideRoomSelector();
  };
  return (
    <View>
      <ValidationErrors isModal errors={form.errors} clearErrors={on.clearSegmentErrors} />
      {collapsing.IsWidgetCollapsible ? (
        <CollapsedForm on={on} />
      ) : (
        <Fields form={form} tripType={tripType} />
      )}
      <FormPages
        form={pages()}
        state={state}
        on={on}
        collapsing={collapsing}
        resentTopVal={resentTopVal}
        dialog={rooms}
        onRequestClose={closePages}
      />
    </View>
  );
}

/**
 * Both branches for `tripType` open the same selector through on.showRoomSelector; what it then
 * offers was decided by roomsPage in the parent. showCalendar is called while rendering and
 * returns the press handler. Its first argument matches the index in selectedDates: 0 for the
 * departure, 1 for the return.
 */
function Fields({ form, tripType }: { form: PackageForm; tripType: FlightPackageKind }) {
  const texts = widgetTexts();
  const { state, on, search } = form;
  const { selectedDates } = state;
  return (
    <>
      <FieldCard>
        <Route {...form} />
        <FieldPair>
          <DayField caption={texts.Depart} day={selectedDates[0]} onPress={on.showCalendar(0, 0)} />
          <DayField caption={texts.Return} day={selectedDates[1]} onPress={on.showCalendar(1, 0)} />
        </FieldPair>
        {tripType === 'FH' ? (
          <RoomsField rooms={state.rooms} onPress={on.showRoomSelector} />
        ) : (
          <Travellers {...form} />
        )}
      </FieldCard>
      <SearchButton
        text={searchText(tripType === 'FH' ? texts.FlightHotel : texts.FlightCar)}
        onPress={search}
      />
    </>
  );
}

/**
 * The two places show the same visible caption, so spokenCaption is what tells them apart by name.
 */
function Route({ state, on, swapLocations }: PackageForm) {
  const { EnterAirportOrCity, FromWhere, WhereTo } = widgetTexts();
  const { link } = useColors();
  const { searchInputV2 } = useFormSkin();
  // Each leg keeps one end of the route as its origin, so the destination is the originText of the
  // second leg and not a field of the first. Legs with New York and Los Angeles show as from New
  // York to Los Angeles. A missing leg shows an empty text.
  const [from, to] = state.segments;
  return (
    <View style={[styles.route, searchInputV2]}>
      <View style={styles.marks}>
        <Icon iconName="location" iconSize={19} iconColor={link} />
        <SeparatorView />
        <Icon iconName="location" iconSize={19} iconColor={link} />
      </View>
      <View style={styles.places}>
        <PlaceField
          caption={EnterAirportOrCity}
          spokenCaption={FromWhere}
          place={from?.originText ?? ''}
          onPress={() => on.tripClick('FROM')}
        />
        <PlaceField
          caption={EnterAirportOrCity}
          spokenCaption={WhereTo}
          place={to?.originText ?? ''}
          onPress={() => on.tripClick('TO')}
        />
      </View>
      <OnDSwipeView onOnDSwiped={swapLocations} />
    </View>
  );
}

/** Field for the travellers and the cabin of flights with a car, which need no rooms. */
function Travellers({ state: { rooms, serviceClass }, on }: PackageForm) {
  // The field shows one number for everybody: 2 adults and 1 child appear as 3.
  const { adults, children } = countTravellers(rooms);
  return (
    <SearchInputView
      isDate
      iconName="user1"
      placeholder={
        <TravelerPlaceHolderFlight
          serviceClass={serviceClass}
          countTravel={adults + children}
          classText={cabinText(serviceClass)}
          resources={widgetTexts()}
        />
      }
      onInputPressed={on.showRoomSelector}
    />
  );
}

const styles = StyleSheet.create({
  route: { flexDirection: 'row', alignItems: 'center', paddingRight: 6 },
  marks: { width: 35, alignItems: 'center' },
  // Aligns the texts with those of the dates below.
  places: { flex: 1, marginLeft: -7 },
});
