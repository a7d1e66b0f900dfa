import { StyleSheet, View } from 'react-native';
import { Icon } from '../../common/ui/Icon';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { cabinText } from '../../search/fields/CabinChoices';
import { OnDSwipeView, SeparatorView } from '../../search/fields/RouteMarks';
import { SearchInputView } from '../../search/fields/SearchInputView';
import { TravelerPlaceHolderFlight } from '../../search/fields/titles';
import { searchColors, skinStyles } from '../../search/skins/widgetSkin';
import { DayField, FieldCard, FieldPair, PlaceField, SearchButton, searchText } from '../fields/FormFields';
import { countTravellers } from '../fields/rooms';
import { useCollapsing } from '../fields/useCollapsing';
import { RoomsField } from '../hotel/HotelFields';
import { roomRules } from './roomRules';
import { type FlightPackageProps, VacationFlightHotelWidgetShared } from './VacationFlightHotelWidgetShared';

/** The search for flights with a hotel, or with a car. */
export class VacationFlightHotelWidget extends VacationFlightHotelWidgetShared {
  override render() {
    const { tripType, show = true, IsWidgetCollapsible } = this.props;
    const { serviceClass } = this.state;
    const { SelectClassRooms, ClassTraveler } = widgetTexts();
    const { clearAll, updateServiceClass } = this;
    const rooms =
      !IsWidgetCollapsible &&
      this.roomsPage(tripType === 'FH' ? SelectClassRooms : ClassTraveler, roomRules(tripType), {
        clearAll,
        cabin: { serviceClass, updateServiceClass },
      });
    return (
      <View style={!show && styles.hidden}>
        {this.renderErrors()}
        {IsWidgetCollapsible ? this.renderCollapsed() : this.renderForm()}
        {this.renderPages(rooms)}
      </View>
    );
  }

  private renderForm() {
    const texts = widgetTexts();
    const { tripType } = this.props;
    const { selectedDates } = this.state;
    return (
      <>
        <FieldCard>
          {this.renderRoute()}
          <FieldPair>
            <DayField caption={texts.Depart} day={selectedDates[0]} onPress={this.showCalendar(0, 0)} />
            <DayField caption={texts.Return} day={selectedDates[1]} onPress={this.showCalendar(1, 0)} />
          </FieldPair>
          {this.renderTravelers()}
        </FieldCard>
        <SearchButton
          text={searchText(tripType === 'FH' ? texts.FlightHotel : texts.FlightCar)}
          onPress={this.search}
        />
      </>
    );
  }

  private renderRoute() {
    const { EnterAirportOrCity, FromWhere, WhereTo } = widgetTexts();
    const { link } = searchColors();
    const [from, to] = this.state.segments;
    return (
      <View style={[styles.route, skinStyles.searchInputV2]}>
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
            onPress={() => this.tripClick('FROM')}
          />
          <PlaceField
            caption={EnterAirportOrCity}
            spokenCaption={WhereTo}
            place={to?.originText ?? ''}
            onPress={() => this.tripClick('TO')}
          />
        </View>
        <OnDSwipeView onOnDSwiped={this.swapLocations} />
      </View>
    );
  }

  private renderTravelers() {
    const { rooms, serviceClass } = this.state;
    if (this.props.tripType === 'FH') return <RoomsField rooms={rooms} onPress={this.showRoomSelector} />;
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
        onInputPressed={this.showRoomSelector}
      />
    );
  }
}

/** As the package forms mount it. */
export default function ConnectedFlightPackage(props: FlightPackageProps) {
  return <VacationFlightHotelWidget {...props} {...useCollapsing()} />;
}

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  route: { flexDirection: 'row', alignItems: 'center', paddingRight: 6 },
  marks: { width: 35, alignItems: 'center' },
  // Its texts stand above those of the dates.
  places: { flex: 1, marginLeft: -7 },
});
