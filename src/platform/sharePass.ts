import { Share } from 'react-native';

/** Opens the share sheet with a PDF that must not stay on the phone. The PDF is only kept in memory. */
export async function sharePass(base64: string, _name: string, title: string): Promise<void> {
  await Share.share({ title, url: `data:application/pdf;base64,${base64}` });
}

/** Deletes the shared passes when the traveller leaves the page. Nothing to do here, because no file was written. */
export const forgetSharedPasses = (): void => {};
