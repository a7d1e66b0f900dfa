import { numberOptions, type Option } from '../../common/tables/option';
import { MOST_ROOMS, ROOM_DIALOG_LIMITS, ROOMS_OFFERED } from '../../common/tables/searchLimits';
import { options1to17 } from '../../common/tables/searchOptions';
import { widgetTexts } from '../../search/calendar/calendarTexts';

export type Age = number | string;

/** Room of a hotel or package. Packages with flights count seniors separately. */
export type HotelRoom = {
  adults: number;
  senior?: number;
  child: number;
  /** One age per child. A text until an age is chosen, and for the infants of a package. */
  childAge: Age[];
};

export type RoomChange = 'ADULTS' | 'SENIORS' | 'CHILD' | 'CHILD_AGE';

const AGE_PLACEHOLDER = 'Age of child ';

/** Placeholder for the age of a child in a package until an age is chosen. */
export const agePlaceholder = (child: number): string => `${AGE_PLACEHOLDER}${child}`;
export const isAgePlaceholder = (age: Age): boolean => String(age).includes(AGE_PLACEHOLDER.trim());

/** Initial number of adults in a room, and initial age of an added child. */
const roomDefaults = {
  hotel: { adults: 2, age: (): Age => '7' },
  package: { adults: 2, age: agePlaceholder },
};
export type Stay = keyof typeof roomDefaults;

export const newRoom = (stay: Stay): HotelRoom => ({
  adults: roomDefaults[stay].adults,
  child: 0,
  childAge: [],
});

export function isUntouched([first, ...more]: readonly HotelRoom[], stay: Stay): boolean {
  const { adults, child } = newRoom(stay);
  return more.length === 0 && first?.adults === adults && first.child === child;
}

export type RoomRules = {
  stay: Stay;
  counters: readonly {
    name: Exclude<RoomChange, 'CHILD_AGE'>;
    texts: [one?: string, many?: string];
    note: string;
    min: number;
    max: number;
  }[];
  ages: readonly Option<Age>[];
  /** All guests share one room, which is shown without a number. */
  hasOneRoom?: boolean;
  /** Only the last room can be removed. */
  removesOnlyLast?: boolean;
};

/**
 * Ages in packages of flight and hotel, where infants travel on a lap or in a seat. The search address counts infants
 * by the words "lap" and "seat" in these values.
 */
function flightAges(): RoomRules['ages'] {
  const { InfantOnLapAge, InfantOnSeatAge } = widgetTexts();
  return [
    { value: 'Infant on lap (Under 2)', text: InfantOnLapAge ?? '' },
    { value: 'Infant on seat (Under 2)', text: InfantOnSeatAge ?? '' },
    ...numberOptions(2, 17),
  ];
}

export function roomRules(kind: keyof typeof ROOM_DIALOG_LIMITS): RoomRules {
  const { Adult, Adults, Senior, Seniors, Child, Children, ChildAgesHotel = '' } = widgetTexts();
  if (kind === 'hotel') {
    const { adults, children } = ROOM_DIALOG_LIMITS[kind];
    return {
      stay: 'hotel',
      counters: [
        { name: 'ADULTS', texts: [Adult, Adults], note: '', min: 1, max: adults },
        { name: 'CHILD', texts: [Child, Children], note: ChildAgesHotel, min: 0, max: children },
      ],
      ages: numberOptions(1, 17),
    };
  }
  if (kind === 'HC') {
    const { adults, children } = ROOM_DIALOG_LIMITS[kind];
    return {
      stay: 'package',
      counters: [
        { name: 'ADULTS', texts: [Adult, Adults], note: '(18+)', min: 1, max: adults },
        { name: 'CHILD', texts: [Child, Children], note: '(1-17)', min: 0, max: children },
      ],
      ages: options1to17,
      removesOnlyLast: true,
    };
  }
  const { adults, seniors, children } = ROOM_DIALOG_LIMITS[kind];
  return {
    stay: 'package',
    counters: [
      { name: 'ADULTS', texts: [Adult, Adults], note: '(18-65)', min: 0, max: adults },
      { name: 'SENIORS', texts: [Senior, Seniors], note: '(65+)', min: 0, max: seniors },
      { name: 'CHILD', texts: [Child, Children], note: '(0-17)', min: 0, max: children },
    ],
    ages: kind === 'FH' ? flightAges() : options1to17,
    removesOnlyLast: true,
    hasOneRoom: kind === 'FC',
  };
}

export function changeRooms(
  rooms: HotelRoom[],
  index: number,
  kind: RoomChange,
  value: Age,
  stay: Stay,
  childIndex = 0,
): HotelRoom[] {
  const change = (room: HotelRoom): HotelRoom => {
    const count = Number(value);
    if (kind === 'ADULTS') return { ...room, adults: count };
    if (kind === 'SENIORS') return { ...room, senior: count };
    if (kind === 'CHILD_AGE') {
      return { ...room, childAge: room.childAge.map((age, at) => (at === childIndex ? value : age)) };
    }
    const { childAge } = room;
    return {
      ...room,
      child: count,
      childAge:
        childAge.length < count ? [...childAge, roomDefaults[stay].age(count)] : childAge.slice(0, -1),
    };
  };
  return rooms.map((room, at) => (at === index ? change(room) : room));
}

export const addRoom = (rooms: HotelRoom[], room: HotelRoom): HotelRoom[] =>
  rooms.length < MOST_ROOMS ? [...rooms, room] : rooms;

export const isRoomOffered = (rooms: readonly HotelRoom[]): boolean => rooms.length < ROOMS_OFFERED;

export const removeRoom = (rooms: HotelRoom[], index: number): HotelRoom[] =>
  rooms.filter((_, at) => at !== index);

/** Seniors count as adults. */
export const countTravellers = (rooms: HotelRoom[]) => ({
  adults: rooms.reduce((sum, { adults, senior = 0 }) => sum + adults + senior, 0),
  children: rooms.reduce((sum, { child }) => sum + child, 0),
});
