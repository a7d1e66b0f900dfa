import type { RefObject } from 'react';

export const dayId = (stamp: number) => `day-${stamp}`;

/** Does nothing on the phone, where the system itself moves the focus between the days. */
export function useArrowKeys(_list: RefObject<unknown>, _first: number): void {}
