import { useState } from 'react';
import {
  type Age,
  addRoom,
  changeRooms,
  type HotelRoom,
  newRoom,
  type RoomChange,
  removeRoom,
  type Stay,
} from './rooms';
import type { FormOperations, FormState } from './useSearchForm';

export type RoomsState = FormState & { rooms: HotelRoom[]; showRooms: boolean };

export type RoomOperations = ReturnType<typeof useRooms>;

export const withRooms = <State extends FormState>(form: State, room: HotelRoom) => ({
  ...form,
  rooms: [room],
  showRooms: false,
});

export function useRooms(
  { read, update }: Pick<FormOperations<RoomsState>, 'read' | 'update'>,
  stay: Stay,
  emptyRoom = () => newRoom(stay),
) {
  const [on] = useState(() => ({
    showRoomSelector: () => update({ showRooms: true }),
    hideRoomSelector: () => update({ showRooms: false }),
    updateRooms: (index: number, kind: RoomChange, value: Age, childIndex?: number) =>
      update({ rooms: changeRooms(read().rooms, index, kind, value, stay, childIndex) }),
    addRoom: () => update({ rooms: addRoom(read().rooms, emptyRoom()) }),
    removeRoom: (index: number) => update({ rooms: removeRoom(read().rooms, index) }),
    clearAll: () => update({ rooms: [emptyRoom()] }),
  }));
  return on;
}
