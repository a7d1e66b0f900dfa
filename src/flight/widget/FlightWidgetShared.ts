import { askVariation } from '../../common/askExperiment';
import { getKeyValQueryString } from '../../common/links/queryString';
import { markHistory, unmarkHistory } from '../../search/client/historyMarks';
import { logEvent, logGA4Event } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import { BaseWidget, bindOperations } from '../../search/form/BaseWidget';
import type {
  FlightSearchDetails,
  PlaceField,
  Segment,
  TravelerType,
  TripType,
} from '../../search/form/flightForm';
import { logFormStep } from '../../search/form/logFormStep';
import { createFlightHotelDeeplink } from '../../search/links/deepLinks';
import { openDeeplink, saveSearch } from '../../search/links/handOff';
import { goToPage, pageHash, pageQuery } from '../../search/links/pageAddress';
import { logAnalyticsEventObj } from '../analytics/pageAnalytics';
import { reversed } from '../store/searchForm/formPlaces';
import { flightAfter } from '../store/searchForm/segments';
import { eventNames } from '../webcommon/eventNames';
import { flightValidation } from '../webcommon/flightValidation';
import { mapObject } from '../webcommon/helpers/text';
import type { FlightWidgetProps, FlightWidgetState, SearchCheck, SearchingWidget } from './flightWidgetTypes';
import {
  bindWidgetFromGcms,
  type FillingWidget,
  fillFromLastSearch,
  fillFsdFromQueryParams,
} from './initialValues';
import { updateValidations } from './minorsMessage';
import { checkSearch, checkTravelers, startSearch, trackMinorsAbroad } from './searchFlow';
import { handleServerCheck, type ServerCheck } from './serverCheck';

export type { FlightWidgetProps, FlightWidgetState } from './flightWidgetTypes';

const tripCodes: Partial<Record<TripType, string>> = { ONEWAYTRIP: 'ow', MULTICITY: 'mc' };

/**
 * Restores the flights of an earlier multi-city trip if the first flight has the same route. Clears dates that are now
 * before the first flight.
 */
function restoreFlights(first: Segment | undefined, [before, ...others]: Segment[]): Segment[] | undefined {
  if (!first || first.origin !== before?.origin || first.destination !== before.destination) return undefined;
  const isPassed = ({ date }: Segment) => Boolean(date && first.date && date < first.date);
  return [first, ...others.map((flight) => (isPassed(flight) ? { ...flight, date: null } : flight))];
}

/**
 * Logic of the flight search form, without rendering. The form's values are in the store. Pop-ups and messages are
 * state of the widget.
 */
