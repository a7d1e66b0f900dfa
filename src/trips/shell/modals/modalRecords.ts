import type {
  ModalState,
  ModalType,
  TripDetailModalTabType,
  TripDetailsModalTabListType,
} from '../../../kit/redirection/vocabulary';

export type TripDetailsPayload = {
  guid?: string;
  showTabList?: boolean;
  tripDetailTabListType?: TripDetailsModalTabListType;
  tripDetailActiveTabType?: TripDetailModalTabType;
  source?: string;
  serviceTypeCode?: string | number;
};

/**
 * Payload of a sheet. The fields of `TripDetailsPayload` are for the details sheet. All other sheets accept any record
 * from their callers.
 */
export type ModalPayload = TripDetailsPayload & Record<string, unknown>;

/** There is at most one sheet of each type. */
export type ModalItem = {
  modalType: ModalType;
  modalState: ModalState;
  modalPayload?: ModalPayload;
  /** Layouts that the sheet has shown so far. The current one is last. */
  modalHistory: ModalPayload[];
};

export type ModalListState = { modalList: ModalItem[] };
