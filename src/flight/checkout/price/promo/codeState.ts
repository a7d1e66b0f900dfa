import { perStore } from '../../../store/perStore';

/** What is known of promo codes and gift cards beside the price. */
export type CodeState = {
  /** Who took a code off a contract, or had the promised one tried there: after that only a press puts one on it. */
  readonly codesSettled: Map<string, () => boolean>;
  /** The code that was tried last is the promised one, which nobody has typed. */
  isCodePromised: boolean;
  /** Where each gift card was sent to, by its number in capitals: the service asks for it with each use. */
  readonly giftCards: Map<string, string>;
};

export const codeState = perStore<CodeState>(() => ({
  codesSettled: new Map(),
  isCodePromised: false,
  giftCards: new Map(),
}));
