/*
 * Checks the places, dates and travellers of a package search and returns the messages of the
 * rules that are broken; an empty list means that nothing was found. The three checks are
 * independent of each other, and a caller joins their lists. The kind of package matters in two
 * places: a return on the day of departure is refused for 'FH' only, and 'FC' demands a numeric
 * age for children.
 */
import {
  LONGEST_STAY,
  MOST_GROWN_UPS_PER_ROOM,
  MOST_PER_ROOM,
  MOST_TRAVELLERS,
} from '../../common/tables/searchLimits';
import { parameterizedString } from '../../common/text/placeholders';
import { daysBetween, fromStamp, isBeyondBookingWindow, todayStamp } from '../../common/time/dates';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import type { WidgetSegment } from '../../search/form/legs';
import { type Age, countTravellers, type HotelRoom, isAgePlaceholder } from '../fields/rooms';

/** Flight and hotel, flight and car, or hotel and car. */
export type PackageKind = 'FH' | 'FC' | 'HC';
/**
 * Null, undefined and the empty string all mean that no date is chosen. A number is a day stamp,
 * and a later day has a larger stamp.
 */
export type Day = number | null | '' | undefined;

/**
 * Returns copies of the legs. A date of today is kept, and an earlier or missing one becomes null.
 */
export const withoutPastDates = <Leg extends { date?: Day }>(legs: readonly Leg[]) =>
  legs.map((leg) => ({ ...leg, date: leg.date && leg.date >= todayStamp() ? leg.date : null }));

/**
 * The destination is the `origin` of the second leg. Two empty places are not reported as equal,
 * because the first test needs a filled origin; they give the two messages for empty fields.
 */
export function validateFlightHotelOnD([from, to]: WidgetSegment[]): (string | undefined)[] {
  const texts = widgetTexts();
  if (from?.origin && from.origin === to?.origin) return [texts.DifferentDateError];
  return [
    ...(from?.origin ? [] : [texts.EmptyCityAirportCode]),
    ...(to?.origin ? [] : [texts.EmptyDestinationAirport]),
  ];
}

export function validateDates([departure, returnDay]: Day[], kind: PackageKind): (string | undefined)[] {
  const texts = widgetTexts();
  // Stays undefined until both dates are chosen, so a half-filled form breaks neither of the two
  // rules about the length of the stay.
  const days = departure && returnDay ? daysBetween(fromStamp(departure), fromStamp(returnDay)) : undefined;
  const rules: [isBroken: boolean, message: string | undefined][] = [
    [!departure, texts.EmptyDepartDateError],
    [!returnDay, texts.EmptyReturnDateError],
    [days !== undefined && days > LONGEST_STAY, texts.DateDifferenceError],
    [days === 0 && kind === 'FH', texts.SameDateError],
    [isBeyondBookingWindow(departure || null), `${texts.Depart}${texts.DateRangeError}`],
    [isBeyondBookingWindow(returnDay || null), `${texts.Return}${texts.DateRangeError}`],
    [
      Boolean(departure) && daysBetween(new Date(), fromStamp(Number(departure))) === 0,
      texts.NoPackageAvailable,
    ],
  ];
  // Filters by the flag and not by the text, so a broken rule whose text is missing still adds an
  // entry and the list does not look empty.
  return rules.filter(([isBroken]) => isBroken).map(([, message]) => message);
}

/**
 * Accepts 5 as well as '5', but not 'Infant on lap (Under 2)', which contains a digit among other
 * characters.
 */
const isNumber = (age: Age) => /^\d+$/.test(String(age));

/** Returns a message for each child in a room whose age is missing. `room` counts from 1. */
export const missingAges = (
  { childAge }: HotelRoom,
  room: number,
  isMissing = (age: Age) => !isNumber(age),
): string[] =>
  childAge.flatMap((age, child) =>
    isMissing(age) ? [parameterizedString(widgetTexts().AgeWanted, child + 1, room)] : [],
  );

function getUnaccompaniedMinorsText(): string {
  const number =
    globalThis.dynamicPhoneNumber || globalThis.torvikSetting?.ApplicationSettings?.DefaultPhoneNo;
  return parameterizedString(widgetTexts().MinorsAlone, number);
}

/**
 * Checks who may travel together, room by room. Flights with a car take no infants, so the age of an infant counts as
 * missing.
 */
export function validateTravelers(rooms: HotelRoom[], kind: PackageKind): string[] {
  const texts = widgetTexts();
  // Turns false at the first room without grown-ups and stays false, so the message about minors
  // appears at most once per search.
  let hasGrownUps = true;
  const found = rooms.flatMap((room, index) => {
    const number = index + 1;
    const grownUps = room.adults + (room.senior ?? 0);
    const all = grownUps + room.child;
    const messages: string[] = [];
    if (all === 0) {
      messages.push(parameterizedString(texts.RoomIsEmpty, number));
    } else if (grownUps === 0 && hasGrownUps) {
      messages.push(getUnaccompaniedMinorsText());
    }
    hasGrownUps &&= grownUps > 0;
    if (grownUps > MOST_GROWN_UPS_PER_ROOM || all > MOST_PER_ROOM) {
      messages.push(parameterizedString(texts.RoomIsFull, MOST_GROWN_UPS_PER_ROOM, MOST_PER_ROOM, number));
    }
    // Passing undefined selects the default test of `missingAges`, which rejects whatever is not a
    // number. The other kinds reject only the placeholder, so an infant label passes.
    return [...messages, ...missingAges(room, number, kind === 'FC' ? undefined : isAgePlaceholder)];
  });
  const { adults, children } = countTravellers(rooms);
  // Rooms that are fine one by one can still be too many together: three rooms of four make 12,
  // above the limit of 9.
  if (adults + children > MOST_TRAVELLERS) {
    found.push(texts.TooManyPassengers ?? '');
  }
  return found;
}
