import { createContext, useContext, useEffect, useSyncExternalStore } from 'react';
import { Modal, type ModalProps, Platform, StyleSheet, View } from 'react-native';
import { createListeners } from '../records/listeners';
import { useKeptFocus } from './keptFocus';
import { PressLock } from './TapArea';

export type NamedModalProps = Omit<ModalProps, 'onRequestClose' | 'aria-label'> & {
  /** Screen reader name of the modal. */
  label: string;
  /** Called when the phone's back button is pressed, or Escape in a browser. */
  onRequestClose: () => void;
};

const InFront = createContext(true);

/**
 * Hides all modals inside it if its value is false. The platform would show them over everything, including other
 * screens.
 */
export const ModalsInFront = InFront.Provider;

const changes = createListeners<[]>();
let open = 0;

function count(difference: 1 | -1): void {
  open += difference;
  changes.raise();
}

/**
 * True while any modal is open. Use it to delay a modal that can wait: an iPhone does not show a modal opened from
 * below another one, and a browser hides it.
 */
export const useIsModalOpen = (): boolean => useSyncExternalStore(changes.add, () => open > 0);

/** The platform's modal, with a required name and way to close it. All sheets, pop-ups and bubbles are built on it. */
export function NamedModal({ label, children, ...props }: NamedModalProps) {
  const isInFront = useContext(InFront);
  const visible = (props.visible ?? true) && isInFront;
  // In a browser the modal itself is the dialog and takes the name. On a phone it cannot have one, so the view inside
  // does.
  const isNamedItself = Platform.OS === 'web';
  const focusProps = useKeptFocus(visible);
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
      // A modal that is hidden because of another screen has not been closed.
      onDismiss={isInFront ? props.onDismiss : undefined}
      {...focusProps}
      aria-label={isNamedItself ? label : undefined}
    >
      {/* A `PressLock` around the page below must not block the modal. */}
      <PressLock value={null}>
        {isNamedItself ? (
          children
        ) : (
          <View style={styles.content} accessibilityLabel={label} accessibilityViewIsModal>
            {children}
          </View>
        )}
      </PressLock>
    </Modal>
  );
}

const styles = StyleSheet.create({ content: { flex: 1, pointerEvents: 'box-none' } });
