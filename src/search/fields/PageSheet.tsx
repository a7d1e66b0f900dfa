import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { PressArea } from '../../common/ui/PressArea';
import { usePressGuard } from '../../common/ui/pressGuard';
import { Sheet } from '../../common/ui/Sheet';
import { useHasJustAppeared } from '../../platform/useHasJustAppeared';
import { FormColors } from '../skins/FormColors';
import { useFormSkin } from '../skins/widgetSkin';
import { widgetModalStyles } from '../styles/widgetModalStyles';

type PageSheetProps = {
  visible: boolean;
  /** Name of the page for screen readers. */
  title: string | undefined;
  /** Identifies the content, including the question being asked. After a change, presses are ignored for a moment. */
  page: string;
  /** Called when the phone's back button or Escape is pressed, and on iOS when the sheet is pulled down. */
  onRequestClose: () => void;
  children: ReactNode;
};

const NEXT_CONTENT_WITHIN_MS = 50;

/**
 * Page that slides up over the form. iOS ignores a sheet that opens while another one closes, so consecutive pages
 * share one sheet, which stays open for a moment after each page.
 */
export function PageSheet({ visible, title = '', page, onRequestClose, children }: PageSheetProps) {
  const [isUp, setIsUp] = useState(visible);
  const guard = usePressGuard(useHasJustAppeared(visible ? page : ''));
  const lastContent = useRef({ title, children });
  if (visible) lastContent.current = { title, children };
  useEffect(() => {
    if (visible) {
      setIsUp(true);
      return;
    }
    const timer = setTimeout(() => setIsUp(false), NEXT_CONTENT_WITHIN_MS);
    return () => clearTimeout(timer);
  }, [visible]);

  if (!visible && !isUp) return null;
  return (
    <FormColors>
      <Sheet
        place="page"
        title={lastContent.current.title}
        header={null}
        page={visible ? page : ''}
        onRequestClose={onRequestClose}
      >
        <View style={styles.page} {...guard}>
          {lastContent.current.children}
        </View>
      </Sheet>
    </FormColors>
  );
}

type SheetFooterProps = {
  clearText?: string;
  confirmText?: string;
  canClear?: boolean;
  /** Makes "Clear" look disabled, whether or not it can be pressed. */
  isClearDim?: boolean;
  /** Without this handler, only "Confirm" is shown. */
  onClear?: () => void;
  onConfirm: () => void;
};

export function SheetFooter(props: SheetFooterProps) {
  const { clearText, confirmText, canClear, isClearDim = !canClear, onClear, onConfirm } = props;
  const { border } = useColors();
  const skin = useFormSkin();
  return (
    <View style={[widgetModalStyles.modalFooter, { borderTopColor: border }]}>
      {onClear && (
        <PressArea
          disabled={!canClear}
          onPress={onClear}
          accessibilityState={{ disabled: !canClear }}
          style={[
            widgetModalStyles.clearButtonContainer,
            skin.clearButtonContainer,
            isClearDim && [widgetModalStyles.clearButtonDisabledContainer, skin.clearButtonDisabledContainer],
          ]}
        >
          <Text
            style={[
              widgetModalStyles.clearButtonText,
              skin.clearButtonText,
              isClearDim && widgetModalStyles.clearButtonDisabledText,
              isClearDim && skin.clearBtn && styles.dimmed,
            ]}
          >
            {clearText}
          </Text>
        </PressArea>
      )}
      <PressArea
        onPress={onConfirm}
        style={[widgetModalStyles.confirmButtonContainer, skin.confirmButtonContainer]}
      >
        <Text style={widgetModalStyles.confirmButtonText}>{confirmText}</Text>
      </PressArea>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // In dark mode, plain white text on grey would look enabled.
  dimmed: { opacity: 0.5 },
});
