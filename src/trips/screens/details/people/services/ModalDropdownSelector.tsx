/*
 * Offers service options in a modal sheet and reports the one that is picked. The caller owns both
 * the open state and the chosen value. Picking an option logs an event and calls `onValueChange`,
 * but it does not close the sheet; a caller that wants this must update `showDropdown` itself.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Choices } from '../../../../../common/ui/Choices';
import { normalizeHeight, normalizeWidth } from '../../../../../common/ui/normalize';
import { logEvent } from '../../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../../kit/analytics/tripsEventNames';
import { Modal } from '../../../../../kit/sheets/Modal';
import { modalSettings } from '../../../../../kit/sheets/modalSettings';
import { ResponsiveText } from '../../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../../kit/theme/look';
import { ConfirmIcon } from '../../../../domain/icons/feedbackIcons';
import type { ServiceOption } from '../../../../services/optionalServices/serviceOptions';
import { ModalScrollViewWrapper } from '../../../kit/ModalScrollViewWrapper';

type ModalDropdownSelectorProps = {
  showDropdown: boolean;
  onCloseDropdown: () => void;
  headerLabel: string;
  /**
   * An option without a label is shown by its value.
   */
  list: readonly ServiceOption[];
  /**
   * The value of the chosen option, not its label.
   */
  value?: string;
  onValueChange: (value: string) => void;
  /**
   * Applies to all options at once; the sheet can still be closed.
   */
  disabled?: boolean;
  /**
   * Applied after the sheet's own style, so it can override height and limits.
   */
  style?: ViewStyle;
  /**
   * Also the stem of the option ids, which end in the position: the first option is
   * `ui-modal-dropdown-selector-opt0` by default. Reordering the list therefore moves the ids.
   */
  testID?: string;
};

export function ModalDropdownSelector({
  testID = 'ui-modal-dropdown-selector',
  ...props
}: ModalDropdownSelectorProps) {
  const styles = sheet(useKitColors());
  // The look of a row comes entirely from `draw`, so `choiceStyle` adds nothing. The label takes
  // all free width, which puts the tick of the chosen option at the far edge.
  return (
    <Modal
      title={props.headerLabel}
      isModalVisible={props.showDropdown}
      closeModal={props.onCloseDropdown}
      closeButtonType="DEFAULT"
      modalContentStyle={[styles.sheet, props.style]}
      testID={testID}
    >
      <ModalScrollViewWrapper style={styles.scroll} contentContainerStyle={styles.end}>
        <Choices
          label={props.headerLabel}
          choices={props.list.map(({ value, label }, index) => ({
            value,
            label: label ?? value,
            disabled: props.disabled,
            testID: `${testID}-opt${index}`,
          }))}
          value={props.value}
          onChange={(value) => {
            // Logs the value and not the label, so the events do not vary with the language of the
            // labels.
            logEvent(EventNames.DROPDOWN_SELECTOR_ITEM_PRESS, { value });
            props.onValueChange(value);
          }}
          draw={({ label }, isChosen) => (
            <View style={styles.row}>
              <ResponsiveText style={styles.text}>{label}</ResponsiveText>
              {isChosen && <ConfirmIcon height={18} width={18} />}
            </View>
          )}
          choiceStyle={() => undefined}
          style={styles.list}
        />
      </ModalScrollViewWrapper>
    </Modal>
  );
}

/**
 * The sheet fits its content between 100 and `modalSettings.HEIGHT`; longer lists shrink to that
 * limit and scroll. The large bottom padding lets the last option be scrolled well clear of the
 * edge.
 */
const sheet = kitThemed(({ Text }) =>
  StyleSheet.create({
    sheet: { height: 'auto', minHeight: 100, maxHeight: modalSettings.HEIGHT },
    scroll: { flexShrink: 1 },
    end: { paddingBottom: normalizeHeight(120) },
    list: { gap: normalizeHeight(4), paddingHorizontal: normalizeWidth(10) },
    row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 8, paddingHorizontal: 8 },
    text: { flex: 1, fontSize: 14, color: Text.Primary },
  }),
);
