import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { isIOS } from '../../../common/platformValues';
import { Markup } from '../../../common/text/markup';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Button } from '../../../kit/controls/Button';
import { Modal } from '../../../kit/sheets/Modal';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { Disclaimer } from '../kit/Disclaimer';

type SelectedModalProps = {
  visible: boolean;
  /** Only read by screen readers. */
  title: string;
  imageSource: { uri: string };
  /** May contain markup tags. */
  selectedText: string;
  disclaimer?: string;
  closeModal: () => void;
};

const bold = (children: ReactNode) => <Text style={{ fontWeight: isIOS ? '700' : '800' }}>{children}</Text>;

/** Sheet that shows what is already on file. */
export function SelectedModal({ visible, title, closeModal, ...props }: SelectedModalProps) {
  const styles = sheet(useKitColors());
  return (
    <Modal
      title={title}
      showTitle={false}
      isModalVisible={visible}
      closeModal={closeModal}
      modalContentStyle={styles.sheet}
    >
      <View style={styles.content}>
        <Image source={props.imageSource} style={styles.picture} resizeMode="contain" aria-hidden />
        <Markup text={props.selectedText} tags={{ b: bold, strong: bold }} style={styles.text} />
        {Boolean(props.disclaimer) && <Disclaimer disclaimer={props.disclaimer} />}
        <Button
          type="SECONDARY"
          haptics
          block
          onPress={closeModal}
          style={styles.label}
          testID="selected-modal-close-button"
        >
          {globalThis.iLn.SelfServeResources.TravelersTabSelectedModalCloseCTA}
        </Button>
      </View>
    </Modal>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    sheet: { height: 'auto', maxHeight: Math.max(normalizeHeight(450), 460) },
    content: {
      alignItems: 'center',
      gap: normalizeHeight(14),
      paddingHorizontal: normalizeWidth(24),
      paddingBottom: normalizeHeight(80),
    },
    picture: { width: normalizeWidth(240), height: normalizeHeight(180) },
    // `Markup` does not scale its font sizes.
    text: {
      fontSize: 16,
      lineHeight: 19.36,
      fontWeight: '400',
      textAlign: 'center',
      color: colors.Text.SecondaryHeading,
    },
    label: { fontSize: Math.max(normalizeHeight(14), 14) },
  }),
);
