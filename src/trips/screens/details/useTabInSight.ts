import { useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

/** So much of the tab before stays in sight. */
const PEEK = 40;

/** Keeps the tab in front in sight where the bar is wider than the window. */
export function useTabInSight(index: number) {
  const tabbarRef = useRef<ScrollView>(null);
  const dataSourceCords = useRef<number[]>([]).current;
  useEffect(() => {
    tabbarRef.current?.scrollTo({ x: Math.max(0, (dataSourceCords[index] ?? 0) - PEEK), animated: true });
  }, [index, dataSourceCords]);
  return { tabbarRef, dataSourceCords };
}
