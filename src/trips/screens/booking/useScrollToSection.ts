import { type RefObject, useState } from 'react';
import type { ScrollView } from 'react-native';
import { scrollToPosition } from '../../../common/ui/scrolling';
import { sectionKeys } from './sectionKeys';

/** Where the sections stand, by their keys: those of the content itself, the others within it. */
export type SectionPlaces = Record<string, number>;

/** Brings a section into view. One that is not on the page, or not laid out yet, changes nothing. */
export function useScrollToSection(scroll: RefObject<ScrollView | null>) {
  return useState(() => {
    const dataSourceCords: SectionPlaces = {};
    const scrollTo = (key: number | string) => {
      const place = dataSourceCords[key];
      if (place === undefined) return;
      const list = String(key).startsWith('dp-') ? dataSourceCords[sectionKeys.connected] : 0;
      scrollToPosition(scroll, (dataSourceCords[sectionKeys.content] ?? 0) + (list ?? 0) + place);
    };
    return { dataSourceCords, scrollTo };
  })[0];
}
