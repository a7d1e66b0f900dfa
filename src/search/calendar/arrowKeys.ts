import type { RefObject } from 'react';

export const dayId = (stamp: number) => `day-${stamp}`;

/** On the phone the system moves the focus to the days and between them by itself. */
export function useArrowKeys(_list: RefObject<unknown>, _first: number): void {}
