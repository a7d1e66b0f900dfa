import { useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

/** Width of the previous tab that stays visible. */
const PEEK = 40;

export function useScrollToActiveTab(index: number) {
  const tabbarRef = useRef<ScrollView>(null);
  const dataSourceCords = useRef<number[]>([]).current;
  useEffect(() => {
    tabbarRef.current?.scrollTo({ x: Math.max(0, (dataSourceCords[index] ?? 0) - PEEK), animated: true });
  }, [index, dataSourceCords]);
  return { tabbarRef, dataSourceCords };
}
