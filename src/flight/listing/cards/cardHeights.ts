import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { Contract } from '../../store/types';

/** Of the cards that the results page has drawn. They outlive the page, so that it finds its place on return. */
let heights = new Map<string, number>();
let search: Contract['Sid'] | undefined;
let offsets: { of?: ArrayLike<Contract> | null; at: number[] } = { at: [] };

const TYPICAL = 220;

export const keyOf = ({ XmlId, ContractLocatorKey }: Contract) =>
  `contractlist_${XmlId}_${ContractLocatorKey}`;

/** The cards that are drawn. */
const drawn = new Map<string, RefObject<View | null>>();

export function noteCard(contract: Contract, view: RefObject<View | null>): () => void {
  const key = keyOf(contract);
  drawn.set(key, view);
  return () => {
    if (drawn.get(key) === view) drawn.delete(key);
  };
}

/** Where on the screen a card begins, if it is drawn. */
export const topOf = (key: string): number | undefined =>
  drawn.get(key)?.current?.getBoundingClientRect?.().top;

/** The drawn cards with their places on the screen: first what is read below a line, then what lies above it. */
export function cardsFrom(line: number): { key: string; top: number }[] {
  const cards = [...drawn.keys()].flatMap((key) => {
    const top = topOf(key);
    return top === undefined ? [] : [{ key, top }];
  });
  const order = ({ top }: { top: number }) => (top >= line ? top - line : 1e6 + line - top);
  return cards.sort((one, other) => order(one) - order(other));
}

export function noteHeight(contract: Contract, height: number): void {
  const key = keyOf(contract);
  if (contract.Sid !== search) heights = new Map();
  search = contract.Sid;
  if (heights.get(key) === height) return;
  heights.set(key, height);
  offsets = { at: [] };
}

function offsetsOf(contracts: ArrayLike<Contract>): number[] {
  if (offsets.of === contracts) return offsets.at;
  const known = [...heights.values()];
  const typical = known.length ? known.reduce((sum, height) => sum + height, 0) / known.length : TYPICAL;
  const at = [0];
  for (let index = 0; index < contracts.length; index++) {
    at.push(at[index]! + (heights.get(keyOf(contracts[index]!)) ?? typical));
  }
  offsets = { of: contracts, at };
  return at;
}

/** Where a card stands among the others, from what is known and what is typical. */
export function layoutOf(contracts: ArrayLike<Contract> | null | undefined, index: number) {
  const at = offsetsOf(contracts ?? []);
  const offset = at[index] ?? at.at(-1)!;
  return { index, offset, length: (at[index + 1] ?? offset) - offset };
}
