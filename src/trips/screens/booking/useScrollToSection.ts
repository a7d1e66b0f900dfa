import { type RefObject, useState } from 'react';
import type { ScrollView } from 'react-native';
import { scrollToPosition } from '../../../common/ui/scrolling';
import { sectionKeys } from './sectionKeys';

/** Where the sections stand, by their keys: those of the content itself, the others within it. */
export type SectionPlaces = Record<string, number>;

/** A page that a link has just opened is laid out within that time. */
const TRIES = 10;
const NEXT_TRY_MS = 100;
const LAYOUT_TRIES = 4;

/** Brings a section into view, as soon as it is laid out. One that is not on the page changes nothing. */
export function useScrollToSection(scroll: RefObject<ScrollView | null>) {
  return useState(() => {
    const dataSourceCords: SectionPlaces = {};
    const scrollTo = (key: number | string, tries = TRIES) => {
      const isConnected = String(key).startsWith('dp-');
      const list = isConnected ? dataSourceCords[sectionKeys.connected] : 0;
      const place = dataSourceCords[key];
      // A connected booking has a place before it is laid out, which is not its own.
      const isReady = !isConnected || tries <= TRIES - LAYOUT_TRIES;
      if (isReady && place !== undefined && list !== undefined)
        scrollToPosition(scroll, (dataSourceCords[sectionKeys.content] ?? 0) + list + place);
      else if (tries > 1) setTimeout(() => scrollTo(key, tries - 1), NEXT_TRY_MS);
    };
    return { dataSourceCords, scrollTo: (key: number | string) => scrollTo(key) };
  })[0];
}
