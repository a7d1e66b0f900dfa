import type { ModalState, ModalType } from '../../../kit/redirection/vocabulary';
import { fieldsOf } from '../../domain/state/tripsSelectors';
import { dispatchTrips } from '../../domain/state/tripsState';
import { type ModalHistoryUpdateMode, updateModalHistory, updateModalState } from './modalActions';
import type { ModalItem, ModalPayload } from './modalRecords';

export const getModalListSelector = fieldsOf('ModalReducer')('modalList');

const unopened: Partial<ModalItem> = {};

export const getModalItem = (modalType: ModalType, modalList: unknown = []): Partial<ModalItem> =>
  (Array.isArray(modalList) && (modalList as ModalItem[]).find((item) => item.modalType === modalType)) ||
  unopened;

export const setModalItem = (type: ModalType, state: ModalState, payload?: ModalPayload): void =>
  dispatchTrips(updateModalState(type, state, payload));

export const manageModalHistory = (
  type: ModalType,
  mode: ModalHistoryUpdateMode,
  item?: ModalPayload,
): void => dispatchTrips(updateModalHistory(type, mode, item));
