import type { ModalType } from '../../../kit/redirection/vocabulary';
import { getModalItem, getModalListSelector, setModalItem } from '../../shell/modals/modalCalls';
import { useTripsSelector } from '../../shell/store/hooks';

/** Returns whether a sheet of the Trips app is open, and a function that opens or closes it. */
export function useSheetItem(type: ModalType) {
  const isOpen = useTripsSelector(
    (state) => getModalItem(type, getModalListSelector(state)).modalState === 'OPEN',
  );
  return { isOpen, setOpen: (opens: boolean) => setModalItem(type, opens ? 'OPEN' : 'CLOSED') };
}
