import { sharePdf } from './sharePdf.web';

/** Downloads the PDF instead of opening a share sheet. */
export async function sharePass(base64: string, name: string): Promise<void> {
  await sharePdf(base64, name);
}

export const forgetSharedPasses = (): void => {};