export class FlightWidgetShared<
    Props extends FlightWidgetProps = FlightWidgetProps,
    State extends FlightWidgetState = FlightWidgetState,
  >
  extends BaseWidget<Props, State>
  implements SearchingWidget, FillingWidget
{
  /** The travellers' section, set by the screen of a web page. */
  travelerSection: { contains(target: unknown): boolean } | null = null;
  /** Return date to restore after a change of the trip type. */
  private rememberedReturn: Segment['date'] = null;
  /** Flights to restore when the trip becomes multi-city again. */
  private rememberedFlights: Segment[] = [];

  constructor(props: Props) {
    super(props);
    this.state = {
      ...this.state,
      showLocationFields: false,
      showTraveler: false,
      travelerErrors: [],
      autoHashValue: '|autosuggest',
      calHashValue: '|calendar',
      travelerHashValue: '|traveler',
      travelerClass: false,
      activeTravelerClass: false,
      sidLink: false,
      showFHBtn: false,
      isInpathPopupEnabled: false,
      redirectToDeltaOnd: false,
      isFlightHotelCheckboxVisible: false,
      isFlightHotelCheckboxChecked: false,
      isSearchAffiliate: globalThis.torvikSetting?.ApplicationSettings?.isSearchAffiliate ?? false,
    };
    bindOperations<FlightWidgetShared<Props, State>>(this, [
      'search',
      'searchFlightHotel',
      'toggleTraveler',
      'validateAndupdateTravelers',
      'updateChildAges',
      'resetTravel',
      'handleOutsideClick',
      'updateTripTypeWrapper',
      'swapLocations',
      'addRemoveSegment',
      'closeLocationFields',
      'handleAddSearchAffiliate',
      'handleAddSearchFlightHotel',
    ]);
    this.setFlightValidationMessages(globalThis.iLn?.WidgetResources);
  }

  override update(changes: Partial<FlightWidgetState>, done?: () => void): void {
    super.update(changes, done);
  }

  // Initial fill

  /**
   * Fills the form on a web page with the search in the page's address. Without one, adds the place names to the page's
   * initial state, if it has any, and then continues with the last search.
   */
  async loadWidget(): Promise<void> {
    if (this.props.isModifySearch) return;
    if (getKeyValQueryString(pageQuery()).triptype) {
      return fillFsdFromQueryParams(this);
    }
    if (globalThis.flightWidgetInitialState) await bindWidgetFromGcms(this);
    return this.checkLocalStorage();
  }

  checkLocalStorage(): Promise<void> {
    return fillFromLastSearch(this);
  }

  // Starting a search

  search(): void {
    this.searchStartedTrackingHandler();
    startSearch(this);
  }

  searchStartedTrackingHandler(): void {
    if (globalThis.platform !== 'native') logEvent(widgetEvents.SearchStartedFromHomepage);
  }

  openDeeplink(query: string, address: string): void {
    this.props.searchClick();
    openDeeplink(query, address);
  }

  /**
   * Shows why a search cannot start: errors about the travellers in their pop-up or, if there are none, all other
   * errors in a dialog.
   */
  showMessages({ errors, travelersError }: SearchCheck): void {
    this.setFlightValidationMessages(globalThis.iLn?.WidgetResources);
    if (travelersError.length) this.toggleTraveler(false, true);
    else this.update({ widgetErrors: errors });
  }

  searchFlightHotel(): void {
    const fsd = this.props.flightSearchDetails;
    logFormStep('searchflighthotel_clicked', { fsd });
    const check = checkSearch(fsd);
    if (!check.initiateSearch) {
      this.showMessages(check);
      return;
    }
    logFormStep('validFHSearch_initiated', { fsd });
    saveSearch(fsd);
    goToPage(createFlightHotelDeeplink(fsd));
  }

  /** Continues with a search that a server has validated. */
  postValidationWidgetSetup(answer: ServerCheck, form: FlightSearchDetails): void {
    handleServerCheck(this, answer, form);
  }

  handleAddSearchAffiliate(isSearchAffiliate: boolean): void {
    this.update({ isSearchAffiliate });
    logFormStep(`searchaffiliate_${isSearchAffiliate ? 'added' : 'removed'}`);
  }

  handleAddSearchFlightHotel(isFlightHotelCheckboxChecked: boolean): void {
    this.update({ isFlightHotelCheckboxChecked });
    logFormStep(`searchFlightHotel${isFlightHotelCheckboxChecked ? 'added' : 'removed'}`);
  }

  // Travellers

  setFlightValidationMessages(resources: object | null | undefined): void {
    updateValidations();
    mapObject(flightValidation.globalMessage.flight, resources, true);
  }

  /**
   * Opens or closes the travellers' pop-up. With `validate`, the pop-up is open afterwards if there are error messages.
   */
  override toggleTraveler(show: boolean, validate?: boolean): void {
    const mark = this.state.travelerHashValue;
    if (show) {
      if (!this.state.showTraveler && !pageHash().includes(mark)) markHistory(mark);
    } else {
      if (validate) {
        const travelerErrors = checkTravelers(this.props.flightSearchDetails);
        this.update({ showTraveler: true, travelerErrors });
        if (travelerErrors.length) return;
      }
      unmarkHistory(mark);
    }
    this.update({ showTraveler: show, travelerClass: true });
    this.props.activeTravelerClass?.(show);
    logAnalyticsEventObj(eventNames.homepage_traveler_section_clicked);
  }

  private checkTravelersLater(delay: number): void {
    setTimeout(() => {
      const form = this.props.flightSearchDetails;
      const travelerErrors = checkTravelers(form);
      this.update({ travelerErrors });
      const { adults, seniors, child } = form.travelers;
      if (travelerErrors.length && !adults && !seniors && child) trackMinorsAbroad(form);
    }, delay);
  }

  validateAndupdateTravelers(type: TravelerType, value: number | string, index?: number): void {
    this.props.updateTravelers(type, value, index);
    this.checkTravelersLater(10);
  }

  /**
   * Updates the ages of all children. Error messages disappear at once but appear with a delay, so as not to disturb
   * the traveller while choosing ages.
   */
  updateChildAges(childAge: (number | string)[]): void {
    const { flightSearchDetails, updateFlightSearchDetails } = this.props;
    const form = { ...flightSearchDetails, travelers: { ...flightSearchDetails.travelers, childAge } };
    updateFlightSearchDetails(form);
    if (!checkTravelers(form).length) this.update({ travelerErrors: [] });
    this.checkTravelersLater(2000);
  }

  resetTravel(event?: { stopPropagation?(): void }): void {
    event?.stopPropagation?.();
    this.props.clearTravel();
    this.update({ travelerErrors: [] });
  }

  /** On a web page, keeps the travellers' section open if the press was inside it. */
  handleOutsideClick({ target }: { target: { name?: string } }): void {
    if (!this.props.show || target.name === 'travelerDoneBtn') return;
    if (this.travelerSection?.contains(target)) this.update({ showTraveler: true });
  }

  // Trip type, places and dates

  updateTripTypeWrapper(tripType: TripType): void {
    logFormStep(`${tripType}_clicked`, { tripType });
    logGA4Event({ Category: 'tt', Action: `${tripCodes[tripType] ?? 'rt'}_selected` });
    const { flightSearchDetails: form, updateTripType, updateFlightSearchDetails } = this.props;
    if (form.tripType !== 'ONEWAYTRIP') this.rememberedReturn = form.segments[1]?.date ?? null;
    if (form.tripType === 'MULTICITY') this.rememberedFlights = form.segments;
    updateTripType(tripType);
    const isNewlyMultiCity = tripType === 'MULTICITY' && form.tripType !== tripType;
    const segments = isNewlyMultiCity && restoreFlights(form.segments[0], this.rememberedFlights);
    if (segments) updateFlightSearchDetails({ ...form, tripType, segments, isOpenJaw: false });
    if (tripType !== 'ONEWAYTRIP' && this.rememberedReturn) setTimeout(() => this.restoreReturn(), 10);
  }

  private restoreReturn(): void {
    const { segments } = this.props.flightSearchDetails;
    const [outbound, inbound] = segments;
    const date = this.rememberedReturn;
    this.rememberedReturn = null;
    if (!date || segments.length !== 2 || inbound!.date) return;
    if (!outbound!.date || outbound!.date <= date) this.props.updateSegments(1, 'DATE', date);
  }

  swapLocations(index: number): () => void {
    return () => {
      const segment = this.props.flightSearchDetails.segments[index];
      if (!segment) return;
      logGA4Event({ Category: 'swap_button', Action: 'click' });
      this.props.updateSegments(index, 'SEGMENT', {
        ...segment,
        ...reversed(segment),
        floctype: segment.tloctype,
        tloctype: segment.floctype,
      });
    };
  }

  /** Returns a handler that removes the flight at `index`, or adds a flight if there is no index. */
  addRemoveSegment(index?: number): () => void {
    return () => {
      if (index !== undefined) return this.props.deleteSegments(index);
      const last = this.props.flightSearchDetails.segments.at(-1);
      this.props.addSegment(last && flightAfter(last));
    };
  }

  override showCalendar(calIndex: number, segIndex: number, wantsHash?: boolean): () => void {
    const open = super.showCalendar(calIndex, segIndex);
    return () => {
      open();
      if (wantsHash) setTimeout(() => markHistory(this.state.calHashValue), 100);
    };
  }

  override hideCalendar(): void {
    this.update({ showCal: false, calIndex: -1 });
    unmarkHistory(this.state.calHashValue);
    // The press that closes the calendar may also change the trip, and the props are updated a moment later.
    setTimeout(() => this.afterHideCalendar(), 10);
  }

  /** Makes the trip one-way again if the traveller asked for a return flight but chose no date for it. */
  override afterHideCalendar(): void {
    const { flightSearchDetails: form, isOneWayReturnDate, setOneWayReturnDate } = this.props;
    if (!isOneWayReturnDate || form.tripType !== 'ROUNDTRIP' || form.segments[1]?.date) return;
    setOneWayReturnDate(false);
    this.updateTripTypeWrapper('ONEWAYTRIP');
  }

  override openReturn(calIndex: number, dates: Segment['date'][], isMultiCity: boolean, isOpenJaw?: boolean) {
    if (dates.length !== 2 || isMultiCity || isOpenJaw) return false;
    const { listingDateChangeVariant: variant, departReturnSelectionTogether } = this.props;
    if (variant === 'variation1') return true;
    const together = [this.state.departReturnSelectionTogether, departReturnSelectionTogether];
    if (variant !== 'variation2' && together.includes('variation')) return true;
    return calIndex === 0 && !dates[1];
  }

  override clearSelectedDates(): void {
    this.props.clearSelectedDates();
    this.update({ calIndex: 0, selIndex: 0, segIndex: 0 });
  }

  /** Requests the variation of the calendar experiment for this traveller. */
  async bucketCalendar(): Promise<void> {
    if (this.props.isModifySearch) return;
    const variation = await askVariation('depart-return-selection-together', 'control');
    if (variation) this.update({ departReturnSelectionTogether: variation });
  }

  override tripClick(field: PlaceField, segIndex: number): void {
    this.update({ field, segIndex, showLocationFields: true });
  }

  closeLocationFields(): void {
    this.update({ showLocationFields: false });
  }

  protected override leavesMark(before: string, after: string, mark: string): boolean {
    return before.includes(mark) && !after.includes(mark);
  }
}
