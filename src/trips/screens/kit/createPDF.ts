import { logFailure } from '../../../common/safeLog';
import { sharePdf } from '../../../platform/sharePdf';

let opened: Promise<string> | undefined;

/**
 * Hands a PDF to the share sheet; its address, or nothing when that failed. Whatever folders the name tells, the file
 * stands among the app's own documents.
 */
export async function createPDF(base64 = '', fileName = ''): Promise<string | undefined> {
  const name = fileName.replace('.pdf', '').split(/[\\/]/).at(-1);
  try {
    if (!base64) throw new Error('There is nothing in it');
    // There is one share sheet: a second tap opens none over it, and has not failed.
    opened ??= sharePdf(base64, name || 'document').finally(() => {
      opened = undefined;
    });
    return await opened;
  } catch (error) {
    logFailure('Error in creating pdf', error);
    return undefined;
  }
}
