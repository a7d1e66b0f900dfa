import { useRef } from 'react';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Modal } from '../../../kit/sheets/Modal';
import { modalSettings } from '../../../kit/sheets/modalSettings';
import { useKitColors } from '../../../kit/theme/look';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';
import { PayNowView, type PayNowViewProps } from '../payment/PayNowView';
import { useCloseWhenNothingToPay } from './useCloseWhenNothingToPay';

export type PurchaseSheetProps = PayNowViewProps & {
  title: string;
  isModalVisible: boolean;
  closeModal: () => void;
  onDismiss?: () => void;
  showSnackbar?: ShowSnackbar;
  testID: string;
};

/** Scrolls to the end when the payment form grows. */
export function PurchaseSheet({
  title,
  isModalVisible,
  closeModal,
  onDismiss,
  showSnackbar,
  testID,
  ...pay
}: PurchaseSheetProps) {
  const { Dark } = useKitColors();
  const scroll = useRef<ScrollView>(null);
  useCloseWhenNothingToPay({ ...pay, ...pay.paidOnce, isModalVisible, closeModal, showSnackbar });
  return (
    <Modal
      title={title}
      isModalVisible={isModalVisible}
      closeModal={closeModal}
      onDismiss={onDismiss}
      closeIconColor={Dark}
      headerTextStyle={styles.title}
      modalContentStyle={styles.content}
      testID={testID}
    >
      <ScrollView
        ref={scroll}
        keyboardShouldPersistTaps="always"
        automaticallyAdjustKeyboardInsets
        onContentSizeChange={() => {
          // While the traveller is typing, an error message that appears below a field must not scroll the field away.
          if (!Keyboard.isVisible()) scroll.current?.scrollToEnd({ animated: true });
        }}
      >
        <PayNowView {...pay} scrollViewStyle={styles.pay} />
      </ScrollView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  content: {
    height: 'auto',
    maxHeight: modalSettings.HEIGHT,
    paddingTop: normalizeHeight(4),
    paddingBottom: normalizeHeight(30) + modalSettings.TRANSLATE_Y,
  },
  title: { fontSize: 16, fontWeight: 'bold', color: '#313541' },
  pay: { paddingVertical: normalizeHeight(14), paddingHorizontal: normalizeWidth(24) },
});
