import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

const folder = () => new Directory(Paths.cache, 'passes');

/** Android hands on files alone, and whoever receives one may read it after the sheet has closed. */
export async function sharePass(base64: string, name: string, title: string): Promise<void> {
  folder().create({ intermediates: true, idempotent: true });
  const file = new File(folder(), `${name}.pdf`);
  file.create({ overwrite: true });
  file.write(base64, { encoding: 'base64' });
  await shareAsync(file.uri, { mimeType: 'application/pdf', dialogTitle: title });
}

/** To be called when the traveller leaves his passes. */
export function forgetSharedPasses(): void {
  if (folder().exists) folder().delete();
}
