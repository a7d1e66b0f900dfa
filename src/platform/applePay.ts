import { NativeModules } from 'react-native';
import { onNativeEvent } from './nativeEvents';

type ApplePayModule = {
  presentApplePay(merchant: string | undefined, amount: string): void;
  /** Missing in older hosts. */
  checkApplePay?(): void;
};

/** Undefined on devices without this wallet. */
const walletModule = (): ApplePayModule | undefined => NativeModules.ApplePayModule;

export const hasApplePay = (): boolean => Boolean(walletModule());

/** Opens the payment sheet. The outcome arrives as an `applePayResponse` or `applePayError` event. */
export const presentApplePay = (merchant: string | undefined, amount: string): void =>
  walletModule()?.presentApplePay(merchant, amount);

/** Requests the number of cards in the wallet, which arrives as a `checkApplePay` event. */
export const checkApplePay = (): void => walletModule()?.checkApplePay?.();

type WalletEvent = 'applePayResponse' | 'applePayError' | 'checkApplePay';

/** Adds a listener and returns a function that removes it. Every listener receives the answers to all requests. */
export const onApplePay = (event: WalletEvent, listener: (answer: unknown) => void): (() => void) =>
  onNativeEvent('ApplePayModule', event, listener);
