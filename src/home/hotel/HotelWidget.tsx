import { addDays, todayStamp } from '../../common/dates';
import { numberOptions } from '../../common/tables/option';
import { MOST_IN_ROOM } from '../../common/tables/searchLimits';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { getLocationIdFromAirportCode } from '../../search/client/airportLookups';
import { logEvent, logGA4Event } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import { bindOperations, datesOf, type WidgetSegment } from '../../search/form/BaseWidget';
import { openSearchPage } from '../../search/links/handOff';
import { hotelSearch } from '../../search/links/productSearches';
import type { StoredSearch, StoredSegment } from '../../search/links/storedSearches';
import { FormPage, SearchButton, searchText } from '../fields/FormFields';
import type { ProductForm, ProductProps } from '../fields/ProductWidget';
import type { RoomRules } from '../fields/RoomsDialog';
import { RoomsWidget } from '../fields/RoomsWidget';
import type { Age, HotelRoom } from '../fields/rooms';
import { asStored, keepSearch, newestSearch, recentSearchOf } from '../fields/savedSearches';
import { validateSearchParams } from '../fields/searchChecks';
import { useCollapsing } from '../fields/useCollapsing';
import { HotelFields } from './HotelFields';
import { createBooingDotComDeeplink, validateHotelTravelers } from './hotelDeeplinks';
import { reportHotelSearch } from './reportHotelSearch';

type HotelProps = ProductProps & {
  /** Places are known by the numbers of the newer suggestions. */
  isHotelNewAutosuggest?: boolean;
};

const ASSUMED_AGE = '7';

function rules(): RoomRules {
  const texts = widgetTexts();
  return {
    counters: [
      {
        name: 'ADULTS',
        texts: [texts.Adult, texts.Adults],
        note: '',
        min: 1,
        max: MOST_IN_ROOM.hotel.adults,
      },
      {
        name: 'CHILD',
        texts: [texts.Child, texts.Children],
        note: '1 - 17 years',
        min: 0,
        max: MOST_IN_ROOM.hotel.children,
      },
    ],
    ages: numberOptions(1, 17),
  };
}

/** The search for a place to stay. */
export class HotelWidget extends RoomsWidget<HotelProps> {
  constructor(props: HotelProps) {
    super(props);
    this.state = { ...this.state, autoHashValue: 'dvHotelAutosuggest' };
    bindOperations<HotelWidget>(this, ['search']);
  }

  protected override newAge(): Age {
    return ASSUMED_AGE;
  }

  protected form(): ProductForm {
    const texts = widgetTexts();
    return {
      type: 'HOTEL',
      isHotel: true,
      placeTitles: [texts.WhereDoYouWantToStay, texts.WhereDoYouWantToStay],
      placeholders: [texts.CityAirportLandmark, texts.CityAirportLandmark],
      dayTitles: [texts.SelectCheckInDate, texts.SelectCheckOutDate],
    };
  }

  override componentDidMount(): void {
    super.componentDidMount();
    if (globalThis.hotelWidgetInitialState) {
      void this.bindWidgetFromGcms();
      return;
    }
    void this.bindWidgetFromRecentSearch();
    void this.checkLocalStorage();
  }

  private fill(
    place: Partial<WidgetSegment>,
    [checkIn, checkOut]: StoredSegment['date'][],
    rooms?: HotelRoom[],
  ): void {
    const [stay, end] = this.state.segments;
    const segments = [
      { ...stay!, ...place, date: checkIn || null },
      { ...end!, date: checkOut || null },
    ];
    this.fillIn({ segments, selectedDates: datesOf(segments), ...(rooms?.length && { rooms }) });
  }

  /** Fills in what the host asks for. */
  async bindWidgetFromGcms(): Promise<void> {
    const { locationCode, checkIn, checkOut, rooms } = globalThis.hotelWidgetInitialState ?? {};
    const place = await getLocationIdFromAirportCode(locationCode);
    const origin = place?.id ? String(place.id) : '';
    this.fill({ origin, originText: place?.name ?? '' }, [checkIn, checkOut], rooms);
  }

  /** Fills in what the profile knows of the last search. */
  async bindWidgetFromRecentSearch(): Promise<void> {
    const last = await recentSearchOf('HOTELS');
    if (!last) return;
    const [stay, end] = last.segments ?? [];
    const place = { origin: stay?.origin ?? '', originText: last.location ?? '' };
    this.fill(place, [stay?.date, end?.date], last.rooms as HotelRoom[]);
  }

  /** Fills in the last search of this device; a stay that has begun moves to tomorrow. */
  async checkLocalStorage(): Promise<void> {
    const last = await newestSearch(hotelSearch.key);
    if (!last?.segments) return;
    const [stay, end] = last.segments;
    const today = todayStamp();
    const isPast = Boolean(stay?.date) && Number(stay!.date) < today;
    const days = isPast ? [addDays(today, 1), addDays(today, 2)] : [stay?.date, end?.date];
    this.fill(stay as WidgetSegment, days, last.rooms as HotelRoom[]);
  }

  search(): void {
    logGA4Event({ Category: 'searchbutton', Action: 'clicked' });
    const { rooms } = this.state;
    const search = { ...asStored(this.state), searchType: 'hotels' };
    const check = validateSearchParams('HOTEL', { segments: search.segments });
    const widgetErrors = [...check.errors, ...validateHotelTravelers(rooms).error];
    if (!check.initiateSearch || widgetErrors.length) {
      this.update({ widgetErrors });
      return;
    }
    reportHotelSearch(search.segments[0]!);
    logEvent(widgetEvents.hotelWidgetSearchClick);
    logGA4Event({ Category: 'validsearch', Action: 'initiated' });
    void keepSearch(hotelSearch.key, 'HOTELS', search);
    openSearchPage(hotelSearch.pathname, this.address(search));
  }

  private address(search: StoredSearch): string {
    const [stay, ...rest] = search.segments ?? [];
    if (globalThis.FEATURES.hotelWhiteLableRedirection) {
      return createBooingDotComDeeplink([stay!, ...rest], this.state.rooms);
    }
    const isNewSuggest = this.props.isHotelNewAutosuggest;
    const origin = String((isNewSuggest && stay?.LocationID) || stay?.origin);
    const asked = { ...search, segments: [{ ...stay, origin }, ...rest] };
    return hotelSearch.address(asked, hotelSearch.linkText(asked)) + (isNewSuggest ? '&tavoloc=true' : '');
  }

  /** The phone's back button also opens the collapsed form. */
  override onRequestClose(): void {
    if (this.props.IsWidgetCollapsible) this.props.closeCollapsedWidget?.();
    super.onRequestClose();
  }

  override render() {
    const texts = widgetTexts();
    return (
      <FormPage show={this.props.show}>
        {this.renderErrors()}
        {this.props.IsWidgetCollapsible ? (
          this.renderCollapsed()
        ) : (
          <>
            <HotelFields state={this.state} on={this} placeholder={texts.CityAirportLandmark} />
            <SearchButton text={searchText(texts.Hotels)} onPress={this.search} />
          </>
        )}
        {this.renderPages(this.roomsPage(texts.HotelRooms, rules()))}
      </FormPage>
    );
  }
}

/** As the home screen mounts it. */
export function HotelWidgetApp(props: HotelProps) {
  return <HotelWidget {...props} {...useCollapsing('collapsible_widget')} />;
}

export default HotelWidgetApp;
