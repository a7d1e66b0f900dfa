import { type RefObject, useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

/** Scrolls to the card of the add-on that the traveller came for, as soon as its position is known. */
export function useScrollToCard(cardId?: number) {
  const [scroll, setScroll] = useState<RefObject<ScrollView | null>>();
  const [listTop, setListTop] = useState<number>();
  const [tops, setTops] = useState<Readonly<Record<number, number>>>({});
  const reached = useRef<number>(undefined);
  const top = cardId === undefined ? undefined : tops[cardId];

  useEffect(() => {
    // Scrolls only once: cards that are collapsed later move the others, but by then the traveller is scrolling on
    // their own.
    if (!scroll?.current || top === undefined || listTop === undefined || reached.current === cardId) return;
    reached.current = cardId;
    scroll.current.scrollTo({ x: 0, y: listTop + top, animated: true });
  }, [scroll, top, listTop, cardId]);

  return {
    setScroll,
    setListTop,
    setCardTop: (id: number, cardTop: number) => setTops((previous) => ({ ...previous, [id]: cardTop })),
  };
}
