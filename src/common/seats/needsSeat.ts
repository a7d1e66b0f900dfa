/** Everybody but an infant on a lap. Takes the passenger's type as the services write it. */
export const needsSeat = (paxType: string | null | undefined): boolean => paxType !== 'INFANTINLAP';
