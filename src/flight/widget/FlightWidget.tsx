/*
 * Draws the flight search form and the sheets that open from it. The base class FlightWidgetShared
 * supplies most handlers and the pop-up state, while the trip itself lives in the store and
 * arrives as props. A press on a field sets state, render shows the calendar or the location entry
 * in one shared sheet, and the choice goes back through the store's actions. The form also adapts
 * to changes from outside: a new time zone shifts the stored dates, and a new language rebuilds
 * the messages on screen.
 */
import type { ComponentProps } from 'react';
import { AppState, ScrollView, View } from 'react-native';
import { connect } from 'react-redux';
import { MOST_FLIGHTS } from '../../common/tables/searchLimits';
import { lazyStyles } from '../../common/ui/lazyStyles';
import { WithExtremeSearch } from '../../search/calendar/CalendarWithFares';
import { getHeaderTitle } from '../../search/calendar/calendarTexts';
import { showsDayFares } from '../../search/calendar/dayFares';
import { cabinText } from '../../search/fields/CabinChoices';
import { CollapsibleInput } from '../../search/fields/CollapsibleInput';
import { PageSheet } from '../../search/fields/PageSheet';
import { SearchButton } from '../../search/fields/SearchButton';
import { SearchInputView } from '../../search/fields/SearchInputView';
import { TravelerPlaceHolderFlight } from '../../search/fields/titles';
import { ValidationErrors } from '../../search/fields/ValidationErrors';
import type { FlightSearchDetails } from '../../search/form/flightForm';
import { withLocalDays } from '../../search/form/localDays';
import { LocationFields } from '../../search/places/LocationFields';
import { FormColors } from '../../search/skins/FormColors';
import { searchWidgetStyles } from '../../search/styles/searchWidgetStyles';
import { widgetCommonStyles } from '../../search/styles/widgetCommonStyles';
import { AddFlightButton } from './AddFlightButton';
import { FlightWidgetShared } from './FlightWidgetShared';
import { mapDispatchToProps, mapStateToProps } from './flightWidgetStore';
import type { FlightWidgetProps } from './flightWidgetTypes';
import { FlightSegment } from './SegmentRow';
import { checkSearch, checkTravelers, searchedForm } from './searchFlow';
import { TravelerPopUp } from './TravelerPopUp';
import { TripType } from './TripTypeTabs';

export { mapDispatchToProps, mapStateToProps };

type ScreenProps = FlightWidgetProps & {
  IsWidgetCollapsible?: boolean;
  UpdateAutoSuggest?: boolean;
  closeCollapsedWidget(): void;
  drawing?: object;
  /** The location entry offers recent and top destinations. */
  resentTopVal?: boolean;
};

/**
 * A function, not a constant, so that it reads the current language on each call. It gives
 * undefined while no texts are loaded.
 */
const texts = () => globalThis.iLn?.WidgetResources;

/**
 * Infants count whether or not they have a seat: one adult with one infant on the lap gives 2.
 */
const countTravelers = ({ travelers }: FlightSearchDetails) =>
  travelers.adults + travelers.seniors + travelers.child + travelers.infantsOnSeat + travelers.infantsOnLap;

/** Messages of multi-city trips begin with the number of the flight, so only their end is compared. */
const isExpiredDate = (message: string): boolean =>
  [texts()?.InvalidDepartDay, texts()?.InvalidReturnDay].some((text) => text && message.endsWith(text));

/** The flight search form: on the home screen, and over the listing to change its search. */
export class FlightWidget extends FlightWidgetShared<ScreenProps> {
  /**
   * The culture that the messages on screen were made for; componentDidUpdate compares it with the
   * global one.
   */
  private shownCulture = globalThis.culture;

  /**
   * Set on mounting, and ends the watch on the app's state.
   */
  private stopWatching?: () => void;

  /** Keeps the chosen dates when the traveller returns to the app in another time zone. */
  private keepDays = (): void => {
    const { flightSearchDetails: form, updateFlightSearchDetails } = this.props;
    // Returns the same object if no date needs changing, so the identity check below avoids a
    // needless store update.
    const local = withLocalDays(form);
    if (local !== form) updateFlightSearchDetails(local);
  };

  override componentDidMount(): void {
    // Runs when the app comes to the foreground, since the time zone may have changed while it was
    // in the background.
    const watch = AppState.addEventListener('change', (state) => state === 'active' && this.keepDays());
    this.stopWatching = () => watch.remove();
    // Over the listing, the form may open long after it was filled in.
    this.keepDays();
    // Not awaited, so the form is drawn before the stored search has been read.
    void this.loadWidget();
  }

  override componentWillUnmount(): void {
    // Without this, the listener would outlive the form and keep updating the store from stale
    // props.
    this.stopWatching?.();
  }

