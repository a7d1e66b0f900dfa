/** True for a valid amount. Services may send text, nothing, or a negative number instead. */
export const isPayable = (amount: unknown): boolean => Number.isFinite(amount) && Number(amount) >= 0;
