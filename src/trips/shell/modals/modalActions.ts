import { named } from '../../../common/records/named';
import type { ModalState, ModalType } from '../../../kit/redirection/vocabulary';
import type { ModalPayload } from './modalRecords';

export const ModalHistoryUpdateMode = named('PUSH', 'POP', 'EDIT');
export type ModalHistoryUpdateMode = keyof typeof ModalHistoryUpdateMode;

export const updateModalState = (
  modalType: ModalType,
  modalState: ModalState,
  modalPayload?: ModalPayload,
) => ({ type: 'UPDATE_MODAL_STATE' as const, payload: { modalType, modalState, modalPayload } });

export const updateModalHistory = (
  modalType: ModalType,
  modalHistoryUpdateMode: ModalHistoryUpdateMode,
  modalHistoryItem?: ModalPayload,
) => ({
  type: 'UPDATE_MODAL_HISTORY' as const,
  payload: { modalType, modalHistoryUpdateMode, modalHistoryItem },
});

export const resetModal = () => ({ type: 'RESET_MODAL' as const, payload: {} });
