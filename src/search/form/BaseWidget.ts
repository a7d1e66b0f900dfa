import { Component, createRef } from 'react';
import { asksReturn, pickDay } from '../calendar/pickDay';
import { dropPageHash, hashOf, setPageHash } from '../links/pageAddress';
import type { FlightSearchDetails, PlaceField, Segment } from './flightForm';
import { blankLeg, datesOf, type LegValues, placeOnLeg, type WidgetSegment } from './legs';

export type BaseWidgetProps = {
  /** The widget is the visible one. */
  show?: boolean;
  /** Only widgets whose form lives in the store are given it, together with the change. */
  flightSearchDetails?: FlightSearchDetails;
  updateFlightSearchDetails?(form: FlightSearchDetails): void;
  hidePopup?(): void;
};

export type BaseWidgetState = {
  showCal?: boolean;
  /** The date that the calendar picks: 0 departure, 1 return, -1 once closed. */
  calIndex: number;
  segIndex: number;
  /** `segIndex` plus `calIndex` while the calendar is open. */
  selIndex: number | null;
  segments: WidgetSegment[];
  selectedDates: Segment['date'][];
  /** Messages above the form. */
  widgetErrors: string[];
  /** Marks of the open pop-ups in the hash of the page's address. */
  calHashValue: string;
  autoHashValue: string;
  travelerHashValue: string;
  /** Places for pop-ups that a subclass loads later. */
  Calendar: unknown;
  LocationFields: unknown;
  /** The form that `segments` mirror. */
  mirrored?: FlightSearchDetails;
};

/** What the widgets ask of the view in which places are entered. */
export type LocationFieldsView = { tripClick?(field: PlaceField): void; closeFlightTrip(): void };

export type HashChange = { oldURL: string; newURL: string };

const mirrorOf = (form: FlightSearchDetails | undefined) => {
  const segments: WidgetSegment[] = form?.segments ?? [
    { ...blankLeg(), floctype: '' },
    { ...blankLeg(), tloctype: '' },
  ];
  return { mirrored: form, segments, selectedDates: datesOf(segments) };
};

/** Binds operations to their widget, so that views can be given them as handlers. */
export function bindOperations<Widget>(widget: Widget, names: (keyof Widget)[]): void {
  for (const name of names) {
    const operation = widget[name];
    if (typeof operation === 'function') widget[name] = operation.bind(widget);
  }
}

/**
 * What all search widgets share: the legs, the picking of days and the marks of open pop-ups in the page's address.
 * The operations are bound to the instance, so handlers given to views keep the widget; a subclass's own operation
 * of the same name is the one that is bound.
 */
export class BaseWidget<
  Props extends BaseWidgetProps = BaseWidgetProps,
  State extends BaseWidgetState = BaseWidgetState,
