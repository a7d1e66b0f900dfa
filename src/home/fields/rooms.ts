import { MOST_ROOMS, ROOMS_OFFERED } from '../../common/tables/searchLimits';

export type Age = number | string;

/** A room of a hotel or a package. Flight packages count seniors apart. */
export type HotelRoom = {
  adults: number;
  senior?: number;
  child: number;
  /** One for each child; a text where none has been chosen yet, and for the infants of a package. */
  childAge: Age[];
};

export type RoomChange = 'ADULTS' | 'SENIORS' | 'CHILD' | 'CHILD_AGE';

const AGE_WANTED = 'Age of child ';

export const newRoom = (): HotelRoom => ({ adults: 2, child: 0, childAge: [] });

/** Stands for the age of a package's child until it is chosen. */
export const ageWanted = (child: number): string => `${AGE_WANTED}${child}`;
export const isAgeWanted = (age: Age): boolean => String(age).includes(AGE_WANTED.trim());

/** The rooms after one count or age has changed. `newAge` gives what stands for the age of a child that is added. */
export function changeRooms(
  rooms: HotelRoom[],
  index: number,
  kind: RoomChange,
  value: Age,
  newAge: (child: number) => Age,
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
      childAge: childAge.length < count ? [...childAge, newAge(count)] : childAge.slice(0, -1),
    };
  };
  return rooms.map((room, at) => (at === index ? change(room) : room));
}

export const addRoom = (rooms: HotelRoom[], room: HotelRoom): HotelRoom[] =>
  rooms.length < MOST_ROOMS ? [...rooms, room] : rooms;

export const isRoomOffered = (rooms: readonly HotelRoom[]): boolean => rooms.length < ROOMS_OFFERED;

export const removeRoom = (rooms: HotelRoom[], index: number): HotelRoom[] =>
  rooms.filter((_, at) => at !== index);

/** Everybody in all rooms. */
export const countTravellers = (rooms: HotelRoom[]) => ({
  adults: rooms.reduce((sum, { adults, senior = 0 }) => sum + adults + senior, 0),
  children: rooms.reduce((sum, { child }) => sum + child, 0),
});
