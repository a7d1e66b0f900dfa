import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { Modal, StyleSheet, Text, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { PressArea } from '../../common/ui/PressArea';
import { Icon } from '../../flight/ui/icons/Icon';
import { skinStyles } from '../../flight/ui/skins/widgetSkin';
import { widgetModalStyles } from '../styles';

type PageSheetProps = {
  visible: boolean;
  /** Names what the sheet shows, down to the question that it asks. */
  page: string;
  /** The system's way back. */
  onRequestClose?: () => void;
  children: ReactNode;
};

const NO_INSETS = {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
const NEXT_CONTENT_WITHIN = 50;
const DOUBLE_TAP = 300;

/** Whether a page has stood long enough to be pressed: the second tap of a double tap was meant for the one before. */
function useSettled(page: string): boolean {
  const [settled, setSettled] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setSettled(page), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, [page]);
  return settled === page;
}

/** In a browser the focus goes back to what opened the sheet. A phone sees to it by itself. */
function useReturnOfFocus(isOpen: boolean): void {
  // Asked while drawing: by the time of an effect, the sheet's own input has the focus.
  const opener = useMemo(
    () => (isOpen && typeof document !== 'undefined' ? (document.activeElement as HTMLElement | null) : null),
    [isOpen],
  );
  useEffect(() => () => opener?.focus({ preventScroll: true }), [opener]);
}

/**
 * A page that slides up over the form. iOS drops a sheet that is asked for while another one leaves, so pages that
 * follow each other share one sheet: it stays a moment after the first has closed and then shows the second.
 */
export function PageSheet({ visible, page, onRequestClose, children }: PageSheetProps) {
  const [isUp, setIsUp] = useState(visible);
  const isSettled = useSettled(visible ? page : '');
  const shown = useRef(children);
  if (visible) shown.current = children;
  useEffect(() => {
    if (visible) {
      setIsUp(true);
      return;
    }
    const timer = setTimeout(() => setIsUp(false), NEXT_CONTENT_WITHIN);
    return () => clearTimeout(timer);
  }, [visible]);

  useReturnOfFocus(visible || isUp);

  if (!visible && !isUp) return null;
  return (
    <Modal animationType="slide" presentationStyle="pageSheet" onRequestClose={onRequestClose}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics ?? NO_INSETS}>
        <SafeAreaView style={[styles.page, skinStyles.bodyBackgroundColor]}>
          <View style={[styles.page, { pointerEvents: isSettled ? 'auto' : 'none' }]}>{shown.current}</View>
        </SafeAreaView>
      </SafeAreaProvider>
    </Modal>
  );
}

export function SheetHeader({ title, onClose }: { title?: string; onClose: () => void }) {
  const close = useRef<View>(null);
  // A page that followed another one took its focus away with it.
  useEffect(() => {
    if (typeof document !== 'undefined' && document.activeElement === document.body) close.current?.focus();
  }, []);
  return (
    <View style={[widgetModalStyles.modalHeader, skinStyles.bottomBorder]}>
      <Text
        accessibilityRole="header"
        accessibilityLiveRegion="polite"
        style={[widgetModalStyles.modalTitle, skinStyles.roomSelectorTitle]}
      >
        {title}
      </Text>
      <PressArea
        ref={close}
        onPress={onClose}
        accessibilityLabel={globalThis.iLn?.HomeResources?.Close}
        style={widgetModalStyles.modalCloseButton}
      >
        <Icon iconName="close" iconSize={24} iconColor={skinStyles.closeIcon.color as string} />
      </PressArea>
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
  return (
    <View
      style={[widgetModalStyles.modalFooter, { borderTopColor: skinStyles.bottomBorder.borderBottomColor }]}
    >
      <PressArea
        disabled={!canClear}
        onPress={onClear}
        accessibilityState={{ disabled: !canClear }}
        style={[
          widgetModalStyles.clearButtonContainer,
          skinStyles.clearButtonContainer,
          !canClear && [
            widgetModalStyles.clearButtonDisabledContainer,
            skinStyles.clearButtonDisabledContainer,
          ],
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
      </PressArea>
      <PressArea
        onPress={onConfirm}
        style={[widgetModalStyles.confirmButtonContainer, skinStyles.confirmButtonContainer]}
      >
        <Text numberOfLines={2} style={widgetModalStyles.confirmButtonText}>
          {confirmText}
        </Text>
      </PressArea>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Plain white would look enabled on the dark set's grey.
  dimmed: { opacity: 0.5 },
});
