import { parameterizedString } from '../../common/text/placeholders';
import { withColon } from '../../common/text/withColon';
import { fromStamp, isBeyondBookingWindow, todayStamp } from '../../common/time/dates';
import type { FlightSearchDetails, Segment } from '../store/types';
import type { MinorsAloneOptions } from './childrenAlone';
import { createFlightDeeplink } from './flightDeeplink';
import { isPlaceText, mapObject } from './helpers/text';
import { createSearchTravelerRules } from './searchTravelerRules';

const MESSAGE_KEYS = [
  'emptyOrigin',
  'invalidOrigin',
  'emptyDestination',
  'invalidDestination',
  'emptyDepartureDate',
  'emptyReturnDate',
  'invalidReturnFrom',
  'invalidReturnTo',
  'invalidDepartureDate',
  'invalidDepartureDateOrder',
  'expiredDepartureDate',
  'expiredReturnDate',
  'emptyChildrenAge',
  'invalidNumberOfInfantsWithSenior',
  'invalidNumberOfInfants',
  'sameOriginAndDestination',
  'emptyOutBoundFrom',
  'emptyOutBoundTo',
  'emptyInBoundFrom',
  'emptyInBoundTo',
  'sameOutBoundOriginAndDestination',
  'sameReturnOriginAndDestination',
  'maximumNumberTraveler',
  'openJawDefinition',
  'maximumTwoInfants',
  'thereMustBeAdultorSenior',
  'unaccompaniedMinorMsg',
  'validationFor11months',
  'unaccompaniedMinorMsgDomestic',
  'unaccompaniedMinorMsgInvalidCount',
  'minorsLessThan5YearsOfAge',
  'unaccompaniedMinorMsgDepartDate',
  'unaccompaniedMinorMsgMulticity',
  'blockedOnDMessage',
] as const;

export type FlightMessageKey = (typeof MESSAGE_KEYS)[number];
export type FlightMessages = Record<FlightMessageKey, string>;

type End = 'origin' | 'destination';
type ErrorRecord = { value: string };
type FormWithErrors = {
  segments: { errors?: ErrorRecord[] }[];
  travelers: { errors?: ErrorRecord[] };
  errors?: ErrorRecord[];
};

const placeOf = (segment: Segment, end: End) => segment[end] || segment[`${end}Text`];
const isValidDay = (date: Segment['date']): date is number =>
  Boolean(date) && !Number.isNaN(fromStamp(Number(date)).getTime());

/** Prefix of a message about one flight of a multi-city search, such as "Flight #2: ". */
const flightLabel = (index: number) =>
  `${withColon(`${globalThis.iLn.WidgetResources.Flight} #${index + 1}`)} `;

function isWithinOneMetropolitanArea({ origin, destination, originMCity, destinationMCity }: Segment) {
  if (!originMCity && !destinationMCity) return false;
  return originMCity === destinationMCity || originMCity === destination || destinationMCity === origin;
}

/** Returns all errors stored in a form. */
export function parseInvalidSflightSearchObject(form: FormWithErrors): string[] {
  return [...form.segments, form.travelers, form].flatMap(({ errors }) =>
    (errors ?? []).map(({ value }) => value),
  );
}

/**
 * Creates the validation of flight searches with its own message table. The table is empty at first and filled in
 * place, because callers keep a reference to it.
 */
