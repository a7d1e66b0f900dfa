import { askVariation } from '../../common/askExperiment';
import { TIME_VALUES } from '../../common/tables/searchOptions';
import { getLocationIdFromAirportCode } from '../../search/client/airportLookups';
import { markHistory, unmarkHistory } from '../../search/client/historyMarks';
import { logEvent, logGA4Event } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import {
  bindOperations,
  datesOf,
  type LegValues,
  type WidgetPlace,
  type WidgetSegment,
} from '../../search/form/BaseWidget';
import { carSearch } from '../../search/links/productSearches';
import type { StoredSearch, StoredSegment } from '../../search/links/storedSearches';
import { type ProductProps, type ProductState, ProductWidget } from '../fields/ProductWidget';
import { newestSearch, recentSearchOf } from '../fields/savedSearches';

export type CarState = ProductState & {
  isSameDropoffLocation: boolean;
  /** The list of hours is open. */
  showPicker: boolean;
};

const DEFAULT_TIME = '1000A';

const emptyLeg = (): WidgetSegment => ({
  item: {},
  origin: '',
  originText: '',
  destination: '',
  destinationText: '',
  date: null,
  time: DEFAULT_TIME,
});

export const getTimeText = (code: WidgetSegment['time']): string =>
  TIME_VALUES.find(({ value }) => value === code)?.text ?? '';

/** The search of a rental car without its drawing: alone, and beside a hotel. */
export abstract class CarWidgetShared<Props extends ProductProps = ProductProps> extends ProductWidget<
  Props,
  CarState
> {
  constructor(props: Props) {
    super(props);
    this.state = {
      ...this.state,
      segments: [emptyLeg(), emptyLeg()],
      selectedDates: [null, null],
      autoHashValue: 'dvCarAutosuggest',
      isSameDropoffLocation: true,
      showPicker: false,
    };
    bindOperations<CarWidgetShared<Props>>(this, [
      'selectTimeHandler',
      'hideTimePicker',
      'toggleSameDropoffLocation',
    ]);
  }

  override update(changes: Partial<CarState>, done?: () => void): void {
    super.update(changes, done);
  }

  // The first fill

  override componentDidMount(): void {
    super.componentDidMount();
    if (globalThis.carWidgetInitialState) {
      void this.bindWidgetFromGcms();
      return;
    }
    void this.bindWidgetFromRecentSearch();
    void this.checkLocalStorage();
  }

  /** Fills in what the host asks for. */
  async bindWidgetFromGcms(): Promise<void> {
    const wanted = globalThis.carWidgetInitialState ?? {};
    const [from, to] = await Promise.all(
      [wanted.pickUpLocationCode, wanted.dropOffLocationCode].map(getLocationIdFromAirportCode),
    );
    const leg = (place: typeof from, date?: number | null, time?: string, type?: string): WidgetSegment => ({
      ...emptyLeg(),
      date: date || null,
      time: time || DEFAULT_TIME,
      origin: place?.id ? String(place.id) : '',
      originText: place?.name ?? '',
      item: { LocationID: place?.id || '', Type: type || 'Airport', Source: 'HOTEL_LOCATIONS' },
    });
    const segments = [
      leg(from, wanted.pickUp, wanted.pickUpTime, wanted.pickUpLocationType),
      leg(to, wanted.dropOff, wanted.dropOffTime, wanted.dropOffLocationType),
    ];
    this.fillIn({ segments, selectedDates: datesOf(segments), isSameDropoffLocation: !segments[1]!.origin });
  }

  /** Fills in the last search of this device as it was, also when its day has passed. */
  async checkLocalStorage(): Promise<void> {
    const last = await newestSearch(carSearch.key);
    if (last?.segments) this.fill(last.segments, last.isSameDropoffLocation ?? true);
  }

  /** Fills in what the profile knows of the last search. */
  async bindWidgetFromRecentSearch(): Promise<void> {
    const last = await recentSearchOf('CARS');
    if (last) this.carRecentSearchClick(last);
  }

  carRecentSearchClick({ segments = [] }: Pick<StoredSearch, 'segments'>): void {
    this.fill(segments, segments[0]?.origin === segments[1]?.origin);
  }

  private fill(legs: StoredSegment[], isSameDropoffLocation: boolean): void {
    const segments = legs.map((leg) => ({ ...emptyLeg(), ...leg }) as WidgetSegment);
    this.fillIn({ segments, selectedDates: datesOf(segments), isSameDropoffLocation });
  }

  // Places, days and hours

  override updateSegments<Kind extends keyof LegValues>(
    index: number,
    kind: Kind,
    value: LegValues[Kind],
    done?: () => void,
  ): void {
    if (kind === 'FROM' || kind === 'TO') {
      this.takePlace(kind, value as WidgetPlace, done);
    } else if (kind === 'TIME') {
      logGA4Event({ Category: index === 0 ? 'pickuptime' : 'dropofftime', Action: 'clicked' });
      this.changeLeg(index, { time: value as string }, done);
    } else {
      super.updateSegments(index, kind, value, done);
    }
  }

  toggleSameDropoffLocation(): void {
    this.update({ isSameDropoffLocation: !this.state.isSameDropoffLocation });
    logGA4Event({ Category: 'location', Action: 'selected' });
  }

  override showCalendar(calIndex: number, segIndex: number, marksHistory?: boolean): () => void {
    const open = super.showCalendar(calIndex, segIndex);
    return () => {
      open();
      if (marksHistory) setTimeout(() => markHistory(this.state.calHashValue), 100);
    };
  }

  override hideCalendar(): void {
    this.update({ showCal: false, calIndex: -1 });
    unmarkHistory(this.state.calHashValue);
  }

  displayCalendar(calIndex: number, segIndex: number): void {
    this.showCalendar(calIndex, segIndex, true)();
    globalThis.AnalyticsService?.SetProfileAttribute?.('cal_field_clicked', 'true');
    logEvent({
      ...widgetEvents.carCalEnhancementDateFieldClick,
      Action: 'cal-enhancement-date-field-click-home',
    });
    logGA4Event({ Category: calIndex === 0 ? 'pickupdate' : 'dropoffdate', Action: 'clicked' });
    void askVariation('depart-return-selection-together', 'control');
  }

  displayTimePicker(calIndex: number, segIndex: number): void {
    this.update({ showPicker: true, calIndex, selIndex: segIndex + calIndex, segIndex });
  }

  selectTimeHandler(code: string): void {
    this.updateSegments(this.state.calIndex, 'TIME', code);
    this.hideTimePicker();
  }

  hideTimePicker(): void {
    this.update({ showPicker: false, calIndex: -1 });
  }
}
