import { RoomsDialog } from './RoomsDialog';
import type { RoomsState } from './useRooms';

type DialogProps = Parameters<typeof RoomsDialog>[0];

/** The page of a form on which rooms are chosen, while it is open. */
export function roomsPage(
  { showRooms, rooms }: Pick<RoomsState, 'showRooms' | 'rooms'>,
  dialog: Omit<DialogProps, 'rooms'>,
) {
  return showRooms && { title: dialog.title, page: 'rooms', body: <RoomsDialog rooms={rooms} {...dialog} /> };
}
