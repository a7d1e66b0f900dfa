import type { RefObject } from 'react';

export const dayId = (stamp: number) => `day-${stamp}`;

/** On the phone the system moves the focus between days by itself. */
export function useArrowKeys(_list: RefObject<unknown>): void {}
