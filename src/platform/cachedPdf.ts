import { Directory, File, Paths } from 'expo-file-system';

const folder = () => new Directory(Paths.cache, 'passes');

/** A PDF as a file, for phones that show and share files alone; its address. It stays until it is dropped. */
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
