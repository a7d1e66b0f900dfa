import { useMemo } from 'react';
import PdfRendererView from 'react-native-pdf-renderer';
import { writeCachedPdf } from './cachedPdf';
import type { PdfViewProps } from './PdfView';

/** Android's web view cannot show PDFs, and its PDF renderer only reads files. */
export function PdfView({ uri, style }: PdfViewProps) {
  const file = useMemo(() => writeCachedPdf(uri.split(',')[1] ?? '', 'shown'), [uri]);
  return <PdfRendererView source={file} distanceBetweenPages={0} style={style} testID="pdf-view" />;
}
