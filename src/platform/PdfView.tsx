import type { StyleProp, ViewStyle } from 'react-native';
import { WebPage } from './WebPage';

export type PdfViewProps = {
  /** The document as a data address. */
  uri: string;
  label: string;
  style?: StyleProp<ViewStyle>;
};

/** Shows a PDF, page by page. */
export const PdfView = ({ uri, label, style }: PdfViewProps) => (
  <WebPage
    source={{ uri }}
    originWhitelist={['*']}
    accessibilityLabel={label}
    style={style}
    testID="pdf-view"
  />
);
