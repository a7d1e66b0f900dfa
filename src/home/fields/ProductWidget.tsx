import { createRef, type ReactNode } from 'react';
import { AppState, View } from 'react-native';
import { lastBookableDay } from '../../common/dates';
import Calendar from '../../search/calendar/Calendar';
import { type CalendarKind, getHeaderTitle, widgetTexts } from '../../search/calendar/calendarTexts';
import { CollapsibleInput } from '../../search/fields/CollapsibleInput';
import { PageSheet } from '../../search/fields/PageSheet';
import { ValidationErrors } from '../../search/fields/ValidationErrors';
import {
  BaseWidget,
  type BaseWidgetProps,
  type BaseWidgetState,
  bindOperations,
  datesOf,
  type WidgetPlace,
  type WidgetSegment,
} from '../../search/form/BaseWidget';
import type { PlaceField } from '../../search/form/flightForm';
import { withLocalDays } from '../../search/form/localDays';
import { LocationsFields } from '../../search/places/LocationFields';
import type { ProductType } from '../../search/places/placeTypes';
import { widgetCommonStyles } from '../../search/styles/widgetCommonStyles';

export type ProductProps = BaseWidgetProps & {
  /** The lists of places begin with recent and top ones. */
  resentTopVal?: boolean;
  /** One row stands for the whole form until a place is chosen. */
  IsWidgetCollapsible?: boolean;
  closeCollapsedWidget?(): void;
};

export type ProductState = BaseWidgetState & {
  showLocationFields: boolean;
  /** The place being entered. */
  field: PlaceField;
};

type Pair = readonly [first: string | undefined, second: string | undefined];

/** What tells the forms of hotels, cars and packages apart. */
export type ProductForm = CalendarKind & {
  type: ProductType;
  /** Above the place that is entered, and in its empty field. */
  placeTitles: Pair;
  placeholders: Pair;
  dayTitles: Pair;
  /** After the first place the second is asked for. */
  findNextField?: boolean;
};

type Dialog = { title?: string; page: string; body: ReactNode };

/** A search form of the home screen: two places, two days, and the pages on which they are chosen. */
export abstract class ProductWidget<
  Props extends ProductProps = ProductProps,
  State extends ProductState = ProductState,
