import { type ReactNode, type RefObject, useRef } from 'react';
import { type LayoutChangeEvent, type ScrollView, StyleSheet, View } from 'react-native';
import { Choices } from '../../../common/ui/Choices';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Button } from '../../../kit/controls/Button';
import { Loader } from '../../../kit/pictures/LoadingScreen';
import { Modal } from '../../../kit/sheets/Modal';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { impactFeedback } from '../../../platform/haptics';
import { ConfirmIcon } from '../../domain/icons/feedbackIcons';
import { Disclaimer } from '../kit/Disclaimer';
import { ModalScrollViewWrapper } from '../kit/ModalScrollViewWrapper';
import { Radio } from '../kit/Radio';

export type RadioOption = {
  id: string;
  text: string;
  /** Selected, but not sent yet. */
  selected?: boolean;
  /** Already on file. */
  purchased?: boolean;
  disabled?: boolean;
};

type RadioSelectorProps = {
  visible: boolean;
  setVisible: (isVisible: boolean) => void;
  list?: readonly RadioOption[];
  title: string;
  /** Makes all radio buttons look disabled. Presses are still reported, and the owner decides what they do. */
  disabled?: boolean;
  /** Shows a loader instead of the options, the disclaimer and the button. */
  loader?: boolean;
  submitLoader?: boolean;
  submitDisabled?: boolean;
  disclaimer?: string;
  showButton?: boolean;
  onSelect: (id: string) => void;
  onSubmit?: () => void;
  testID?: string;
  children?: ReactNode;
};

/** Moves the option on file to the top. */
function rowsOf(list: readonly RadioOption[]): RadioOption[] {
  const onFile = list.find(({ purchased }) => purchased);
  return [...(onFile ? [onFile] : []), ...list.filter(({ purchased }) => !purchased)];
}

export function RadioSelector({ list = [], visible, setVisible, onSelect, ...props }: RadioSelectorProps) {
  const styles = radioSelectorStyles(useKitColors());
  // All rows become as high as the highest one, up to `HIGHEST_ROW`. A measured height takes effect on the next render.
  const tallest = useRef(0);
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    tallest.current = Math.min(Math.max(tallest.current, nativeEvent.layout.height), HIGHEST_ROW);
  };
  const rows = rowsOf(list);
  const rowHeight = () => Math.max(tallest.current, LOWEST_ROW);
  const scroll = useRef<RefObject<ScrollView | null>>(null);
  // When the sheet opens again, scrolls to a selection that was not sent yet.
  const showChoice = () => {
    const chosen = rows.findIndex(({ selected }) => selected);
    if (chosen > 0)
      scroll.current?.current?.scrollTo({ y: (chosen - 1) * (rowHeight() + GAP), animated: false });
  };

  const renderRow = ({ text, selected, purchased, disabled }: RadioOption) => (
    <View
      onLayout={measure}
      style={[styles.row, { minHeight: rowHeight() }, selected && styles.chosen]}
      testID="radio-item-view"
    >
      <Radio selected={selected} disabled={disabled || props.disabled} testID="radio-item-button" />
      <ResponsiveText style={[styles.text, (purchased || selected) && styles.chosenText]}>
        {text}
      </ResponsiveText>
      {purchased && <ConfirmIcon height={18} width={18} />}
    </View>
  );

  return (
    <Modal
      title={props.title}
      isModalVisible={visible}
      closeModal={() => setVisible(false)}
      modalContentStyle={styles.sheet}
      testID={props.testID}
    >
      {props.loader ? (
        <View style={styles.loader}>
          <Loader size="small" />
        </View>
      ) : (
        <>
          <ModalScrollViewWrapper
            showsVerticalScrollIndicator
            persistentScrollbar
            scrollIndicatorInsets={{ right: 2 }}
            style={styles.scroll}
            setRef={(ref) => {
              scroll.current = ref;
            }}
            onLayout={showChoice}
          >
            <Choices
              label={props.title}
              choices={rows.map((row) => ({
                value: row.id,
                label: row.text,
                row,
                testID: 'radio-item-touchable',
              }))}
              value={rows.find(({ selected }) => selected)?.id}
              onChange={(id) => {
                void impactFeedback();
                onSelect(id);
              }}
              draw={({ row }) => renderRow(row)}
              choiceStyle={() => styles.choice}
              style={styles.list}
            />
          </ModalScrollViewWrapper>
          <View style={styles.foot}>
            {Boolean(props.disclaimer) && <Disclaimer disclaimer={props.disclaimer} />}
            {props.showButton && (
              <Button
                type="SECONDARY"
                loader={props.submitLoader}
                disabled={props.submitDisabled}
                onPress={props.onSubmit}
                testID="radio-selector-submit-button"
              >
                {globalThis.iLn.SelfServeResources.Submit}
              </Button>
            )}
          </View>
        </>
      )}
      {props.children}
    </Modal>
  );
}

const LOWEST_ROW = 44;
const GAP = normalizeHeight(8);
const HIGHEST_ROW = Math.max(normalizeHeight(60), 60);

const radioSelectorStyles = kitThemed((colors) =>
  StyleSheet.create({
    // On a small phone, the list needs more than its usual share of the screen.
    sheet: { height: 'auto', maxHeight: Math.max(normalizeHeight(450), 460) },
    loader: { height: normalizeHeight(160) },
    scroll: { flexShrink: 1 },
    list: { gap: GAP, paddingHorizontal: normalizeWidth(16), paddingVertical: 2 },
    choice: { borderRadius: 8 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(10),
      paddingHorizontal: normalizeWidth(12),
      paddingVertical: 6,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.Border,
    },
    chosen: { borderColor: colors.Primary },
    text: { flex: 1, fontSize: 12, lineHeight: 16, fontWeight: '400', color: colors.Text.Secondary },
    chosenText: { color: colors.Dark },
    foot: {
      gap: normalizeHeight(12),
      paddingHorizontal: normalizeWidth(16),
      paddingTop: normalizeHeight(12),
      paddingBottom: normalizeHeight(60),
    },
  }),
);
