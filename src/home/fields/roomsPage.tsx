import { RoomsDialog } from './RoomsDialog';
import type { RoomsState } from './useRooms';

type DialogProps = Parameters<typeof RoomsDialog>[0];

/** Returns the page of a form for choosing rooms, or false while the page is closed. */
export function roomsPage(
  { showRooms, rooms }: Pick<RoomsState, 'showRooms' | 'rooms'>,
  dialog: Omit<DialogProps, 'rooms'>,
) {
  return showRooms && { title: dialog.title, page: 'rooms', body: <RoomsDialog rooms={rooms} {...dialog} /> };
}
