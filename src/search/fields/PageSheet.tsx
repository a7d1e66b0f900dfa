import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { PressArea } from '../../common/ui/PressArea';
import { usePressGuard } from '../../common/ui/pressGuard';
import { Sheet } from '../../common/ui/Sheet';
import { useIsFresh } from '../../platform/useIsFresh';
import { FormColors } from '../skins/FormColors';
import { useFormSkin } from '../skins/widgetSkin';
import { widgetModalStyles } from '../styles/widgetModalStyles';

type PageSheetProps = {
  visible: boolean;
  /** What a screen reader calls the page. */
  title: string | undefined;
  /** Names what the sheet shows, down to the question that it asks. */
  page: string;
  /** The phone's back button or Escape was pressed. */
  onRequestClose: () => void;
  children: ReactNode;
};

const NEXT_CONTENT_WITHIN_MS = 50;

/**
 * A page that slides up over the form, with a heading of its own. iOS drops a sheet that is asked for while another one
 * leaves, so pages that follow each other share one sheet: it stays a moment after the first has closed and then shows
 * the second.
 */
export function PageSheet({ visible, title = '', page, onRequestClose, children }: PageSheetProps) {
  const [isUp, setIsUp] = useState(visible);
  const guard = usePressGuard(useIsFresh(visible ? page : ''));
  const shown = useRef({ title, children });
  if (visible) shown.current = { title, children };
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
        title={shown.current.title}
        header={null}
        page={visible ? page : ''}
        onRequestClose={onRequestClose}
      >
        <View style={styles.page} {...guard}>
          {shown.current.children}
        </View>
      </Sheet>
    </FormColors>
  );
}

type SheetFooterProps = {
  clearText?: string;
  confirmText?: string;
  canClear?: boolean;
  /** "Clear" looks as if there were nothing to clear, whatever it does. */
  isClearDim?: boolean;
  /** Without it there is nothing to clear, and "Confirm" stands alone. */
  onClear?: () => void;
  onConfirm: () => void;
};

/** "Clear" and "Confirm" side by side. */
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
  // Plain white would look enabled on the dark set's grey.
  dimmed: { opacity: 0.5 },
});
