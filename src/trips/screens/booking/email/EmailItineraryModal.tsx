import { memo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '../../../../common/ui/CheckBox';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Button } from '../../../../kit/controls/Button';
import { Fallback } from '../../../../kit/pictures/Fallback';
import { FallbackCard } from '../../../../kit/pictures/FallbackCard';
import { Loader } from '../../../../kit/pictures/LoadingScreen';
import { Modal } from '../../../../kit/sheets/Modal';
import { modalSettings } from '../../../../kit/sheets/modalSettings';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { impactFeedback } from '../../../../platform/haptics';
import { getPortalFromConfirmationTrip } from '../../../domain/booking/bookingPortal';
import {
  getConfirmationErrorSelector,
  getConfirmationLoaderSelector,
} from '../../../domain/state/tripsSelectors';
import { useTripsSelector } from '../../../shell/store/hooks';
import { getUserSelector } from '../../../shell/user/userSelectors';
import type { EmailSheetProps } from '../../details/sheetParts';
import { FormField } from '../../kit/form/TripsFormField';
import { ModalScrollViewWrapper } from '../../kit/ModalScrollViewWrapper';
import type { SnackbarOptions } from '../../kit/snackbar/SnackbarWrapper';
import { EmailIcon } from '../bookingIcons';
import {
  chosenAddresses,
  type EmailRecipientField,
  emailRecipients,
  toggledRecipient,
  typedRecipient,
  validEmailItineraryRequest,
} from './emailRecipients';

type RecipientProps = {
  recipient: EmailRecipientField;
  hasCheckBox: boolean;
  onChange: (recipient: EmailRecipientField) => void;
};

function Recipient({ recipient, hasCheckBox, onChange }: RecipientProps) {
  const styles = emailItineraryStyles(useKitColors());
  const { id, value, checked, disabled, error } = recipient;
  const texts = globalThis.iLn.SelfServeResources;
  const label = texts[recipient.label];
  const toggleCheckbox = () => {
    void impactFeedback();
    onChange(toggledRecipient(recipient));
  };
  return (
    <View>
      <ResponsiveText style={[styles.label, hasCheckBox && styles.besideCheckBox]} aria-hidden>
        {label}
      </ResponsiveText>
      <View style={styles.row}>
        {hasCheckBox && (
          <CheckBox
            isChecked={checked}
            label={texts.SendToAddress.replace('{{address}}', () => value || label)}
            onChange={toggleCheckbox}
            style={styles.checkBox}
            testID="checkbox-action"
          >
            <View />
          </CheckBox>
        )}
        <View style={styles.field}>
          <FormField
            type="TEXT_INPUT"
            id={id}
            value={value}
            error={error ? texts[error] : undefined}
            disable={disabled}
            autoFocus={recipient.autoFocus}
            autoComplete={recipient.autoComplete}
            placeholder={recipient.placeholder}
            accessibilityLabel={label}
            onValueChange={((_: string, text: string) => onChange(typedRecipient(recipient, text))) as never}
            testID="email-input"
          />
        </View>
      </View>
    </View>
  );
}

/**
 * Sheet to choose who receives the itinerary or the receipt. The parent component sends the email and closes the sheet.
 */
export const EmailItineraryModal = memo(function EmailItineraryModal({
  isReceipt = false,
  title = globalThis.iLn.SelfServeResources.EmailItinerary,
  ...props
}: EmailSheetProps) {
  const styles = emailItineraryStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const user = useTripsSelector(getUserSelector);
  const isLoading = useTripsSelector(getConfirmationLoaderSelector);
  const hasFailed = Boolean(useTripsSelector(getConfirmationErrorSelector));
  const [recipients, setRecipients] = useState(() => emailRecipients(user?.Email, isReceipt));
  const [refusal, setRefusal] = useState<string>();
  const addresses = chosenAddresses(recipients);
  const change = (changed: EmailRecipientField) => {
    setRefusal(undefined);
    setRecipients((all) => all.map((one) => (one.id === changed.id ? changed : one)));
  };

  // The sheet may have been closed before the response arrives. An error message inside it would not be seen then.
  const isShown = useRef(props.isModalVisible);
  isShown.current = props.isModalVisible;
  const sendEmailCallback = ({ text, icon }: SnackbarOptions = {}, isOpen = false) =>
    isOpen && isShown.current ? setRefusal(text) : props.showSnackbar({ text, icon });
  const sendEmailHandler = () => {
    setRefusal(undefined);
    props.onSendEmail(
      props.guid,
      addresses,
      getPortalFromConfirmationTrip(props.confirmationTrip),
      sendEmailCallback,
    );
  };

  const renderContent = () => {
    if (isLoading)
      return (
        <View style={styles.waiting}>
          <Loader />
        </View>
      );
    if (hasFailed)
      return (
        <FallbackCard
          description={texts.FallbackForConfirmationFailure}
          onPress={() => props.onReloadConfirmation?.()}
        />
      );
    return (
      <View style={styles.content}>
        <View style={styles.header}>
          <EmailIcon />
          <ResponsiveText style={styles.title} accessibilityRole="header">
            {title}
          </ResponsiveText>
        </View>
        {recipients
          .filter(({ visible }) => visible)
          .map((recipient) => (
            <Recipient key={recipient.id} recipient={recipient} hasCheckBox={!isReceipt} onChange={change} />
          ))}
        {Boolean(refusal) && (
          <Fallback isAlert text={refusal} style={styles.refusal} testID="email-refused" />
        )}
        <Button
          type="SECONDARY"
          haptics
          block
          loader={props.loader}
          disabled={!validEmailItineraryRequest(addresses)}
          onPress={sendEmailHandler}
          accessibilityLabel={texts.Send}
          testID="send-email-button"
        >
          {texts.Send}
        </Button>
      </View>
    );
  };

  return (
    <Modal
      title={title}
      showTitle={false}
      isModalVisible={props.isModalVisible}
      closeModal={props.closeModal}
      modalContentStyle={styles.sheet}
      avoidKeyboard
      testID="email-itinerary-modal"
    >
      <ModalScrollViewWrapper keyboardShouldPersistTaps="handled">{renderContent()}</ModalScrollViewWrapper>
    </Modal>
  );
});

export const emailItineraryStyles = kitThemed((colors) =>
  StyleSheet.create({
    sheet: { height: 'auto', minHeight: normalizeHeight(300), maxHeight: modalSettings.HEIGHT },
    waiting: { height: normalizeHeight(370), backgroundColor: colors.Light },
    content: {
      gap: normalizeHeight(18),
      paddingHorizontal: normalizeWidth(16),
      paddingBottom: normalizeHeight(24) + modalSettings.TRANSLATE_Y,
    },
    header: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
    title: { flex: 1, fontSize: 18, lineHeight: 24, fontWeight: '700', color: colors.Text.Primary },
    label: { fontSize: 12, lineHeight: 16, marginBottom: normalizeHeight(6), color: colors.Input.Label },
    refusal: { width: 'auto', minHeight: 0 },
    besideCheckBox: { marginLeft: normalizeWidth(40) },
    row: { flexDirection: 'row', alignItems: 'flex-start' },
    checkBox: { width: normalizeWidth(40) },
    field: { flex: 1 },
  }),
);