  /**
   * Translates messages that are already on screen. A change of culture does not reach this
   * component as a prop, so it is detected here after a render.
   */
  override componentDidUpdate(): void {
    if (globalThis.culture === this.shownCulture) return;
    // Must precede the updates below: they render again and call this method again, which would
    // never end if the cultures still differed.
    this.shownCulture = globalThis.culture;
    // Comes before the checks, which take their wording from these messages.
    this.setFlightValidationMessages(texts());
    const { widgetErrors, travelerErrors } = this.state;
    const form = searchedForm(this.props);
    // Repeats a check just where errors are showing, so a change of language does not complain
    // about a form that was never submitted. Old wording would also no longer match the current
    // texts in isExpiredDate.
    if (widgetErrors.length) this.update({ widgetErrors: checkSearch(form).errors });
    if (travelerErrors.length) this.update({ travelerErrors: checkTravelers(form) });
  }

  override async loadWidget(): Promise<void> {
    // A form that changes an existing search keeps that search and does not read the stored one.
    if (!this.props.isModifySearch) await this.checkLocalStorage();
  }

  /** Closes the location entry. If a place was chosen, also expands the collapsed form. */
  expandWidget = (isClosedByButton?: boolean): void => {
    this.closeLocationFields();
    // Closing by the button means that no place was chosen, so the form stays collapsed.
    if (!this.props.IsWidgetCollapsible || isClosedByButton) return;
    globalThis.collapsibleWidgetSeen = true;
    this.props.closeCollapsedWidget();
  };

  /**
   * Calls hideCalendar without arguments, whatever the caller of this handler passes.
   */
  private closeCalendar = () => this.hideCalendar();
  /**
   * Leaves a collapsed form as it is, unlike expandWidget, which may open it up.
   */
  private leaveLocationFields = () => this.update({ showLocationFields: false });
  private openTravelers = () => this.toggleTraveler(true);

  /**
   * Decides whether the location entry offers suggestions. On the listing path this takes both the
   * UpdateAutoSuggest prop and FLIGHTS among the configured products; elsewhere, or without a
   * location object, the resentTopVal prop decides.
   */
  private get offersTopDestinations(): boolean | undefined {
    if (globalThis.location?.pathname !== '/air/listing') return this.props.resentTopVal;
    const products = globalThis.torvikSetting?.NativeSettings?.TopOnDs;
    return Boolean(this.props.UpdateAutoSuggest && products?.includes('FLIGHTS'));
  }

  /**
   * When show is false, the form is hidden by style and stays mounted, so its state survives.
   */
  override render() {
    const { show, isModifySearch, IsWidgetCollapsible, flightSearchDetails: form } = this.props;
    // The calendar takes precedence if both flags are set: the sheet's title, page, close handler
    // and content all test showCal first.
    const { showCal = false, showLocationFields, calIndex, field, segIndex } = this.state;
    // An unset field counts as the origin, as in renderLocationEntry.
    const place = field === 'TO' ? texts()?.WhereTo : texts()?.FromWhere;
    return (
      <ScrollView
        keyboardShouldPersistTaps="handled"
        overScrollMode="never"
        bounces={false}
        style={[styles.scroll, !show && styles.hidden]}
        contentContainerStyle={styles.content}
      >
        {this.renderErrors()}
        <TripType tripType={form.tripType} updateTripType={this.updateTripTypeWrapper} />
        {IsWidgetCollapsible && !isModifySearch ? (
          <View style={widgetCommonStyles.alignItemCenter}>
            <CollapsibleInput onTap={() => this.tripClick('FROM', 0)} />
          </View>
        ) : (
          this.renderForm()
        )}
        <PageSheet
          visible={showCal || showLocationFields}
          title={showCal ? getHeaderTitle(calIndex, texts() ?? {}, true) : place}
          page={showCal ? `day ${calIndex}` : `${field} ${segIndex}`}
          onRequestClose={showCal ? this.closeCalendar : this.leaveLocationFields}
        >
          {showCal && this.renderCalendar()}
          {!showCal && showLocationFields && this.renderLocationEntry()}
        </PageSheet>
      </ScrollView>
    );
  }

  /**
   * Separates expired dates from other errors, because they are shown as a notice with its own
   * title and text. If one of three messages is about an expired date, two remain as errors and
   * the notice appears.
   */
  private renderErrors() {
    const { widgetErrors } = this.state;
    const errors = widgetErrors.filter((message) => !isExpiredDate(message));
    // Is false when nothing was filtered out, which becomes undefined below, meaning no notice.
    const notice = errors.length < widgetErrors.length && {
      title: texts()?.ExpireDateHeaderMessage ?? '',
      text: texts()?.ExpireDateMessage ?? '',
    };
    return (
      <ValidationErrors
        isModal
        errors={errors}
        notice={notice || undefined}
        clearErrors={this.clearSegmentErrors}
      />
    );
  }

