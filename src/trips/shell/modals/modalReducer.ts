import type { ModalType } from '../../../kit/redirection/vocabulary';
import { createTripsReducer } from '../../services/frame/createTripsReducer';
import type { updateModalHistory, updateModalState } from './modalActions';
import type { ModalItem, ModalListState } from './modalRecords';

type StateChange = ReturnType<typeof updateModalState>['payload'];
type HistoryChange = ReturnType<typeof updateModalHistory>['payload'];

function changedState(item: ModalItem, change: StateChange): ModalItem {
  const { modalPayload, modalHistory } = item;
  if (change.modalState === 'PENDING') return { ...change, modalPayload, modalHistory };
  if (change.modalState === 'CLOSED') return { ...change, modalHistory: [modalPayload ?? {}] };
  return { ...change, modalHistory };
}

function changedHistory(item: ModalItem, change: HistoryChange): ModalItem {
  const { modalPayload, modalHistory } = item;
  const entry = change.modalHistoryItem ?? {};
  const earlier = modalHistory.slice(0, -1);
  switch (change.modalHistoryUpdateMode) {
    case 'PUSH': {
      const isShown =
        entry.tripDetailTabListType === modalPayload?.tripDetailTabListType &&
        entry.tripDetailActiveTabType === modalPayload?.tripDetailActiveTabType;
      return isShown ? item : { ...item, modalPayload: entry, modalHistory: [...modalHistory, entry] };
    }
    case 'POP':
      return { ...item, modalPayload: earlier.at(-1) ?? modalPayload, modalHistory: earlier };
    default: {
      const last = modalHistory.at(-1);
      return {
        ...item,
        modalPayload: { ...modalPayload, ...entry },
        modalHistory: last ? [...earlier, { ...last, ...entry }] : modalHistory,
      };
    }
  }
}

/** Returns the list with one sheet changed in place, or the same list object if nothing has changed. */
function changed(list: ModalItem[], type: ModalType, change: (item: ModalItem) => ModalItem): ModalItem[] {
  const next = list.map((item) => (item.modalType === type ? change(item) : item));
  return next.some((item, index) => item !== list[index]) ? next : list;
}

/** Sheets of the Trips screens, one entry per type, in the order in which they were first opened. */
export const ModalReducer = createTripsReducer<ModalListState>(
  { modalList: [] },
  {
    UPDATE_MODAL_STATE: (change: StateChange, { modalList }) => ({
      modalList: modalList.some(({ modalType }) => modalType === change.modalType)
        ? changed(modalList, change.modalType, (item) => changedState(item, change))
        : [...modalList, { ...change, modalHistory: [{ ...change.modalPayload }] }],
    }),
    UPDATE_MODAL_HISTORY: (change: HistoryChange, { modalList }) => ({
      modalList: changed(modalList, change.modalType, (item) => changedHistory(item, change)),
    }),
    RESET_MODAL: () => ({ modalList: [] }),
  },
);
