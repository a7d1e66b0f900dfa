import { NativeModules } from 'react-native';
import { onNativeEvent } from './nativeEvents';

type ApplePayModule = {
  presentApplePay(merchant: string | undefined, amount: string): void;
  /** Absent in older hosts. */
  checkApplePay?(): void;
};

/** The host's wallet sheet; absent wherever there is no such wallet. */
const walletModule = (): ApplePayModule | undefined => NativeModules.ApplePayModule;

export const hasApplePay = (): boolean => Boolean(walletModule());

/** Opens the sheet. What becomes of it arrives as one of the two events below. */
export const presentApplePay = (merchant: string | undefined, amount: string): void =>
  walletModule()?.presentApplePay(merchant, amount);

/** Asks whether the wallet holds cards; their number arrives as the event of the same name. */
export const checkApplePay = (): void => walletModule()?.checkApplePay?.();

type WalletEvent = 'applePayResponse' | 'applePayError' | 'checkApplePay';

/** Every listener hears every answer. Gives back how to stop listening. */
export const onApplePay = (event: WalletEvent, listener: (answer: unknown) => void): (() => void) =>
  onNativeEvent('ApplePayModule', event, listener);
