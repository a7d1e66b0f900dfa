import { shareAsync } from 'expo-sharing';
import { dropCachedPdfs, writeCachedPdf } from './cachedPdf';

/**
 * Shares the PDF as a file, as Android requires. The receiving app may read the file after the share sheet has closed.
 */
export async function sharePass(base64: string, name: string, title: string): Promise<void> {
  await shareAsync(writeCachedPdf(base64, name), { mimeType: 'application/pdf', dialogTitle: title });
}

export const forgetSharedPasses = (): void => dropCachedPdfs();
