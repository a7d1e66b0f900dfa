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

/** What page analytics calls the tabs of a flight. */
const trackedTabs: Readonly<Record<string, string>> = {
  [Id.TRIP_TAB]: 'tripdetails',
  [Id.TRAVELER_TAB]: 'travelerdetails',
  [Id.ADDONS_TAB]: 'addons',
  [Id.RECEIPT_TAB]: 'receipt',
};

type Given = {
  isVisible: boolean;
  tabListType: TripDetailsModalTabListType;
  /** The tab that is asked for; that of the list without one. */
  wanted?: TripDetailModalTabType;
  guid?: string;
};

/**
 * Which tab stands in front: the one that the sheet was opened on, then what the traveller presses. Each is noted in
 * the sheet's history, so that a step back leads to where he was.
 */
export function useDetailsTab(list: TripDetailsTabList, { isVisible, tabListType, wanted, guid }: Given) {
  const wantedType = wanted ?? list.defaultActiveTabType;
  const wantedId = list.tabList.find(({ type }) => type === wantedType)?.id ?? list.defaultActiveId;
  const typeOf = (id?: string) => list.tabList.find((tab) => tab.id === id)?.type ?? wantedType;

  const [activeId, setActiveId] = useState(wantedId);
  // Chosen while drawing, so that the tab before is not seen for a moment.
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
  // Before the effects of the tab itself, which may lead on to another one at once.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a sheet is noted when it comes and when it is led on
  useLayoutEffect(() => {
    if (!isVisible) noted.current = '';
    // What the traveller pressed comes back as what is asked for.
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
