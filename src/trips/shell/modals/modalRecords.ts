import type {
  ModalState,
  ModalType,
  TripDetailModalTabType,
  TripDetailsModalTabListType,
} from '../../../kit/redirection/vocabulary';

/** What the trip-details sheet shows: a booking, one of its tab lists, and the tab in front. */
export type TripDetailsPayload = {
  guid?: string;
  showTabList?: boolean;
  tripDetailTabListType?: TripDetailsModalTabListType;
  tripDetailActiveTabType?: TripDetailModalTabType;
  source?: string;
  serviceTypeCode?: string | number;
};

/** The other sheets take a record of their caller's choice. */
export type ModalPayload = TripDetailsPayload & Record<string, unknown>;

/** One sheet of the Trips app; there is at most one of each kind. */
export type ModalItem = {
  modalType: ModalType;
  modalState: ModalState;
  modalPayload?: ModalPayload;
  /** The layouts that the sheet went through, the present one last. */
  modalHistory: ModalPayload[];
};

export type ModalListState = { modalList: ModalItem[] };
