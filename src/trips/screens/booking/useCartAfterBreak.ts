import { useEffect } from 'react';
import { AppState } from 'react-native';
import { checkCart } from '../list/openBookingDetails';

/** Looking up the number of a card takes less. */
const BREAK_MS = 60_000;

/** What lies in the cart may have been bought on another phone while the app was put away. */
export function useCartAfterBreak(): void {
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
