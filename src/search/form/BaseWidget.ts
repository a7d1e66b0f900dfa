import { Component, createRef } from 'react';
import { needsReturnDate, pickDay } from '../calendar/pickDay';
import { dropPageHash, hashOf, setPageHash } from '../links/pageAddress';
import type { FlightSearchDetails, PlaceField, Segment } from './flightForm';
import { blankLeg, datesOf, getLegChange, type LegValues, type WidgetSegment } from './legs';

export type BaseWidgetProps = {
  /** True if the widget is the visible one. */
  show?: boolean;
  /**
   * Form in the store, passed together with `updateFlightSearchDetails`. Missing for widgets that keep their own form.
   */
  flightSearchDetails?: FlightSearchDetails;
  updateFlightSearchDetails?(form: FlightSearchDetails): void;
  hidePopup?(): void;
};

export type BaseWidgetState = {
  showCal?: boolean;
  /** The date that the calendar picks: 0 departure, 1 return. `hideCalendar` sets -1. */
  calIndex: number;
  segIndex: number;
  /** `segIndex` plus `calIndex` while the calendar is open. */
  selIndex: number | null;
  segments: WidgetSegment[];
  selectedDates: Segment['date'][];
  widgetErrors: string[];
  /** Marks that open pop-ups add to the hash of the page's address. */
  calHashValue: string;
  autoHashValue: string;
  travelerHashValue: string;
  /** Pop-up components that a subclass loads later. */
  Calendar: unknown;
  LocationFields: unknown;
  /** The form in the store that `segments` was last copied from. */
  mirrored?: FlightSearchDetails;
};

export type LocationFieldsView = { tripClick?(field: PlaceField): void; closeFlightTrip(): void };

export type HashChange = { oldURL: string; newURL: string };

const mirrorOf = (form: FlightSearchDetails | undefined) => {
  const segments: WidgetSegment[] = form?.segments ?? [
    { ...blankLeg(), floctype: '' },
    { ...blankLeg(), tloctype: '' },
  ];
  return { mirrored: form, segments, selectedDates: datesOf(segments) };
};

export function bindOperations<Widget>(widget: Widget, names: (keyof Widget)[]): void {
  for (const name of names) {
    const operation = widget[name];
    if (typeof operation === 'function') widget[name] = operation.bind(widget);
  }
}

/**
 * Base class of the search widgets: legs, date selection, and the marks of open pop-ups in the page's address. The
 * constructor binds the methods that views use as handlers, including those that a subclass overrides.
 */
export class BaseWidget<
  Props extends BaseWidgetProps = BaseWidgetProps,
  State extends BaseWidgetState = BaseWidgetState,
> extends Component<Props, State> {
  locationFieldRef = createRef<LocationFieldsView>();
  /** True once the calendar has been opened. */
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

  /**
   * `setState` for the fields of `BaseWidgetState`. A subclass with more fields overrides the method with a wider type.
   */
  update(changes: Partial<BaseWidgetState>, done?: () => void): void {
    this.setState(changes as unknown as Pick<State, keyof State>, done);
  }

  afterHideCalendar?(): void;

  toggleTraveler?(show: boolean, validate?: boolean): void;

  /** Returns whether the calendar moves on to the return date. */
  openReturn(
    calIndex: number,
    dates: Segment['date'][],
    isMultiCity: boolean,
    _isOpenJaw?: boolean,
  ): boolean {
    return !isMultiCity && needsReturnDate(calIndex, dates);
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

  /** Updates a leg of a widget that keeps its own form. The first place is always in leg 0, the second in leg 1. */
  updateSegments<Kind extends keyof LegValues>(
    index: number,
    kind: Kind,
    value: LegValues[Kind],
    done?: () => void,
  ): void {
    const [leg, changes] = getLegChange(index, kind, value);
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

  /** Returns whether going back removed a pop-up's mark from the hash. Drops any other hash that replaced the mark. */
  protected leavesMark(before: string, after: string, mark: string): boolean {
    if (before !== mark || after.includes(mark)) return false;
    if (after) dropPageHash();
    return true;
  }

  /** Closes the pop-up whose mark was removed from the page's address by going back. */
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
