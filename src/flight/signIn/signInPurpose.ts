type Purpose = 'code' | 'points' | undefined;
let noted: Purpose;

/** Whether the last sign-in that opened was for points: it brings them itself. */
export const isSignInForPoints = (): boolean => noted === 'points';

/**
 * Notes what a sign-in that is about to open is for; without a purpose there is none. Who signs in for a code that only
 * members may use finds it applied, and no points. The host's own sign-in reads the first mark and sets the second.
 */
export function signInFor(purpose?: Purpose): void {
  noted = purpose;
  globalThis.applyPromoAfterLogin = purpose === 'code';
  globalThis.autoFillApp10OrLoyal10 = false;
}
