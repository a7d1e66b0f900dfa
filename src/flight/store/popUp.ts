/*
 * Showing a popup replaces the whole record, so the payload must hold all fields; hiding changes
 * only `show` and keeps the old content.
 */
import { listingActionTypes } from './listing/listingActionTypes';
import { createReducer, replaceState, setTo } from './reducers';

export type PopUp = { show: boolean; url: string | null; title: string | null; type: unknown; data: unknown };

export const popUpReducer = createReducer<PopUp>(
  { show: false, url: null, title: null, type: null, data: null },
  {
    [listingActionTypes.SHOW_POPUP]: replaceState(),
    [listingActionTypes.HIDE_POPUP]: setTo({ show: false }),
  },
);
