/*
 * Shows form pages in a modal sheet and supplies the header and footer that such pages share. The
 * caller owns visibility: closing only reports through callbacks, and the sheet leaves after
 * visible turns false. It then stays mounted briefly with its last content, so a page opened
 * within that time takes over the same modal.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { Icon } from '../../shell/icons/Icon';
import { skinStyles } from '../../shell/skins/widgetSkin';
import { widgetModalStyles } from './styles';

type PageSheetProps = {
  visible: boolean;
  /** The system's way back. */
  onRequestClose?: () => void;
  children: ReactNode;
};

/**
 * Stands in where the platform reports no initial metrics. SafeAreaProvider holds its children
 * back until it has insets, so starting from zeros lets the page appear at once.
 */
const NO_INSETS = {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
const NEXT_CONTENT_WITHIN = 50;

/**
 * A page that slides up over the form. iOS drops a sheet that is asked for while another one leaves, so pages that
 * follow each other share one sheet: it stays a moment after the first has closed and then shows the second.
 */
export function PageSheet({ visible, onRequestClose, children }: PageSheetProps) {
  const [isUp, setIsUp] = useState(visible);
  // Keeps the last children passed while visible. A caller may pass nothing once it has closed the
  // page, and the sheet would otherwise go blank before it leaves.
  const shown = useRef(children);
  if (visible) shown.current = children;
  useEffect(() => {
    if (visible) {
      setIsUp(true);
      return;
    }
    // If one page closes at 0 ms and the next opens at 30 ms, the cleanup cancels this timer and
    // the modal is never unmounted. With no successor, it goes after 50 ms.
    const timer = setTimeout(() => setIsUp(false), NEXT_CONTENT_WITHIN);
    return () => clearTimeout(timer);
  }, [visible]);

  // Checking visible as well as isUp opens the sheet in the same render that asks for it, before
  // the effect has set isUp.
  if (!visible && !isUp) return null;
  return (
    <Modal animationType="slide" presentationStyle="pageSheet" onRequestClose={onRequestClose}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics ?? NO_INSETS}>
        <SafeAreaView style={[styles.page, skinStyles.bodyBackgroundColor]}>{shown.current}</SafeAreaView>
      </SafeAreaProvider>
    </Modal>
  );
}

export function SheetHeader({ title, onClose }: { title?: string; onClose: () => void }) {
  const close = useRef<View>(null);
  // A page that followed another one took its focus away with it.
  useEffect(() => {
    // The document exists only on the web. Focus on the body means that no element holds it, so a
    // field that has already taken focus keeps it.
    if (typeof document !== 'undefined' && document.activeElement === document.body) close.current?.focus();
  }, []);
  return (
    <View style={[widgetModalStyles.modalHeader, skinStyles.bottomBorder]}>
      <Text accessibilityRole="header" style={[widgetModalStyles.modalTitle, skinStyles.roomSelectorTitle]}>
        {title}
      </Text>
      <Pressable
        ref={close}
        onPress={onClose}
        accessibilityRole="button"
        accessibilityLabel={globalThis.iLn?.HomeResources?.Close}
        style={({ pressed }) => [widgetModalStyles.modalCloseButton, pressed && styles.pressed]}
      >
        <Icon iconName="close" iconSize={24} iconColor={skinStyles.closeIcon.color as string} />
      </Pressable>
    </View>
  );
}

type SheetFooterProps = {
  clearText?: string;
  confirmText?: string;
  canClear: boolean;
  onClear: () => void;
  onConfirm: () => void;
};

/** "Clear" and "Confirm" side by side. */
export function SheetFooter({ clearText, confirmText, canClear, onClear, onConfirm }: SheetFooterProps) {
  // Only the clear button can be disabled. Confirm stays pressable, so onConfirm has to cope with
  // an incomplete selection.
  return (
    <View
      style={[widgetModalStyles.modalFooter, { borderTopColor: skinStyles.bottomBorder.borderBottomColor }]}
    >
      <Pressable
        disabled={!canClear}
        onPress={onClear}
        accessibilityRole="button"
        accessibilityState={{ disabled: !canClear }}
        style={({ pressed }) => [
          widgetModalStyles.clearButtonContainer,
          skinStyles.clearButtonContainer,
          !canClear && [
            widgetModalStyles.clearButtonDisabledContainer,
            skinStyles.clearButtonDisabledContainer,
          ],
          pressed && styles.pressed,
        ]}
      >
        <Text
          numberOfLines={2}
          style={[
            widgetModalStyles.clearButtonText,
            skinStyles.clearButtonText,
            !canClear && widgetModalStyles.clearButtonDisabledText,
            !canClear && skinStyles.clearBtn && styles.dimmed,
          ]}
        >
          {clearText}
        </Text>
      </Pressable>
      <Pressable
        onPress={onConfirm}
        accessibilityRole="button"
        style={({ pressed }) => [
          widgetModalStyles.confirmButtonContainer,
          skinStyles.confirmButtonContainer,
          pressed && styles.pressed,
        ]}
      >
        <Text numberOfLines={2} style={widgetModalStyles.confirmButtonText}>
          {confirmText}
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  pressed: { opacity: 0.75 },
  // Plain white would look enabled on the dark set's grey.
  dimmed: { opacity: 0.5 },
});
