import { StyleSheet, Text, View } from 'react-native';
import { withColon } from '../../../common/text/withColon';
import { useColors } from '../../../common/ui/colors';
import { Mark } from '../../../common/ui/Mark';
import { NoticeBox } from '../../../common/ui/NoticeBox';
import { PressArea } from '../../../common/ui/PressArea';
import { Sheet } from '../../../common/ui/Sheet';
import { removeTags } from '../../../kit/text/textUtils';
import { MessagePopUp } from '../../listing/cards/MessagePopUp';
import { ConfirmNames, type NamedTraveler } from './ConfirmNames';
import { travellerStyles } from './travellerStyles';

/** Why a party cannot continue, or must confirm something first. */
export type PartyQuestion = 'duplicatename' | 'adultminage' | 'umnrconfirm' | 'umnrerror';

/** Called with true to continue, otherwise to change the travellers. */
type Answer = (isConfirmed?: boolean) => void;

const supportNumber = () =>
  globalThis.appSettings?.dynamicPhoneNumber || globalThis.torvikSetting.ApplicationSettings.DefaultPhoneNo;
const callSupport = () => globalThis.openLink?.(`tel:${supportNumber()}`);

/** Rendered inside the page instead of a pop-up, so that the travellers can still be changed. */
function UmnrError({ onClose }: { onClose: () => void }) {
  const colors = useColors();
  const styles = travellerStyles(colors);
  const { MinorBooking, RestrictionsForBooking, CallNow } = globalThis.iLn.ListingResources;
  return (
    <NoticeBox kind="error" title={MinorBooking} testID="umnr-error">
      <Text style={styles.text}>{RestrictionsForBooking}</Text>
      <View style={localStyles.row}>
        <PressArea style={localStyles.press} onPress={callSupport} accessibilityRole="link">
          <Text style={[styles.link, localStyles.bold]}>{`${withColon(CallNow)} ${supportNumber()}`}</Text>
        </PressArea>
        <PressArea
          style={localStyles.press}
          onPress={onClose}
          accessibilityLabel={globalThis.iLn.HomeResources.Close}
        >
          <Mark name="cross" color={colors.textSoft} size={20} />
        </PressArea>
      </View>
    </NoticeBox>
  );
}

function minorsMessage(): string[] {
  const { UMNRPopupMessage, UMNRPopupMessage_AU, UMNRPopupMessage_IN } = globalThis.iLn.TravelerResources;
  const country = globalThis.appSettings?.AkamaiCountryCode;
  const textOutsideAustralia = country === 'IN' ? UMNRPopupMessage_IN : UMNRPopupMessage;
  const text = country === 'AU' ? UMNRPopupMessage_AU : textOutsideAustralia;
  return removeTags(text.replaceAll('<br/>', '\n')).split('\n\n').slice(0, 3);
}

const WarningSign = () => (
  <View style={localStyles.picture}>
    <Mark name="warning" size={48} weight={1.5} color={useColors().warning} />
  </View>
);

function ValidationErrorsV2({ lines, onClose }: { lines: string[]; onClose: () => void }) {
  const styles = travellerStyles(useColors());
  return (
    <Sheet place="middle" title={lines[0] ?? ''} onRequestClose={onClose}>
      <View style={localStyles.body}>
        <WarningSign />
        {lines.slice(1).map((line, index) => (
          <Text key={line} style={[styles.text, localStyles.centred, index === 0 && localStyles.bold]}>
            {line}
          </Text>
        ))}
        <PressArea style={styles.filled} onPress={onClose}>
          <Text style={styles.filledText}>{globalThis.iLn.WidgetResources.Okay}</Text>
        </PressArea>
      </View>
    </Sheet>
  );
}

function ConfirmUmnrPopupV2({ onConfirm }: { onConfirm: (isConfirmed: boolean) => void }) {
  const styles = travellerStyles(useColors());
  const t = globalThis.iLn.PaymentResources;
  return (
    <Sheet place="middle" title={t.UnaccompaniedMinor} onRequestClose={() => onConfirm(false)}>
      <View style={localStyles.body}>
        <WarningSign />
        <Text style={[styles.text, localStyles.centred]}>
          {`${t.UnderEighteenRestrictionMsg} ${supportNumber()}.`}
        </Text>
        <PressArea style={styles.filled} onPress={() => onConfirm(true)}>
          <Text style={styles.filledText}>{t.Continue}</Text>
        </PressArea>
        <PressArea style={styles.outlined} onPress={() => onConfirm(false)}>
          <Text style={styles.outlinedText}>{t.ChangeBirthDate}</Text>
        </PressArea>
      </View>
    </Sheet>
  );
}

type PopupProps = {
  /** The phone's form never asks to check names (`samemiddleLastName`). */
  name: PartyQuestion | 'samemiddleLastName' | '';
  closePopup: Answer;
  /** Travellers whose names need checking. */
  data?: readonly NamedTraveler[];
  IsEnableUmnrUnder18Validation: boolean;
};

export function ValidationPopupV2(props: PopupProps) {
  const { name, closePopup, data = [], IsEnableUmnrUnder18Validation } = props;
  const { DuplicateMessage, AdultMessage, UmnrUnder18Msg } = globalThis.iLn.TravelerResources;
  const close = () => closePopup();
  const message = (text: string) => <MessagePopUp errors={[removeTags(text)]} clearErrors={close} />;
  switch (name) {
    case 'duplicatename':
      return message(DuplicateMessage);
    case 'adultminage':
      return message(AdultMessage);
    case 'umnrconfirm':
      return IsEnableUmnrUnder18Validation ? (
        message(UmnrUnder18Msg)
      ) : (
        <ConfirmUmnrPopupV2 onConfirm={closePopup} />
      );
    case 'umnrerror':
      return globalThis.torvikSetting?.ApplicationSettings?.EnableSearchWidgetUMNR ? (
        <UmnrError onClose={close} />
      ) : (
        <ValidationErrorsV2 lines={minorsMessage()} onClose={close} />
      );
    case 'samemiddleLastName':
      return <ConfirmNames travelers={data} onConfirm={closePopup} />;
    default:
      return null;
  }
}

const localStyles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  press: { minHeight: 44, minWidth: 44, flexShrink: 1, justifyContent: 'center' },
  body: { padding: 16, gap: 16 },
  picture: { alignItems: 'center' },
  centred: { textAlign: 'center' },
  bold: { fontWeight: 'bold' },
});
