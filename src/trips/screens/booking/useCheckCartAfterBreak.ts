import { useEffect } from 'react';
import { AppState } from 'react-native';
import { checkCart } from '../list/openBookingDetails';

/** Minimum time outside the app before the cart is checked. Looking up a card number takes less. */
const BREAK_MS = 60_000;

/**
 * Checks the cart when the traveller returns to the app after a break: its items may have been bought on another phone.
 */
export function useCheckCartAfterBreak(): void {
  useEffect(() => {
    let leftAt: number | undefined;
    const watch = AppState.addEventListener('change', (phase) => {
      if (phase === 'background') leftAt = Date.now();
      if (phase !== 'active') return;
      if (leftAt !== undefined && Date.now() - leftAt >= BREAK_MS) checkCart();
      leftAt = undefined;
    });
    return () => watch.remove();
  }, []);
}
