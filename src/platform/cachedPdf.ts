import { Directory, File, Paths } from 'expo-file-system';

const folder = () => new Directory(Paths.cache, 'passes');

/**
 * Writes a PDF to a file and returns the file's address, for phones that only show and share files. `dropCachedPdfs()`
 * deletes the file.
 */
export function writeCachedPdf(base64: string, name: string): string {
  folder().create({ intermediates: true, idempotent: true });
  const file = new File(folder(), `${name}.pdf`);
  file.create({ overwrite: true });
  file.write(base64, { encoding: 'base64' });
  return file.uri;
}

export function dropCachedPdfs(): void {
  if (folder().exists) folder().delete();
}
