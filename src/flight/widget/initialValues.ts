import { waitForFrame } from '../../common/async/waitForFrame';
import { todayStamp } from '../../common/time/dates';
import { getNearestAirport, updateFullAirportNames } from '../../search/client/airportLookups';
import type { Segment } from '../../search/form/flightForm';
import { getFsdFromQueryParams, getFullAirportNames } from '../../search/links/deepLinks';
import { getDataFromLS } from '../../search/links/handOff';
import type { FlightWidgetProps, FlightWidgetState } from './flightWidgetTypes';
import { checkSearch } from './searchFlow';

/** Members of the widget that are needed to fill the form initially. */
export type FillingWidget = {
  readonly props: Readonly<FlightWidgetProps>;
  update(changes: Partial<FlightWidgetState>): void;
  setFlightValidationMessages(resources: object | null | undefined): void;
};

export const isDatePassed = (date: Segment['date']): boolean => Boolean(date) && Number(date) < todayStamp();

function isFilled({ props }: FillingWidget): boolean {
  const first = props.flightSearchDetails.segments[0];
  return !globalThis.isGCMS && Boolean(first?.origin && first.destination);
}

/** Sets the nearest airport as the first origin, unless the traveller entered a place during the lookup. */
export async function getGeoLocation(widget: FillingWidget): Promise<void> {
  const nearest = await getNearestAirport().catch(() => null);
  const { readForm, updateSegments } = widget.props;
  const [first] = readForm().segments;
  if (!nearest || !first || first.origin || first.originText) return;
  const goesAnywhere = globalThis.FEATURES?.isAnyWhereText && !first.destination && !first.destinationText;
  updateSegments(0, 'SEGMENT', {
    ...first,
    origin: nearest.code,
    originText: nearest.location,
    originCountoryCode: nearest.countryCode,
    ...(goesAnywhere ? { destination: 'Any', destinationText: 'Anywhere' } : {}),
  });
}

/**
 * Fills an empty form with the last search, or with the nearest airport if there is none. On a page with `isGCMS`, a
 * filled form counts as empty.
 */
export async function fillFromLastSearch(widget: FillingWidget): Promise<void> {
  if (globalThis.SearchFeatures?.disableFillFromLocalStorage || widget.props.isModifySearch) return;
  if (isFilled(widget)) return;
  const before = widget.props.flightSearchDetails;
  await waitForFrame();
  let stored: Awaited<ReturnType<typeof getDataFromLS>>;
  try {
    stored = await getDataFromLS();
  } catch {
    return;
  }
  if (!stored) return getGeoLocation(widget);
  // Keep what the traveller has entered in the meantime.
  if (widget.props.readForm() !== before) return;
  // Another version of the app may have stored the search without some of the fields.
  const legs = stored.segments?.length ? stored.segments : before.segments;
  const segments = legs.map((segment) => (isDatePassed(segment.date) ? { ...segment, date: null } : segment));
  const travelers = { ...before.travelers, ...stored.travelers };
  widget.props.updateFlightSearchDetails({ ...before, ...stored, segments, travelers });
}

/**
 * Fills the form with the search in a web page's own address. Shows the place codes first, and the names once they are
 * loaded.
 */
export async function fillFsdFromQueryParams(widget: FillingWidget): Promise<void> {
  const form = getFsdFromQueryParams();
  if (!form?.segments.length) return;
  const naming = getFullAirportNames(form);
  widget.props.updateFlightSearchDetails(form);
  const named = await naming;
  widget.props.updateFlightSearchDetails(named);
  widget.setFlightValidationMessages(globalThis.iLn?.WidgetResources);
  const { initiateSearch, errors } = checkSearch(named);
  if (!initiateSearch) widget.update({ widgetErrors: errors });
}

/** Adds the names of the places to a form that a web page has filled with codes. */
export async function bindWidgetFromGcms(widget: FillingWidget): Promise<void> {
  const segments = await updateFullAirportNames(widget.props.flightSearchDetails);
  widget.props.updateFlightSearchDetails({ ...widget.props.flightSearchDetails, segments });
}
