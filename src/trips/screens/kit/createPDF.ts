import { logFailure } from '../../../common/safeLog';
import { sharePdf } from '../../../platform/sharePdf';

let opened: Promise<string> | undefined;

/**
 * Opens the share sheet with a PDF. Resolves to the address of the file, or to undefined if that failed. Folders in
 * `fileName` are ignored: the file is always saved among the app's own documents.
 */
export async function createPDF(base64 = '', fileName = ''): Promise<string | undefined> {
  const name = fileName.replace('.pdf', '').split(/[\\/]/).at(-1);
  try {
    if (!base64) throw new Error('The PDF is empty');
    // Only one share sheet can be open. A second press waits for the open one and does not count as a failure.
    opened ??= sharePdf(base64, name || 'document').finally(() => {
      opened = undefined;
    });
    return await opened;
  } catch (error) {
    logFailure('Error in creating pdf', error);
    return undefined;
  }
}
