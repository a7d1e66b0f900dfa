/** What a service tells may be text, missing or below zero: nobody can pay that. */
export const isPayable = (amount: unknown): boolean => Number.isFinite(amount) && Number(amount) >= 0;