export function createFlightValidation() {
  const flight = Object.fromEntries(MESSAGE_KEYS.map((key) => [key, ''])) as FlightMessages;
  const { checkTravelers, validateTravelers } = createSearchTravelerRules(flight);
  const globalMessage = { flight };

  function setFlightValidationMessages(texts: object | null | undefined): void {
    mapObject(flight, texts);
  }

  function checkPlace(form: FlightSearchDetails, index: number, end: End): string[] {
    const segment = form.segments[index]!;
    const isRoundTrip = form.tripType === 'ROUNDTRIP';
    const text = segment[`${end}Text`];
    if (!text) {
      if (!form.isOpenJaw) return [end === 'origin' ? flight.emptyOrigin : flight.emptyDestination];
      if (!isRoundTrip || index > 1) return [];
      if (index === 0) return [end === 'origin' ? flight.emptyOutBoundFrom : flight.emptyOutBoundTo];
      return [end === 'origin' ? flight.emptyInBoundFrom : flight.emptyInBoundTo];
    }
    if (segment[end] && isPlaceText(text)) return [];
    if (isRoundTrip && index === 1) {
      return [end === 'origin' ? flight.invalidReturnFrom : flight.invalidReturnTo];
    }
    return [end === 'origin' ? flight.invalidOrigin : flight.invalidDestination];
  }

  /** Rejects a flight whose origin and destination are the same. */
  function validateFromAndToFields(
    _tripType: string,
    isOpenJaw: boolean,
    segment: Segment,
    index: number,
  ): string[] {
    const origin = placeOf(segment, 'origin');
    if (!origin || origin !== placeOf(segment, 'destination')) return [];
    const firstFlight = isOpenJaw ? flight.sameOutBoundOriginAndDestination : flight.sameOriginAndDestination;
    const message = index === 0 ? firstFlight : flight.sameReturnOriginAndDestination;
    return message ? [message] : [];
  }

  function checkPlaces(form: FlightSearchDetails, index: number, checkMetropolitanAreas: boolean): string[] {
    const { tripType, isOpenJaw } = form;
    const segment = form.segments[index]!;
    // The return flight of an ordinary round trip mirrors the outbound flight.
    if (tripType === 'ROUNDTRIP' && index === 1 && !isOpenJaw) return [];
    const found = [...checkPlace(form, index, 'origin'), ...checkPlace(form, index, 'destination')];
    if (found.length) return found;
    const same = validateFromAndToFields(tripType, isOpenJaw, segment, index);
    if (same.length) return same;
    return checkMetropolitanAreas && isWithinOneMetropolitanArea(segment) ? [flight.blockedOnDMessage] : [];
  }

  function checkDay(date: Segment['date'], field: 'depart' | 'return'): string[] {
    const isDepart = field === 'depart';
    if (!date) return [isDepart ? flight.emptyDepartureDate : flight.emptyReturnDate];
    const { InvalidDepartDay, InvalidReturnDay, OfDepartDate, OfReturnDate } = globalThis.iLn.WidgetResources;
    if (!isValidDay(date) || date < todayStamp()) return [isDepart ? InvalidDepartDay : InvalidReturnDay];
    if (!isBeyondBookingWindow(date)) return [];
    return [parameterizedString(isDepart ? OfDepartDate : OfReturnDate, flight.validationFor11months)];
  }

  function checkFlightDay({ tripType, segments }: FlightSearchDetails, index: number): string[] {
    if (tripType === 'ROUNDTRIP' && index > 1) return [];
    return checkDay(segments[index]!.date, tripType === 'ROUNDTRIP' && index === 1 ? 'return' : 'depart');
  }

  function checkDayOrder({ tripType, segments }: FlightSearchDetails): string[] {
    return segments.flatMap(({ date }, index) => {
      const before = segments[index - 1]?.date ?? null;
      if (!isValidDay(date) || !isValidDay(before) || date >= before) return [];
      return tripType === 'ROUNDTRIP'
        ? [flight.invalidDepartureDate]
        : [flightLabel(index) + flight.invalidDepartureDateOrder];
    });
  }

  /** The second flight of an open jaw must end where the first one began, or start where the first one ended. */
  function checkOpenJaw({ isOpenJaw, segments }: FlightSearchDetails): string[] {
    const [outbound, inbound] = segments;
    if (!isOpenJaw || !outbound || !inbound || segments.length !== 2) return [];
    const [from, to] = [placeOf(outbound, 'origin'), placeOf(outbound, 'destination')];
    const [inboundFrom, inboundTo] = [placeOf(inbound, 'origin'), placeOf(inbound, 'destination')];
    if (!from || !to || !inboundFrom || !inboundTo) return [];
    const isTooShort = inboundFrom.length < 3 || inboundTo.length < 3;
    return isTooShort || (from !== inboundTo && to !== inboundFrom) ? [flight.openJawDefinition] : [];
  }

  function validateSegments(form: FlightSearchDetails, checkMetropolitanAreas = false): string[] {
    const flightMessages = form.segments.flatMap((_, index) => {
      const label = form.tripType === 'MULTICITY' ? flightLabel(index) : '';
      return [...checkPlaces(form, index, checkMetropolitanAreas), ...checkFlightDay(form, index)].map(
        (message) => label + message,
      );
    });
    return [...flightMessages, ...checkDayOrder(form), ...checkOpenJaw(form)];
  }

  function validateSearchParam(
    form: FlightSearchDetails,
    checkChildAges = true,
    minorsAlone = false,
    checkMetropolitanAreas = false,
    options: MinorsAloneOptions = {},
  ) {
    const errors = validateSegments(form, checkMetropolitanAreas);
    // A violated traveller rule prevents the search even if its message is missing.
    const travelersError = checkTravelers(form, checkChildAges, minorsAlone, options);
    return {
      initiateSearch: form.segments.length > 0 && !errors.length && !travelersError.length,
      errors,
      travelersError: travelersError.filter(Boolean),
    };
  }

  return {
    globalMessage,
    validateFromAndToFields,
    validateSegments,
    validateTravelers,
    validateSearchParam,
    createFlightDeeplink,
    parseInvalidSflightSearchObject,
    setFlightValidationMessages,
  };
}