  /**
   * Draws the flight rows, the travellers field and the search button. The rows receive
   * addRemoveSegment itself, whereas the add button gets the handler that calling it without
   * arguments returns. That button disappears once the trip has MOST_FLIGHTS flights.
   */
  private renderForm() {
    const { flightSearchDetails: form, isModifySearch } = this.props;
    const { tripType, segments } = form;
    const isMultiCity = tripType === 'MULTICITY';
    // A multi-city trip gets one row per segment. Other trips get one row, even a round trip with
    // two segments.
    return (
      <View style={searchWidgetStyles.marginView}>
        {(isMultiCity ? segments : segments.slice(0, 1)).map((segment, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: flights are identified by their position in the trip
          <View key={index} style={index > 0 && widgetCommonStyles.marginTop12}>
            <FlightSegment
              segIndex={index}
              segment={segment}
              tripType={tripType}
              selectedDates={this.state.selectedDates}
              showCalendar={this.showCalendar}
              swapLocations={this.swapLocations}
              removeSegment={this.addRemoveSegment}
              tripClick={this.tripClick}
              isModifySearch={isModifySearch}
            />
          </View>
        ))}
        {this.renderTravelerField(isMultiCity)}
        {isMultiCity && segments.length < MOST_FLIGHTS && (
          <AddFlightButton onPress={this.addRemoveSegment()} />
        )}
        {this.state.showTraveler && (
          <TravelerPopUp
            form={form}
            errors={this.state.travelerErrors}
            updateServiceClass={this.props.updateServiceClass}
            onChange={this.validateAndupdateTravelers}
            updateChildAges={this.updateChildAges}
            toggleTraveler={this.toggleTraveler}
            resetTravel={this.resetTravel}
          />
        )}
        <SearchButton text={texts()?.SearchFlights} onPress={this.search} />
      </View>
    );
  }

  /**
   * The travellers field closes off the card of the single flight row. In a multi-city trip it
   * becomes a card of its own, with a gap above.
   */
  private renderTravelerField(isMultiCity: boolean) {
    const { flightSearchDetails: form } = this.props;
    return (
      <SearchInputView
        isDate
        iconName="user1"
        placeholder={
          <TravelerPlaceHolderFlight
            serviceClass={form.serviceClass}
            countTravel={countTravelers(form)}
            classText={cabinText(form.serviceClass)}
            resources={texts()}
          />
        }
        containerStyle={[styles.roundBottom, isMultiCity && styles.ownCard]}
        onInputPressed={this.openTravelers}
      />
    );
  }

  private renderLocationEntry() {
    // State may not name a field yet, in which case the entry starts with the origin.
    const { field = 'FROM', segIndex, selectedDates } = this.state;
    const { flightSearchDetails: form, updateSegments } = this.props;
    const placeholder = texts()?.EnterACityOrAirport ?? '';
    // Its close handler is expandWidget, so choosing a place also opens up a collapsed form, while
    // dismissing the sheet runs leaveLocationFields and does not.
    return (
      <LocationFields
        ref={this.locationFieldRef}
        show
        headerTitles={[texts()?.FromWhere ?? '', texts()?.WhereTo ?? '']}
        placeholders={[placeholder, placeholder]}
        close={this.expandWidget}
        showCalendar={this.showCalendar}
        selectedDates={selectedDates}
        updateSegments={updateSegments}
        tripType={form.tripType}
        segments={form.segments}
        segIndex={segIndex}
        field={field}
        tripClick={this.tripClick}
        type="AIR"
        findNextField
        showReturn
        resentTopVal={this.offersTopDestinations}
      />
    );
  }

  /**
   * Hands the calendar what it needs to pick dates and to change the trip type while it is open. A
   * from-to range is picked for round trips alone; other trips take one date at a time.
   */
  private renderCalendar() {
    const { calIndex, segIndex, selIndex, selectedDates } = this.state;
    const { flightSearchDetails: form } = this.props;
    return (
      <WithExtremeSearch
        form={form}
        isFlight
        isFromTo={form.tripType === 'ROUNDTRIP'}
        selectedDates={selectedDates}
        calIndex={calIndex}
        segIndex={segIndex}
        selIndex={selIndex}
        dateClicked={this.dateClicked}
        showCalendar={this.showCalendar}
        closeCalendar={this.closeCalendar}
        clearSelectedDates={this.clearSelectedDates}
        updateTripType={this.updateTripTypeWrapper}
        loadExtremeSearch={showsDayFares(form)}
      />
    );
  }
}

/**
 * connect skips renders when the props are shallowly equal, which is why the wrapper below has to
 * pass a changing one.
 */
const Connected = connect(mapStateToProps, mapDispatchToProps)(FlightWidget);

/**
 * Re-renders with its parent, since a new skin or language does not change the store. The new `drawing` object makes
 * `connect` re-render.
 */
export function ConnectedFlightWidget(props: Omit<ComponentProps<typeof Connected>, 'drawing'>) {
  return (
    <FormColors>
      <Connected {...props} drawing={{}} />
    </FormColors>
  );
}

export default ConnectedFlightWidget;

/**
 * roundBottom is always applied to the travellers field; ownCard adds the top corners and the
 * margin.
 */
const styles = lazyStyles({
  scroll: { backgroundColor: 'transparent' },
  hidden: { display: 'none' },
  content: { paddingVertical: 16 },
  roundBottom: { borderBottomLeftRadius: 10, borderBottomRightRadius: 10 },
  ownCard: { borderTopLeftRadius: 10, borderTopRightRadius: 10, marginTop: 12 },
});
