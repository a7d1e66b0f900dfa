import { shareAsync } from 'expo-sharing';
import { dropCachedPdfs, writeCachedPdf } from './cachedPdf';

/** Android hands on files alone, and whoever receives one may read it after the sheet has closed. */
export async function sharePass(base64: string, name: string, title: string): Promise<void> {
  await shareAsync(writeCachedPdf(base64, name), { mimeType: 'application/pdf', dialogTitle: title });
}

export const forgetSharedPasses = (): void => dropCachedPdfs();
