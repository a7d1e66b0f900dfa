import { NativeModules } from 'react-native';

type WalletPassesModule = {
  /** Takes the pass as Base64; resolves when the traveller has added it. */
  addPass(pass: string): Promise<unknown>;
};

/** Hands a boarding pass to the phone's wallet by the host's own module. Rejects where there is none. */
export async function addWalletPass(pass: string): Promise<void> {
  const wallet: WalletPassesModule | undefined = NativeModules.WalletPasses;
  if (!wallet) throw new Error('This host has no wallet for passes');
  await wallet.addPass(pass);
}
