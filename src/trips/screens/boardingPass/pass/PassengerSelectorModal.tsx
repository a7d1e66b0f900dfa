import { ScrollView, StyleSheet } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Touchable } from '../../../../kit/controls/Touchable';
import { Modal } from '../../../../kit/sheets/Modal';
import { modalSettings } from '../../../../kit/sheets/modalSettings';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { ConfirmIcon } from '../../../domain/icons/feedbackIcons';

export type PassPassenger = { firstName?: string; lastName?: string; passengerId?: string };

type PassengerSelectorModalProps = {
  passengers?: readonly PassPassenger[];
  activePassengerId?: string;
  visible: boolean;
  closeModal: () => void;
  onSelectPassenger: (passengerId?: string) => void;
};

export function PassengerSelectorModal({
  passengers,
  activePassengerId,
  ...props
}: PassengerSelectorModalProps) {
  const styles = passengerSelectorModalStyles(useKitColors());
  return (
    <Modal
      title={globalThis.iLn.SelfServeResources.SelectPassengerLabel}
      isModalVisible={props.visible}
      closeModal={props.closeModal}
      headerTextStyle={styles.title}
      modalContentStyle={styles.content}
      testID="passenger-selector-modal"
    >
      <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
        {passengers?.map(({ passengerId, firstName, lastName }) => {
          const isActive = passengerId === activePassengerId;
          return (
            <Touchable
              key={passengerId}
              haptics
              onPress={() => props.onSelectPassenger(passengerId)}
              accessibilityRole="radio"
              aria-checked={isActive}
              accessibilityLabel={`${firstName} ${lastName}`}
              style={styles.row}
              testID="passenger-item"
            >
              <ResponsiveText style={styles.name}>
                {firstName} {lastName}
              </ResponsiveText>
              {isActive && <ConfirmIcon height={18} width={18} />}
            </Touchable>
          );
        })}
      </ScrollView>
    </Modal>
  );
}

const passengerSelectorModalStyles = kitThemed(({ Text }) =>
  StyleSheet.create({
    content: {
      height: 'auto',
      minHeight: normalizeHeight(100),
      maxHeight: modalSettings.HEIGHT,
      paddingBottom: normalizeHeight(60),
    },
    title: { fontSize: 16, fontWeight: 'bold', color: Text.Highlight },
    list: { flexGrow: 0, paddingHorizontal: normalizeWidth(20) },
    rows: { gap: normalizeHeight(12) },
    row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
    name: { flex: 1, fontSize: 14, color: Text.Primary },
  }),
);
