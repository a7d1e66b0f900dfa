/*
 * Turns the data URL into a blob and shows its object URL in a frame. The address is made in an
 * effect, so the first render has no frame yet.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PdfViewProps } from './PdfView';

/** The browser's PDF viewer accepts an object URL of the page, but no data URL. */
export function PdfView({ uri, label, style }: PdfViewProps) {
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    // The part after the comma is base64. `atob` returns one character per byte, so the character
    // codes are the bytes.
    const bytes = Uint8Array.from(atob(uri.split(',')[1] ?? ''), (letter) => letter.charCodeAt(0));
    const made = URL.createObjectURL(new Blob([bytes], { type: 'application/pdf' }));
    setAddress(made);
    // The browser keeps the blob in memory until its URL is revoked, so this runs for each
    // replaced document and on unmounting.
    return () => URL.revokeObjectURL(made);
  }, [uri]);
  return (
    <View style={[styles.view, style]} testID="pdf-view">
      {address && <iframe title={label} src={address} style={{ border: 0, width: '100%', height: '100%' }} />}
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1 } });
