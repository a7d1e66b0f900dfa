import type { Contract } from '../../store/types';
import { cardKey, cardsFrom, layoutOf, topOf } from '../cards/cardHeights';

type List = {
  /** Position of the list's top edge on the screen. */
  top(): number;
  contracts(): readonly Contract[];
  moveBy(distance: number): void;
  /** True once the traveller has started to scroll the list. */
  isUserScrolling(): boolean;
};

/**
 * The card is held for at least this time and this number of frames. New cards, also those above it, are rendered and
 * measured gradually, and a slow phone renders fewer frames.
 */
const DRAWING_MS = 1000;
const DRAWING_FRAMES = 60;
const GIVE_UP_AFTER_MS = 4000;

const offsetsOf = (contracts: readonly Contract[]) =>
  new Map(contracts.map((contract, index) => [cardKey(contract), layoutOf(contracts, index).offset]));

/**
 * Remembers the position of the first fully visible card. The returned function scrolls that card back to its position
 * on the screen.
 */
export function holdCard(list: List): () => void {
  const cards = cardsFrom(list.top());
  const oldOffsets = offsetsOf(list.contracts());
  return () => {
    const newOffsets = offsetsOf(list.contracts());
    // If the fare is no longer listed, the next card that still is takes its place.
    const card = cards.find(({ key }) => newOffsets.has(key));
    if (!card) return;
    const start = performance.now();
    let hasScrolled = false;
    let framesInPlace = 0;
    const restorePosition = () => {
      if (list.isUserScrolling()) return;
      const top = topOf(card.key);
      const isInPlace = top !== undefined && Math.abs(top - card.top) < 1;
      if (top !== undefined) {
        if (!isInPlace) list.moveBy(top - card.top);
      } else if (!hasScrolled) {
        // A card far from its old position is rendered only after the list has scrolled there.
        hasScrolled = true;
        list.moveBy(newOffsets.get(card.key)! - (oldOffsets.get(card.key) ?? 0));
      }
      framesInPlace = isInPlace ? framesInPlace + 1 : 0;
      const time = performance.now() - start;
      const isDrawn = time >= DRAWING_MS && framesInPlace >= DRAWING_FRAMES;
      if (!isDrawn && time < GIVE_UP_AFTER_MS) requestAnimationFrame(restorePosition);
    };
    restorePosition();
  };
}
