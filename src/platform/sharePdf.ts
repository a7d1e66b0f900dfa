import { File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

/**
 * Saves a PDF among the app's documents, replacing any of the same name, and shares it. Resolves to the file's address.
 */
export async function sharePdf(base64: string, name: string): Promise<string> {
  const file = new File(Paths.document, `${name}.pdf`);
  file.create({ overwrite: true });
  file.write(base64, { encoding: 'base64' });
  await shareAsync(file.uri, { mimeType: 'application/pdf', UTI: 'com.adobe.pdf' });
  return file.uri;
}
