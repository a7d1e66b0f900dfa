import { perStore } from '../../../store/perStore';

export type CodeState = {
  /**
   * By contract, whether the current traveller has removed a code there or had the promised code tried. From then on,
   * only a press on the button applies a code.
   */
  readonly promisedCodeDone: Map<string, () => boolean>;
  /** True if the last code tried was the one promised on the results page, which the traveller did not type. */
  isCodePromised: boolean;
  /**
   * E-mail address that each gift card was sent to, by card number in capitals. The service requires the address with
   * each use.
   */
  readonly giftCards: Map<string, string>;
};

export const codeState = perStore<CodeState>(() => ({
  promisedCodeDone: new Map(),
  isCodePromised: false,
  giftCards: new Map(),
}));
