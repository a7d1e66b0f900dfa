/*
 * Shows an add-on's icon, title and points in a sheet that its parent controls. Closing only calls
 * back, so the sheet stays visible until the parent changes `showAddonsModal`. Missing details
 * become an empty title and no points, which lets the sheet stay mounted while nothing is
 * selected.
 */
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Modal } from '../../../../kit/sheets/Modal';
import { modalSettings } from '../../../../kit/sheets/modalSettings';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { AncillaryId } from '../../../domain/vocabulary/ancillaryNames';
import { ModalScrollViewWrapper } from '../../kit/ModalScrollViewWrapper';
import type { AddOnDetails } from '../card/ancillaryCardProps';
import { AncillaryIcon } from '../icons/AncillaryIcon';
import { TickPoint } from '../tripAdd/TickPoint';

type AddonsDetailsModalProps = {
  /**
   * May be undefined while the sheet is hidden; it has no say in whether the sheet is visible.
   */
  addonDetails?: AddOnDetails;
  showAddonsModal: boolean;
  onCloseAddonsDetailsModal: () => void;
};

/** Sheet that lists what a bought add-on covers. */
export function AddonsDetailsModal({ addonDetails = {}, ...props }: AddonsDetailsModalProps) {
  const colors = useKitColors();
  const styles = addonsDetailsStyles(colors);
  // The title goes to `Modal` and is also drawn beside the icon. A point with an empty `text` or
  // `description` leaves that line out but still gets its `TickPoint`.
  const { id, title = '', points = [] } = addonDetails;
  return (
    <Modal
      title={title}
      isModalVisible={props.showAddonsModal}
      closeModal={props.onCloseAddonsDetailsModal}
      showHeader={false}
      showSecondaryHeader
      hasBounce={false}
      modalContentStyle={styles.sheet}
      testID="addons-details-modal"
    >
      <ModalScrollViewWrapper style={styles.scroll} contentContainerStyle={styles.body}>
        <View style={styles.head}>
          <AncillaryIcon type={AncillaryId[id ?? '']} color={colors.Primary} height={32} width={32} />
          <ResponsiveText style={styles.title} accessibilityRole="header">
            {title}
          </ResponsiveText>
        </View>
        {points.map(({ text, description }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a service's points stay in their order
          <TickPoint key={index} size={16}>
            {Boolean(text) && <ResponsiveText style={styles.pointTitle}>{text}</ResponsiveText>}
            {Boolean(description) && <ResponsiveText style={styles.pointText}>{description}</ResponsiveText>}
          </TickPoint>
        ))}
      </ModalScrollViewWrapper>
    </Modal>
  );
}

/**
 * With `height: 'auto'` the sheet follows its content between the two limits. The scroll area has
 * to be able to shrink, or a long list would run past `maxHeight` instead of scrolling, and
 * `flexGrow: 0` keeps a short list from being stretched.
 */
const addonsDetailsStyles = kitThemed(({ Text }) =>
  StyleSheet.create({
    sheet: {
      height: 'auto',
      minHeight: normalizeHeight(100),
      maxHeight: modalSettings.HEIGHT,
      paddingBottom: normalizeHeight(32),
    },
    scroll: { flexGrow: 0, flexShrink: 1 },
    body: { gap: normalizeHeight(8), paddingHorizontal: normalizeWidth(24) },
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(6),
      paddingVertical: normalizeHeight(8),
    },
    title: { flex: 1, fontSize: 16, lineHeight: 19.36, fontWeight: '700', color: Text.Highlight },
    pointTitle: { fontSize: 14, lineHeight: 18, fontWeight: '700', color: Text.TertiaryHeading },
    pointText: { fontSize: 14, lineHeight: 18, color: Text.TertiaryHeading },
  }),
);
