import { asArrival, asDeparture, suggestedPlace } from '../../flight/store/searchForm/formPlaces';
import type { LocationSuggestion, Segment } from '../../flight/store/types';
import { flightValidation } from '../../flight/webcommon/flightValidation';
import { mapObject } from '../../flight/webcommon/helpers/text';
import type { PlaceField, ProductType, SuggestedPlace } from './placeTypes';

/** The legs of any widget: flights, or the ends of a stay or a car rental. */
export type PickerSegment = Pick<Segment, 'origin' | 'originText' | 'destination' | 'destinationText'>;

/** What a choice needs of the widget that shows the location fields. */
export type ChoosingWidget = {
  type: ProductType;
  tripType?: string;
  segments: PickerSegment[];
  /** The chosen dates, departure first. */
  selectedDates?: Segment['date'][];
  /** After an origin the destination is the next to fill. */
  findNextField?: boolean;
  updateSegments(segIndex: number, field: PlaceField, location: LocationSuggestion): void;
  /** Gives the handler that opens the calendar. */
  showCalendar?(calIndex: number, segIndex: number, wantsHash: boolean): () => void;
};

/** What follows a choice: the fields close, and the calendar opens in their place; or they ask for the destination, or stay. */
type Choice = { errors: string[]; next: 'close' | 'calendar' | 'destination' | 'stay' };

const noLocation: LocationSuggestion = { Code: '', Text: '', CountoryCode: '', Timezone: '', MCity: '' };

/** Whether the trip still lacks a day once its destination is known. */
function lacksDates({ type, tripType, selectedDates }: ChoosingWidget, segIndex: number): boolean {
  if (!selectedDates) return false;
  const departure = selectedDates[type === 'AIR' ? segIndex : 0];
  return !departure || (tripType === 'ROUNDTRIP' && !selectedDates[1]);
}

/**
 * Writes a chosen place into the widget's leg. A destination that equals the origin is refused; an origin that
 * equals the destination is taken, and clears the destination where that is filled next.
 */
export function validateAndUpdateSegment(
  widget: ChoosingWidget,
  chosen: SuggestedPlace,
  segIndex: number,
  field: PlaceField,
): Choice {
  const { type, segments, tripType, findNextField, updateSegments } = widget;
  const location = { ...noLocation, ...chosen };
  const place = suggestedPlace(location);
  const segment = { ...segments[segIndex], ...(field === 'FROM' ? asDeparture(place) : asArrival(place)) };
  // A host may open with cars: then no flight form has filled the messages, without which nothing is refused.
  mapObject(flightValidation.globalMessage.flight, globalThis.iLn?.WidgetResources, true);
  const errors = flightValidation.validateFromAndToFields(
    tripType ?? '',
    false,
    segment as Segment,
    segIndex,
  );

  if (field === 'TO') {
    if (errors.length) return { errors, next: 'stay' };
    updateSegments(segIndex, 'TO', location);
    return { errors, next: widget.showCalendar && lacksDates(widget, segIndex) ? 'calendar' : 'close' };
  }
  updateSegments(segIndex, 'FROM', location);
  if (!findNextField) return { errors, next: 'close' };
  if (errors.length) updateSegments(segIndex, 'TO', noLocation);
  // A package keeps its destination as the next leg's origin.
  if (type === 'DYNAMIC_PACKAGE' && segments[segIndex + 1]?.origin) return { errors, next: 'close' };
  return { errors, next: errors.length || !segment.destination ? 'destination' : 'close' };
}
