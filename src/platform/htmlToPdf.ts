import { File } from 'expo-file-system';
import { printToFileAsync } from 'expo-print';

/** Resolves to the PDF in Base64. */
export async function htmlToPdf(html: string): Promise<string> {
  const { uri, base64 = '' } = await printToFileAsync({ html, base64: true });
  // The converter leaves its own copy on the device.
  const copy = new File(uri);
  if (copy.exists) copy.delete();
  return base64;
}
