import { type RefObject, useState } from 'react';
import type { ScrollView } from 'react-native';
import { scrollToPosition } from '../../../common/ui/scrolling';
import { sectionKeys } from './sectionKeys';

/** Vertical positions by key: that of the page's content, and those of the sections within the content. */
export type SectionPlaces = Record<string, number>;

/** Within these attempts, the layout of a page that a link has just opened is ready. */
const TRIES = 10;
const NEXT_TRY_MS = 100;
const LAYOUT_TRIES = 4;

/**
 * Returns the positions, and a function that scrolls to a section as soon as its layout is ready. Nothing happens if
 * the section is not on the page.
 */
export function useScrollToSection(scroll: RefObject<ScrollView | null>) {
  return useState(() => {
    const dataSourceCords: SectionPlaces = {};
    const scrollTo = (key: number | string, tries = TRIES) => {
      const isConnected = String(key).startsWith('dp-');
      const list = isConnected ? dataSourceCords[sectionKeys.connected] : 0;
      const place = dataSourceCords[key];
      // A connected booking has a position before its layout is ready, but not the right one yet.
      const isReady = !isConnected || tries <= TRIES - LAYOUT_TRIES;
      if (isReady && place !== undefined && list !== undefined)
        scrollToPosition(scroll, (dataSourceCords[sectionKeys.content] ?? 0) + list + place);
      else if (tries > 1) setTimeout(() => scrollTo(key, tries - 1), NEXT_TRY_MS);
    };
    return { dataSourceCords, scrollTo: (key: number | string) => scrollTo(key) };
  })[0];
}
