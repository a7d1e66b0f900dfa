export const needsSeat = (paxType: string | null | undefined): boolean => paxType !== 'INFANTINLAP';
