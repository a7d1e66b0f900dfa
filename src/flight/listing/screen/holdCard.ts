import type { Contract } from '../../store/types';
import { cardsFrom, keyOf, layoutOf, topOf } from '../cards/cardHeights';

type List = {
  /** Where the list begins on the screen. */
  top(): number;
  contracts(): readonly Contract[];
  moveBy(distance: number): void;
  /** The traveller has begun to move it himself. */
  isTaken(): boolean;
};

/** New cards are drawn and measured bit by bit, those above the one that is held too: a slow phone has fewer frames. */
const DRAWING_MS = 1000;
const DRAWING_FRAMES = 60;
const GIVE_UP_AFTER_MS = 4000;

const offsetsOf = (contracts: readonly Contract[]) =>
  new Map(contracts.map((contract, index) => [keyOf(contract), layoutOf(contracts, index).offset]));

/** Notes the first card that is seen whole; the returned function brings it back to its place on the screen. */
export function holdCard(list: List): () => void {
  const cards = cardsFrom(list.top());
  const before = offsetsOf(list.contracts());
  return () => {
    const now = offsetsOf(list.contracts());
    // A fare that is listed no more leaves its part to the next one.
    const card = cards.find(({ key }) => now.has(key));
    if (!card) return;
    const start = performance.now();
    let isSought = false;
    let framesInPlace = 0;
    const mend = () => {
      if (list.isTaken()) return;
      const top = topOf(card.key);
      const isInPlace = top !== undefined && Math.abs(top - card.top) < 1;
      if (top !== undefined) {
        if (!isInPlace) list.moveBy(top - card.top);
      } else if (!isSought) {
        // Far from its old place it is drawn only once the list has been moved there.
        isSought = true;
        list.moveBy(now.get(card.key)! - (before.get(card.key) ?? 0));
      }
      framesInPlace = isInPlace ? framesInPlace + 1 : 0;
      const time = performance.now() - start;
      const isDrawn = time >= DRAWING_MS && framesInPlace >= DRAWING_FRAMES;
      if (!isDrawn && time < GIVE_UP_AFTER_MS) requestAnimationFrame(mend);
    };
    mend();
  };
}
