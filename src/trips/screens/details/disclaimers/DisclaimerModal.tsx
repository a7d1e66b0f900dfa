/*
 * Shows groups of notes in a modal sheet, with an optional heading above the notes of each group.
 * The caller owns the visibility: closing the sheet only calls `setVisible(false)`, and the caller
 * has to pass the new `visible` back in. The groups arrive with their texts resolved, and each
 * note goes on unparsed to `Disclaimer` together with the trip and the guid.
 */
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Modal } from '../../../../kit/sheets/Modal';
import { modalSettings } from '../../../../kit/sheets/modalSettings';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import { Disclaimer } from '../../kit/Disclaimer';
import { ModalScrollViewWrapper } from '../../kit/ModalScrollViewWrapper';
import type { DisclaimerGroup } from './disclaimerGroups';

type DisclaimerModalProps = {
  visible: boolean;
  setVisible: (isVisible: boolean) => void;
  title: string;
  /**
   * Null or undefined leaves the sheet without notes. Each `id` serves as React key and test id,
   * so it must be unique within the list.
   */
  disclaimerGroups?: readonly DisclaimerGroup[] | null;
  confirmationTrip?: MaybeTrip;
  guid?: string;
};

/**
 * A group's heading is left out when its title is undefined or empty, while the title `' '` is
 * truthy and still draws a row of heading height. Undefined notes are skipped. A note's text is
 * also its React key, so one group must not hold the same text twice.
 */
export function DisclaimerModal({ visible, setVisible, title, guid, ...props }: DisclaimerModalProps) {
  const styles = sheet(useKitColors());
  return (
    <Modal
      title={title}
      isModalVisible={visible}
      closeModal={() => setVisible(false)}
      modalContentStyle={styles.content}
    >
      <ModalScrollViewWrapper style={styles.scroll} showsVerticalScrollIndicator>
        {(props.disclaimerGroups ?? []).map((group) => (
          <View key={group.id} style={styles.group} testID={group.id}>
            {Boolean(group.title) && (
              <ResponsiveText style={styles.heading} accessibilityRole="header">
                {group.title}
              </ResponsiveText>
            )}
            <View style={styles.notes}>
              {group.list?.map(
                (note) =>
                  note && (
                    <Disclaimer
                      key={note}
                      disclaimer={note}
                      confirmationTrip={props.confirmationTrip}
                      guid={guid}
                    />
                  ),
              )}
            </View>
          </View>
        ))}
        <View style={styles.end} />
      </ModalScrollViewWrapper>
    </Modal>
  );
}

/**
 * The sheet grows with its notes up to `maxHeight`. From there `flexShrink` lets the scroll area
 * give way and scroll instead of pushing past the sheet.
 */
const sheet = kitThemed(({ Text }) =>
  StyleSheet.create({
    content: {
      height: 'auto',
      maxHeight: modalSettings.HEIGHT,
      paddingBottom: normalizeHeight(modalSettings.TRANSLATE_Y),
    },
    scroll: { flexGrow: 0, flexShrink: 1 },
    group: { paddingHorizontal: normalizeWidth(16) },
    heading: {
      fontSize: 12,
      fontWeight: '600',
      paddingVertical: normalizeHeight(13),
      color: Text.Secondary,
    },
    notes: { gap: normalizeHeight(10) },
    end: { height: normalizeHeight(40) },
  }),
);
