import { Modal, type ModalProps, Platform, StyleSheet, View } from 'react-native';
import { useKeptFocus } from './keptFocus';

export type NamedModalProps = Omit<ModalProps, 'onRequestClose' | 'aria-label'> & {
  /** What a screen reader calls it. */
  label: string;
  /** The back button of a phone or Escape in a browser was pressed. */
  onRequestClose: () => void;
};

/** The platform's modal with what none may lack: a name and a way out. All sheets, pop-ups and bubbles stand on it. */
export function NamedModal({ label, children, ...props }: NamedModalProps) {
  // In a browser the modal itself is the dialog; a phone's has no place for a name.
  const isNamedItself = Platform.OS === 'web';
  const kept = useKeptFocus(props.visible ?? true);
  return (
    <Modal
      statusBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      {...props}
      {...kept}
      aria-label={isNamedItself ? label : undefined}
    >
      {isNamedItself ? (
        children
      ) : (
        <View style={styles.content} accessibilityLabel={label} accessibilityViewIsModal>
          {children}
        </View>
      )}
    </Modal>
  );
}

const styles = StyleSheet.create({ content: { flex: 1, pointerEvents: 'box-none' } });
