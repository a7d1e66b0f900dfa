import { createContext, useContext, useEffect, useSyncExternalStore } from 'react';
import { Modal, type ModalProps, Platform, StyleSheet, View } from 'react-native';
import { createListeners } from '../listeners';
import { useKeptFocus } from './keptFocus';
import { PressHold } from './TapArea';

export type NamedModalProps = Omit<ModalProps, 'onRequestClose' | 'aria-label'> & {
  /** What a screen reader calls it. */
  label: string;
  /** The back button of a phone or Escape in a browser was pressed. */
  onRequestClose: () => void;
};

const InFront = createContext(true);

/** Told false, what lies below draws no modals: the platform shows them over everything, also over other screens. */
export const ModalsInFront = InFront.Provider;

const changes = createListeners<[]>();
let open = 0;

function count(difference: 1 | -1): void {
  open += difference;
  changes.raise();
}

/** For what can wait: an iPhone shows no modal that comes from below another, and a browser hides it. */
export const useIsModalOpen = (): boolean => useSyncExternalStore(changes.add, () => open > 0);

/** The platform's modal with what none may lack: a name and a way out. All sheets, pop-ups and bubbles stand on it. */
export function NamedModal({ label, children, ...props }: NamedModalProps) {
  const isInFront = useContext(InFront);
  const visible = (props.visible ?? true) && isInFront;
  // In a browser the modal itself is the dialog; a phone's has no place for a name.
  const isNamedItself = Platform.OS === 'web';
  const kept = useKeptFocus(visible);
  useEffect(() => {
    if (!visible) return;
    count(1);
    return () => count(-1);
  }, [visible]);
  return (
    <Modal
      statusBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      {...props}
      visible={visible}
      // What only gave way has not been closed.
      onDismiss={isInFront ? props.onDismiss : undefined}
      {...kept}
      aria-label={isNamedItself ? label : undefined}
    >
      {/* What holds the page below does not hold what stands above it. */}
      <PressHold value={null}>
        {isNamedItself ? (
          children
        ) : (
          <View style={styles.content} accessibilityLabel={label} accessibilityViewIsModal>
            {children}
          </View>
        )}
      </PressHold>
    </Modal>
  );
}

const styles = StyleSheet.create({ content: { flex: 1, pointerEvents: 'box-none' } });
