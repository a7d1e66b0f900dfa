import { NativeModules } from 'react-native';

type WalletPassesModule = {
  /** Takes the pass as Base64. Resolves when the traveller has added the pass. */
  addPass(pass: string): Promise<unknown>;
};

export async function addWalletPass(pass: string): Promise<void> {
  const wallet: WalletPassesModule | undefined = NativeModules.WalletPasses;
  if (!wallet) throw new Error('The native module for wallet passes is missing');
  await wallet.addPass(pass);
}
