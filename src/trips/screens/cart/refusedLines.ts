import type { ReactNode } from 'react';
import { isNotTried } from '../../services/frame/notSent';
import type { PurchaseFeedback } from '../../services/purchase/feedback/purchaseNotice';
import { isBought } from '../../services/purchase/isBought';
import { isAnswerLost } from '../../services/purchase/lostAnswer';
import type { CartPurchaseResults } from '../../services/purchase/purchaseRecords';
import type { Cart } from './useCart';

type Line = { displayTitle?: ReactNode; description?: string; disabled?: boolean };

/** Returns the cart lines whose purchase was refused and which the refusal may have removed from the cart. */
export function refusedLines(cart: Cart, results: CartPurchaseResults): Line[] {
  const groups = [
    [results.baggageResult, cart.bags],
    [results.seatSelectionResult, cart.seatLines],
    [results.tripAddResult, cart.extras],
  ] as const;
  return groups
    .filter(
      ([{ response, statusCode }]) =>
        statusCode &&
        !isNotTried({ statusCode }) &&
        !isBought(response, statusCode) &&
        !isAnswerLost({ response, statusCode }),
    )
    .flatMap(([, lines]) => lines as readonly Line[]);
}

/**
 * Adds the names of the refused lines, and any advice, to the notice of a refused purchase. Other notices stay as they
 * are.
 */
export function withRefusedLines(
  feedback: PurchaseFeedback,
  lines: readonly Line[],
  advice?: string,
): PurchaseFeedback {
  if (!feedback.refusedText) return feedback;
  const names = lines
    .filter(({ disabled }) => !disabled)
    .map(({ displayTitle, description }) =>
      [displayTitle, description].filter((part) => typeof part === 'string' && part).join(', '),
    );
  const { PurchaseRefusedAbout } = globalThis.iLn.SelfServeResources;
  const about = [names.length ? PurchaseRefusedAbout.replace('%s', () => names.join('; ')) : '', advice]
    .filter(Boolean)
    .map((text) => `\n\n${text}`)
    .join('');
  return { ...feedback, text: feedback.text + about, refusedText: feedback.refusedText + about };
}
