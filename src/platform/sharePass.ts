import { Share } from 'react-native';

/** Opens the share sheet with a PDF that is not to stay on the phone. It lies nowhere but in memory. */
export async function sharePass(base64: string, _name: string, title: string): Promise<void> {
  await Share.share({ title, url: `data:application/pdf;base64,${base64}` });
}

/** To be called when the traveller leaves his passes. Here nothing was kept. */
export const forgetSharedPasses = (): void => {};