> extends Component<Props, State> {
  locationFieldRef = createRef<LocationFieldsView>();
  /** The calendar has been opened at least once. */
  isCalendarShown = false;

  constructor(props: Props) {
    super(props);
    this.state = {
      calIndex: 0,
      segIndex: 0,
      selIndex: null,
      ...mirrorOf(props.flightSearchDetails),
      widgetErrors: [],
      calHashValue: 'dvCal',
      autoHashValue: 'dvAutosuggest',
      travelerHashValue: 'traveler',
      Calendar: null,
      LocationFields: null,
    } satisfies BaseWidgetState as BaseWidgetState as State;
    bindOperations<BaseWidget<Props, State>>(this, [
      'handleBackButtonClick',
      'dateClicked',
      'showCalendar',
      'hideCalendar',
      'clearSelectedDates',
      'updateSegments',
      'clearSegmentErrors',
      'tripClick',
    ]);
  }

  static getDerivedStateFromProps(props: BaseWidgetProps, state: BaseWidgetState) {
    const form = props.flightSearchDetails;
    return form?.segments && form !== state.mirrored ? mirrorOf(form) : null;
  }

  /** `setState` for the fields known here, whatever a subclass adds. A subclass with more fields widens it. */
  update(changes: Partial<BaseWidgetState>, done?: () => void): void {
    this.setState(changes as unknown as Pick<State, keyof State>, done);
  }

  /** Run when the calendar has closed. */
  afterHideCalendar?(): void;

  /** Opens or closes the travellers' pop-up, where a widget has one. */
  toggleTraveler?(show: boolean, validate?: boolean): void;

  /** Whether the calendar moves on to the return day. */
  openReturn(
    calIndex: number,
    dates: Segment['date'][],
    isMultiCity: boolean,
    _isOpenJaw?: boolean,
  ): boolean {
    return !isMultiCity && asksReturn(calIndex, dates);
  }

  dateClicked({ stamp }: { stamp: number }, keepOpen = false): void {
    const { flightSearchDetails: form, updateFlightSearchDetails } = this.props;
    const { segments, segIndex, calIndex } = this.state;
    const isMultiCity = form?.tripType === 'MULTICITY';
    const { dates, next } = pickDay(
      stamp,
      { dates: datesOf(segments), leg: segIndex + calIndex, calIndex, isMultiCity },
      (index, picked) => this.openReturn(index, picked, isMultiCity, Boolean(form?.isOpenJaw)),
    );
    const isDone = next === undefined && !keepOpen;
    if (isDone) dropPageHash();
    const changes: Partial<BaseWidgetState> = {
      widgetErrors: [],
      ...(next !== undefined && { calIndex: next, selIndex: next }),
      ...(isDone && { showCal: false }),
    };

    const withDates = <Leg extends WidgetSegment>(legs: Leg[]) =>
      legs.map((each, index) => ({ ...each, date: dates[index] ?? null }));
    if (form && updateFlightSearchDetails) {
      updateFlightSearchDetails({ ...form, segments: withDates(form.segments) });
      this.update(changes);
    } else {
      this.update({ ...changes, segments: withDates(segments), selectedDates: dates });
    }
  }

  /** Gives the handler that opens the calendar for a date of a leg. */
  showCalendar(calIndex: number, segIndex: number, wantsHash?: boolean): () => void {
    return () => {
      this.update({ showCal: true, calIndex, selIndex: segIndex + calIndex, segIndex });
      if (wantsHash) setPageHash(this.state.calHashValue);
      this.isCalendarShown = true;
    };
  }

  hideCalendar(): void {
    this.update({ showCal: false, calIndex: -1 });
    dropPageHash();
    this.afterHideCalendar?.();
  }

  clearSelectedDates(): void {
    const segments = this.state.segments.map((segment) => ({ ...segment, date: null }));
    this.update({ segments, selectedDates: datesOf(segments) });
  }

  /** Changes a leg of a widget without a store. The first place always stands in leg 0, the second in leg 1. */
  updateSegments<Kind extends keyof LegValues>(
    index: number,
    kind: Kind,
    value: LegValues[Kind],
    done?: () => void,
  ): void {
    const [leg, changes] = placeOnLeg(index, kind, value);
    const segments = this.state.segments.map((segment, position) =>
      position === leg ? { ...segment, ...changes } : segment,
    );
    this.update({ segments, selectedDates: datesOf(segments) }, done);
  }

  clearSegmentErrors(): void {
    this.update({ widgetErrors: [] });
  }

  tripClick(field: PlaceField, segIndex: number): void {
    this.locationFieldRef.current?.tripClick?.(field);
    this.update({ segIndex });
  }

  /** Whether a step back took the mark of a pop-up out of the hash. What came in its place goes as well. */
  protected leavesMark(before: string, after: string, mark: string): boolean {
    if (before !== mark || after.includes(mark)) return false;
    if (after) dropPageHash();
    return true;
  }

  /** Closes the pop-up whose mark a step back took out of the page's address. */
  handleBackButtonClick({ oldURL, newURL }: HashChange): void {
    if (!this.props.show) return;
    const [before, after] = [hashOf(oldURL), hashOf(newURL)];
    const { calHashValue, autoHashValue, travelerHashValue } = this.state;
    if (this.leavesMark(before, after, calHashValue)) this.hideCalendar();
    if (this.leavesMark(before, after, autoHashValue)) this.locationFieldRef.current?.closeFlightTrip();
    if (this.leavesMark(before, after, travelerHashValue)) this.toggleTraveler?.(false, false);
    if (before === 'popup' || before.includes('|popup')) this.props.hidePopup?.();
  }
}
