/*
 * Holds the state and rules of a flight package search as an abstract class, without rendering
 * anything. After mounting it fills the form from the last stored package, and a change of
 * `tripType` adjusts the rooms to the new kind. Edits pass through update and updateSegments. A
 * search first checks the places, dates and travellers, and only a search without errors is
 * logged, stored and opened.
 */
import { MOST_IN_ROOM } from '../../common/tables/searchLimits';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { logEvent } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import {
  bindOperations,
  type LegValues,
  type WidgetPlace,
  type WidgetSegment,
} from '../../search/form/BaseWidget';
import { openSearchPage } from '../../search/links/handOff';
import { flightHotelSearch } from '../../search/links/productSearches';
import type { StoredSearch } from '../../search/links/storedSearches';
import type { ProductForm, ProductProps } from '../fields/ProductWidget';
import { type RoomsState, RoomsWidget } from '../fields/RoomsWidget';
import { type HotelRoom, newRoom } from '../fields/rooms';
import { asStored, keepSearch } from '../fields/savedSearches';
import { flightPackageAddress } from './flightPackageLinks';
import { lastPackage } from './lastPackage';
import {
  type PackageKind,
  toCome,
  validateDates,
  validateFlightHotelOnD,
  validateTravelers,
} from './packageRules';

export type FlightPackageProps = ProductProps & { tripType: Exclude<PackageKind, 'HC'> };
export type FlightPackageState = RoomsState & {
  /** Code of the cabin. */
  serviceClass: number | string;
};

/** The search of flights with a hotel or a car without its drawing. The legs are the two ends of the route. */
export abstract class VacationFlightHotelWidgetShared extends RoomsWidget<
  FlightPackageProps,
  FlightPackageState
> {
  constructor(props: FlightPackageProps) {
    super(props);
    // Extends the state that the parent constructor has built, so super() must run first. The
    // cabin starts as the string '1' while updateServiceClass stores a number, which is why the
    // state type admits both.
    this.state = { ...this.state, autoHashValue: 'dvFlightHotelAutosuggest', serviceClass: '1' };
    bindOperations<VacationFlightHotelWidgetShared>(this, ['search', 'swapLocations', 'updateServiceClass']);
  }

  /**
   * Adds no behaviour. The signature lets callers pass the fields of this form's own state, such
   * as serviceClass.
   */
  override update(changes: Partial<FlightPackageState>, done?: () => void): void {
    super.update(changes, done);
  }

  protected override newRoom(): HotelRoom {
    return { ...newRoom(), senior: 0 };
  }

  protected form(): ProductForm {
    const texts = widgetTexts();
    return {
      type: 'DYNAMIC_PACKAGE',
      findNextField: true,
      placeTitles: [texts.FromWhere, texts.WhereTo],
      placeholders: [texts.EnterAirportOrCity, texts.EnterAirportOrCity],
      dayTitles: [texts.SelectDepartureDate, texts.SelectReturnDate],
    };
  }

  override componentDidMount(): void {
    super.componentDidMount();
    void this.fillSearchDetailsFromLS();
  }

  /**
   * The early return matters because both branches change the state, which leads to another call
   * of this method; without it the updates would repeat endlessly. Rooms dropped on the way to
   * 'FC' are not brought back on the return to 'FH'.
   */
  override componentDidUpdate({ tripType }: FlightPackageProps): void {
    if (tripType === this.props.tripType) return;
    if (this.props.tripType === 'FC') this.resetToSingleRoom();
    else this.updateRoomPax();
  }

  /**
   * Without a usable stored search the initial values stay. The stored search may be of the other
   * flight package, so its rooms are cut again if the form is now for a flight with a car.
   */
  async fillSearchDetailsFromLS(): Promise<void> {
    const last = await lastPackage(flightHotelSearch.key, ['FH', 'FC']);
    if (!last) return;
    this.update({ ...last.form, serviceClass: last.serviceClass });
    if (this.props.tripType === 'FC') this.resetToSingleRoom();
  }

  /** Flights with a car are for one room. */
  resetToSingleRoom(): void {
    // The updater form reads the rooms as they are when React applies the change, so rooms set
    // just before are cut as well. An empty list stays empty.
    this.setState(({ rooms }) => ({ rooms: rooms.slice(0, 1) }));
  }

  /** A room with a hotel takes fewer adults than one beside a car. */
  updateRoomPax(): void {
    // Math.min only lowers: a room at or below the limit keeps its adults, and the other values of
    // the room are copied unchanged.
    const rooms = this.state.rooms.map((room) => ({
      ...room,
      adults: Math.min(room.adults, MOST_IN_ROOM.FH.adults),
    }));
    this.update({ rooms });
  }

  updateServiceClass(serviceClass: number): void {
    this.update({ serviceClass });
  }

  override updateSegments<Kind extends keyof LegValues>(
    index: number,
    kind: Kind,
    value: LegValues[Kind],
    done?: () => void,
  ): void {
    // The two ends of the route go to takePlace, which gets no index, so `index` has no effect for
    // them. Other values are handled per leg by the parent.
    if (kind === 'FROM' || kind === 'TO') this.takePlace(kind, value as WidgetPlace, done);
    else super.updateSegments(index, kind, value, done);
  }

  swapLocations(): void {
    // Both legs are read before the first update, so `from` still holds the old departure when the
    // second update runs. That one waits in the callback until the first is done. JFK and LAX
    // become LAX and JFK.
    const [from, to] = this.state.segments as [WidgetSegment, WidgetSegment];
    const place = (leg: WidgetSegment, Type?: string) => ({ Code: leg.origin, Text: leg.originText, Type });
    this.updateSegments(0, 'FROM', place(to, from.floctype), () =>
      this.updateSegments(0, 'TO', place(from, to.tloctype)),
    );
  }

  search(): void {
    const { tripType } = this.props;
    const { segments, selectedDates, rooms, serviceClass } = this.state;
    // An undefined message becomes an empty string and still counts, so a failed check stops the
    // search even if its text is missing.
    const widgetErrors = [
      ...validateFlightHotelOnD(segments),
      ...validateDates(selectedDates.map(toCome), tripType),
      ...validateTravelers(rooms, tripType),
    ].map((message = '') => message);
    if (widgetErrors.length) {
      this.update({ widgetErrors });
      return;
    }
    logEvent(tripType === 'FC' ? widgetEvents.searchClickedFC : widgetEvents.searchClickedFH);
    const search: StoredSearch = {
      segments: asStored(this.state).segments,
      selectedDates: selectedDates.map(toCome),
      rooms,
      tripType,
      serviceClass,
      searchType: 'vacationsfh',
    };
    // The page opens without waiting for the search to be stored.
    void keepSearch(flightHotelSearch.key, 'VACATIONS', search);
    openSearchPage(flightHotelSearch.pathname, flightPackageAddress(tripType, search));
  }
}
