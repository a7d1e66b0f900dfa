import { StyleSheet, View } from 'react-native';
import { Modal } from '../../../../kit/sheets/Modal';
import { useKitColors } from '../../../../kit/theme/look';
import { PdfView } from '../../../../platform/PdfView';

type PdfViewerProps = {
  visible: boolean;
  setVisible: (isVisible: boolean) => void;
  /** Title of the sheet. */
  fileName?: string;
  /** Address of the document, which may be a data URL. */
  filePath?: string;
};

export function PdfViewer({ visible, setVisible, fileName, filePath }: PdfViewerProps) {
  const { Light } = useKitColors();
  const name = fileName || globalThis.iLn.SelfServeResources.BoardingPassPDFName;
  return (
    <Modal
      title={name}
      showTitle={Boolean(fileName)}
      isModalVisible={visible}
      closeModal={() => setVisible(false)}
      testID="pdf-viewer-modal"
    >
      {Boolean(filePath) && (
        <View style={[styles.view, { backgroundColor: Light }]}>
          <PdfView uri={filePath!} label={name} style={styles.view} />
        </View>
      )}
    </Modal>
  );
}

const styles = StyleSheet.create({ view: { flex: 1, width: '100%' } });
