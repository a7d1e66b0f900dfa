/*
 * Shows a PDF by loading its data URL as the page of a web view.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { WebPage } from './WebPage';

export type PdfViewProps = {
  /** The document as a data URL. */
  uri: string;
  /**
   * Name of the document for screen readers.
   */
  label: string;
  style?: StyleProp<ViewStyle>;
};

export const PdfView = ({ uri, label, style }: PdfViewProps) => (
  <WebPage
    source={{ uri }}
    originWhitelist={['*']}
    accessibilityLabel={label}
    style={style}
    testID="pdf-view"
  />
);
