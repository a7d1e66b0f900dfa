import { Image, StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { CDN_URL } from '../../../kit/addresses/pictureAddresses';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { Button } from '../../../kit/controls/Button';
import { Modal } from '../../../kit/sheets/Modal';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../kit/theme/look';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import type { TripListItem } from '../../domain/records/tripListItem';
import { ChatbotFlowType } from '../../domain/vocabulary/chat';
import { getTransactionIdFromTrip } from '../../services/openBooking/bookingFields';
import { openChatbot } from '../../shell/chatState/openChat';
import { setModalItem } from '../../shell/modals/modalCalls';

type NameChangeModalProps = { trip?: TripListItem; isModalVisible: boolean; closeModal: () => void };

/** Refers the traveller to an agent, who knows which name changes the airline allows. */
export function NameChangeModal({ trip, isModalVisible, closeModal }: NameChangeModalProps) {
  const { Light, Text } = useKitColors();
  const texts = globalThis.iLn.SelfServeResources;
  const openChat = () => {
    const booking = { guid: getTransactionGuidFromTrip(trip), tid: getTransactionIdFromTrip(trip) };
    logEvent(EventNames.CHANGE_NAME_BUTTON_PRESS, booking, booking);
    // The details sheet reopens when the chat is minimised.
    setModalItem('TRIP_DETAILS', 'PENDING');
    openChatbot({
      ...booking,
      type: ChatbotFlowType.NAME_CHANGE,
    });
  };
  return (
    <Modal
      title={texts.NameChange}
      isModalVisible={isModalVisible}
      closeModal={closeModal}
      modalContentStyle={[styles.sheet, { backgroundColor: Light }]}
      testID="name-change-modal"
    >
      <View style={styles.body}>
        <Image source={{ uri: CDN_URL.tripDetails.corvanta }} style={styles.picture} resizeMode="contain" />
        <ResponsiveText style={[styles.text, { color: Text.Secondary }]}>
          {texts.ChangeNameDescription}
        </ResponsiveText>
        <Button haptics onPress={openChat} containerStyle={styles.button} testID="change-name-button">
          {texts.ChangeNameButton}
        </Button>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  sheet: { height: 'auto', minHeight: normalizeHeight(360) },
  body: {
    alignItems: 'center',
    paddingHorizontal: normalizeWidth(31),
    paddingTop: normalizeHeight(15),
    paddingBottom: normalizeHeight(40),
  },
  picture: { height: normalizeHeight(64), width: normalizeWidth(65), marginBottom: normalizeHeight(32) },
  text: {
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    maxWidth: normalizeWidth(251),
    marginBottom: normalizeHeight(24),
  },
  button: { width: '100%', maxWidth: normalizeWidth(300) },
});