> extends BaseWidget<Props, State> {
  override locationFieldRef = createRef<{ closeFlightTrip(): void }>();

  constructor(props: Props) {
    super(props);
    this.state = { ...this.state, showLocationFields: false, field: 'FROM' };
    bindOperations<ProductWidget<Props, State>>(this, [
      'closeLocationFields',
      'expandWidget',
      'onRequestClose',
    ]);
  }

  private stopWatching?: () => void;
  /** What the form began with: whatever differs from it was chosen by the traveller. */
  private filled: Partial<State> = {};

  override componentDidMount(): void {
    this.filled = this.state;
    const watch = AppState.addEventListener('change', (state) => state === 'active' && this.keepDays());
    this.stopWatching = () => watch.remove();
  }

  override componentWillUnmount(): void {
    this.stopWatching?.();
  }

  /** A traveller who opens the app again may have landed in another time zone. */
  private keepDays(): void {
    const { segments, selectedDates } = withLocalDays(this.state);
    if (segments !== this.state.segments) this.update({ segments, selectedDates });
  }

  /** Fills in an earlier search, which may be known late: nothing that was chosen meanwhile is lost. */
  protected fillIn(changes: Partial<State>): void {
    const fields = Object.keys(changes) as (keyof State)[];
    if (fields.some((field) => this.state[field] !== this.filled[field])) return;
    this.filled = { ...this.filled, ...changes };
    this.update(changes);
  }

  /** Texts come anew with every drawing, in the language of the moment. */
  protected abstract form(): ProductForm;

  override update(changes: Partial<ProductState>, done?: () => void): void {
    super.update(changes, done);
  }

  /** Changes one leg, and the shown dates with it. */
  protected changeLeg(index: number, changes: Partial<WidgetSegment>, done?: () => void): void {
    const segments = this.state.segments.map((segment, at) =>
      at === index ? { ...segment, ...changes } : segment,
    );
    this.update({ segments, selectedDates: datesOf(segments) }, done);
  }

  /** Takes a place with all that was suggested of it, for a search that needs more than its code. */
  protected takePlace(field: PlaceField, place: WidgetPlace, done?: () => void): void {
    const changes = { origin: place.Code, originText: place.Text, item: place };
    this.changeLeg(field === 'FROM' ? 0 : 1, changes, done);
  }

  override tripClick(field: PlaceField): void {
    this.update({ field, showLocationFields: true });
  }

  closeLocationFields(): void {
    this.update({ showLocationFields: false });
  }

  /** Closes the place entry. After a choice the collapsed form opens. */
  expandWidget(isClosedByButton?: boolean): void {
    if (this.props.IsWidgetCollapsible && !isClosedByButton) {
      globalThis.collapsibleWidgetSeen = true;
      this.props.closeCollapsedWidget?.();
    }
    this.closeLocationFields();
  }

  override clearSelectedDates(): void {
    super.clearSelectedDates();
    this.update({ calIndex: 0, selIndex: 0 });
  }

  /** The phone's back button over an open page. */
  onRequestClose(): void {
    this.update({ showLocationFields: false, showCal: false });
  }

  protected renderErrors() {
    return (
      <ValidationErrors isModal errors={this.state.widgetErrors} clearErrors={this.clearSegmentErrors} />
    );
  }

  protected renderCollapsed() {
    return (
      <View style={widgetCommonStyles.alignItemCenter}>
        <CollapsibleInput onTap={() => this.tripClick('FROM')} />
      </View>
    );
  }

  /** The page that is open over the form. A product's own dialog comes before the places, and these before the days. */
  protected renderPages(dialog?: Dialog | false) {
    const { showCal = false, showLocationFields, calIndex, field } = this.state;
    const { dayTitles, placeTitles } = this.form();
    const places = () => ({
      title: placeTitles[field === 'TO' ? 1 : 0],
      page: field,
      body: this.renderPlaceEntry(),
    });
    const days = () => ({
      title: getHeaderTitle(calIndex, widgetTexts(), false, dayTitles),
      page: `day ${calIndex}`,
      body: showCal && this.renderCalendar(),
    });
    const shown: Dialog = dialog || (showLocationFields ? places() : days());
    return (
      <PageSheet
        visible={Boolean(dialog) || showLocationFields || showCal}
        title={shown.title}
        page={shown.page}
        onRequestClose={this.onRequestClose}
      >
        {shown.body}
      </PageSheet>
    );
  }

  private renderPlaceEntry() {
    const { type, placeTitles, placeholders, findNextField } = this.form();
    const { field, segIndex, segments, selectedDates } = this.state;
    const [from = '', to = ''] = placeTitles;
    return (
      <LocationsFields
        ref={this.locationFieldRef}
        show
        type={type}
        headerTitles={[from, to]}
        placeholders={[placeholders[0] ?? '', placeholders[1] ?? '']}
        field={field}
        segments={segments}
        segIndex={segIndex}
        selectedDates={selectedDates}
        findNextField={findNextField}
        tripClick={this.tripClick}
        updateSegments={this.updateSegments}
        close={this.expandWidget}
        resentTopVal={this.props.resentTopVal}
      />
    );
  }

  private renderCalendar() {
    const { calIndex, segIndex, selIndex, selectedDates } = this.state;
    const { dayTitles, isCar, isHotel } = this.form();
    return (
      <Calendar
        isFromTo
        isCar={isCar}
        isHotel={isHotel}
        headerTitles={dayTitles}
        selectedDates={selectedDates}
        calIndex={calIndex}
        segIndex={segIndex}
        selIndex={selIndex}
        dateClicked={this.dateClicked}
        showCalendar={this.showCalendar}
        closeCalendar={this.hideCalendar}
        clearSelectedDates={this.clearSelectedDates}
        noOfMonthsToShow={12}
        disableAfter={lastBookableDay()}
      />
    );
  }
}
