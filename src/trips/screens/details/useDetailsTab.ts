import { useLayoutEffect, useRef, useState } from 'react';
import { GAEventNames } from '../../../kit/analytics/gaEvents';
import { logEvent, logGAEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../kit/animateLayout';
import type {
  TripDetailModalTabType,
  TripDetailsModalTabListType,
} from '../../../kit/redirection/vocabulary';
import { Id } from '../../shell/elementIds';
import { manageModalHistory } from '../../shell/modals/modalCalls';
import type { TripDetailsTabList } from './tabLists';

/** Names of a flight's tabs in page analytics. */
const trackedTabs: Readonly<Record<string, string>> = {
  [Id.TRIP_TAB]: 'tripdetails',
  [Id.TRAVELER_TAB]: 'travelerdetails',
  [Id.ADDONS_TAB]: 'addons',
  [Id.RECEIPT_TAB]: 'receipt',
};

type Given = {
  isVisible: boolean;
  tabListType: TripDetailsModalTabListType;
  /** Requested tab. Defaults to the default tab of the list. */
  requestedTab?: TripDetailModalTabType;
  guid?: string;
};

/**
 * Returns the active tab. Saves it in the current entry of the sheet's history, so that the back button returns to it
 * from another list of tabs.
 */
export function useDetailsTab(
  list: TripDetailsTabList,
  { isVisible, tabListType, requestedTab, guid }: Given,
) {
  const wantedType = requestedTab ?? list.defaultActiveTabType;
  const wantedId = list.tabList.find(({ type }) => type === wantedType)?.id ?? list.defaultActiveId;
  const typeOf = (id?: string) => list.tabList.find((tab) => tab.id === id)?.type ?? wantedType;

  const [activeId, setActiveId] = useState(wantedId);
  // Set during rendering, so that the previous tab does not appear for a moment.
  const request = `${isVisible} ${tabListType} ${wantedType}`;
  const [handledRequest, setHandledRequest] = useState(request);
  if (request !== handledRequest) {
    setHandledRequest(request);
    if (isVisible) setActiveId(wantedId);
  }

  const recordedTab = useRef('');
  const note = (id?: string) => {
    if (id === Id.TRAVELER_TAB) logEvent(EventNames.TRAVELERS_TAB_OPENED, { guid }, { guid });
    const type = typeOf(id);
    recordedTab.current = `${tabListType} ${type}`;
    manageModalHistory('TRIP_DETAILS', 'EDIT', {
      tripDetailTabListType: tabListType,
      tripDetailActiveTabType: type,
    });
    animateLayout();
  };
  // Runs before the effects of the tab itself, because they may switch to another tab immediately.
  // biome-ignore lint/correctness/useExhaustiveDependencies: recorded when the sheet opens, and when another tab is requested
  useLayoutEffect(() => {
    if (!isVisible) recordedTab.current = '';
    // A tab that the traveller selected is passed back as the requested one, and is already in the history.
    else if (recordedTab.current !== `${tabListType} ${typeOf(wantedId)}`) note(wantedId);
  }, [request]);

  const onTabChange = (id: string) => {
    logEvent(EventNames.TAB_CHANGE_TRIGGER, { tabId: id, guid }, { tabId: id });
    const label = trackedTabs[id];
    if (label) logGAEvent(GAEventNames.viewDetailsModalTabClick(label));
    setActiveId(id);
    note(id);
  };
  return { activeId, activeType: typeOf(activeId), onTabChange };
}
