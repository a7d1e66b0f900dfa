import { sharePdf } from './sharePdf.web';

/** A browser saves the PDF where the traveller wants it. */
export async function sharePass(base64: string, name: string): Promise<void> {
  await sharePdf(base64, name);
}

export const forgetSharedPasses = (): void => {};
