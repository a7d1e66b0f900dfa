import { useLayoutEffect, useRef, useState } from 'react';
import { GAEventNames } from '../../../kit/analytics/gaEvents';
import { logEvent, logGAEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../kit/animateLayout';
import type {
  TripDetailModalTabType,
  TripDetailsModalTabListType,
} from '../../../kit/redirection/vocabulary';
import { manageModalHistory } from '../../shell/modals/modalCalls';
import { Id } from '../../shell/testIds';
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
  wanted?: TripDetailModalTabType;
  guid?: string;
};

/** Each tab is saved in the sheet's history, so that the back button returns to it. */
export function useDetailsTab(list: TripDetailsTabList, { isVisible, tabListType, wanted, guid }: Given) {
  const wantedType = wanted ?? list.defaultActiveTabType;
  const wantedId = list.tabList.find(({ type }) => type === wantedType)?.id ?? list.defaultActiveId;
  const typeOf = (id?: string) => list.tabList.find((tab) => tab.id === id)?.type ?? wantedType;

  const [activeId, setActiveId] = useState(wantedId);
  // Set during rendering, so that the previous tab does not appear for a moment.
  const request = `${isVisible} ${tabListType} ${wantedType}`;
  const [followed, setFollowed] = useState(request);
  if (request !== followed) {
    setFollowed(request);
    if (isVisible) setActiveId(wantedId);
  }

  const noted = useRef('');
  const note = (id?: string) => {
    if (id === Id.TRAVELER_TAB) logEvent(EventNames.TRAVELERS_TAB_OPENED, { guid }, { guid });
    const type = typeOf(id);
    noted.current = `${tabListType} ${type}`;
    manageModalHistory('TRIP_DETAILS', 'EDIT', {
      tripDetailTabListType: tabListType,
      tripDetailActiveTabType: type,
    });
    animateLayout();
  };
  // Runs before the effects of the tab itself, because they may switch to another tab immediately.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a sheet is noted when it comes and when it is led on
  useLayoutEffect(() => {
    if (!isVisible) noted.current = '';
    // A tab that the traveller selected is passed back as the requested one, and is already in the history.
    else if (noted.current !== `${tabListType} ${typeOf(wantedId)}`) note(wantedId);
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
