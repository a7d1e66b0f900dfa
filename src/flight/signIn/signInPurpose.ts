type Purpose = 'code' | 'points' | undefined;
let lastPurpose: Purpose;

/** True if the last sign-in form was opened for points. That sign-in applies the points by itself. */
export const isSignInForPoints = (): boolean => lastPurpose === 'points';

/**
 * Records what the sign-in form that is about to open is for. Call it without a purpose for an ordinary sign-in. After
 * signing in for a members-only promo code, the traveller gets the code applied, and no points. The host's own sign-in
 * reads `applyPromoAfterLogin` and sets `autoFillApp10OrLoyal10`.
 */
export function setSignInPurpose(purpose?: Purpose): void {
  lastPurpose = purpose;
  globalThis.applyPromoAfterLogin = purpose === 'code';
  globalThis.autoFillApp10OrLoyal10 = false;
}
