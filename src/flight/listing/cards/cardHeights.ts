import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { Contract } from '../../store/types';

/**
 * Heights of the cards rendered on the results page. They outlive the page, so that it can restore its scroll position.
 */
let heights = new Map<string, number>();
let search: Contract['Sid'] | undefined;
let offsets: { of?: ArrayLike<Contract> | null; at: number[] } = { at: [] };

const TYPICAL = 220;

export const cardKey = ({ XmlId, ContractLocatorKey }: Contract) =>
  `contractlist_${XmlId}_${ContractLocatorKey}`;

/** Cards that are currently rendered. */
const renderedCards = new Map<string, RefObject<View | null>>();

export function registerCard(contract: Contract, view: RefObject<View | null>): () => void {
  const key = cardKey(contract);
  renderedCards.set(key, view);
  return () => {
    if (renderedCards.get(key) === view) renderedCards.delete(key);
  };
}

/** Returns where on the screen a card begins, if it is rendered. */
export const topOf = (key: string): number | undefined =>
  renderedCards.get(key)?.current?.getBoundingClientRect?.().top;

/**
 * Returns the rendered cards with their positions on the screen: first those below the line, then those above it, the
 * nearest first.
 */
export function cardsFrom(line: number): { key: string; top: number }[] {
  const cards = [...renderedCards.keys()].flatMap((key) => {
    const top = topOf(key);
    return top === undefined ? [] : [{ key, top }];
  });
  const order = ({ top }: { top: number }) => (top >= line ? top - line : 1e6 + line - top);
  return cards.sort((one, other) => order(one) - order(other));
}

export function recordCardHeight(contract: Contract, height: number): void {
  const key = cardKey(contract);
  if (contract.Sid !== search) heights = new Map();
  search = contract.Sid;
  if (heights.get(key) === height) return;
  heights.set(key, height);
  offsets = { at: [] };
}

function offsetsOf(contracts: ArrayLike<Contract>): number[] {
  if (offsets.of === contracts) return offsets.at;
  const knownHeights = [...heights.values()];
  const typical = knownHeights.length
    ? knownHeights.reduce((sum, height) => sum + height, 0) / knownHeights.length
    : TYPICAL;
  const at = [0];
  for (let index = 0; index < contracts.length; index++) {
    at.push(at[index]! + (heights.get(cardKey(contracts[index]!)) ?? typical));
  }
  offsets = { of: contracts, at };
  return at;
}

/** Returns a card's position and height in the list. Cards without a measured height count with a typical one. */
export function layoutOf(contracts: ArrayLike<Contract> | null | undefined, index: number) {
  const at = offsetsOf(contracts ?? []);
  const offset = at[index] ?? at.at(-1)!;
  return { index, offset, length: (at[index + 1] ?? offset) - offset };
}
