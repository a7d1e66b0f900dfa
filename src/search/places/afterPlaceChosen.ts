import { asArrival, asDeparture, suggestedPlace } from '../../flight/store/searchForm/formPlaces';
import type { LocationSuggestion, Segment } from '../../flight/store/types';
import { flightValidation } from '../../flight/webcommon/flightValidation';
import { mapObject } from '../../flight/webcommon/helpers/text';
import type { PlaceField, ProductType, SuggestedPlace } from './placeTypes';

/** One leg of any widget: a flight, or one end of a stay or a car rental. */
export type PickerSegment = Pick<Segment, 'origin' | 'originText' | 'destination' | 'destinationText'>;

export type ChoosingWidget = {
  type: ProductType;
  tripType?: string;
  segments: PickerSegment[];
  /** The chosen dates, departure first. */
  selectedDates?: Segment['date'][];
  /** After an origin is chosen, moves on to the destination. */
  findNextField?: boolean;
  updateSegments(segIndex: number, field: PlaceField, location: LocationSuggestion): void;
  /** Returns the handler that opens the calendar. */
  showCalendar?(calIndex: number, segIndex: number, wantsHash: boolean): () => void;
};

type Choice = { errors: string[]; next: 'close' | 'calendar' | 'destination' | 'stay' };

const noLocation: LocationSuggestion = { Code: '', Text: '', CountoryCode: '', Timezone: '', MCity: '' };

function lacksDates({ type, tripType, selectedDates }: ChoosingWidget, segIndex: number): boolean {
  if (!selectedDates) return false;
  const departure = selectedDates[type === 'AIR' ? segIndex : 0];
  return !departure || (tripType === 'ROUNDTRIP' && !selectedDates[1]);
}

/**
 * Saves a chosen place in the widget's leg. A destination that equals the origin is rejected. An origin that equals the
 * destination is accepted, and clears the destination if that is the next field to fill.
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
  // No error is reported without these texts. A host may open the app with cars, before the flight form has loaded
  // them.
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
