import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { writeDate } from '../../../common/time/moments';
import { Choices, RadioMark } from '../../../common/ui/Choices';
import { themed, useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { Sheet } from '../../../common/ui/Sheet';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import type { Traveler } from '../../store/payment/records';
import { displayMask, parseDate } from './birthDates';
import { travellerStyles } from './travellerStyles';

type Names = Pick<Traveler, 'FirstName' | 'LastName'>;

type SavedTravelerProps = {
  /** Saved travellers of the section's type. */
  saved: readonly Traveler[];
  /** Names that the section currently holds. */
  present: Names;
  onChoose: (traveler: Traveler) => void;
  onClose: () => void;
};

function describe({ BirthDate, Gender }: Traveler): string {
  const { Male, Female } = globalThis.iLn.TravelerResources;
  const born = writeDate(parseDate(BirthDate), displayMask().toUpperCase());
  return `${born} | ${String(Gender) === '2' ? Female : Male}`;
}

export function SavedTravelerPopupV2({
  saved,
  present: currentNames,
  onChoose,
  onClose,
}: SavedTravelerProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const shared = travellerStyles(colors);
  const t = globalThis.iLn.TravelerResources;
  const [picked, setPicked] = useState<number>();
  const isCurrent = ({ FirstName, LastName }: Names) =>
    FirstName === currentNames.FirstName && LastName === currentNames.LastName;
  const close = () => {
    logEvent(analyticsEvents.PaxSelectSavedCanceleClick);
    onClose();
  };
  const confirm = () => {
    logEvent(analyticsEvents.PaxSelectSavedContinueClick);
    if (picked !== undefined) onChoose(saved[picked]!);
    onClose();
  };
  const footer = (
    <View style={styles.footer}>
      <PressArea style={[shared.outlined, styles.button]} onPress={close}>
        <Text style={shared.outlinedText}>{t.Cancel}</Text>
      </PressArea>
      <PressArea style={[shared.filled, styles.button]} onPress={confirm}>
        <Text style={shared.filledText}>{globalThis.iLn.PaymentResources.Continue}</Text>
      </PressArea>
    </View>
  );
  return (
    <Sheet title={t.SavedTraveler} height={0.6} onRequestClose={close} footer={footer}>
      <Choices
        label={t.SavedTraveler}
        style={styles.list}
        choices={saved.map((traveler, value) => ({
          value,
          label: [traveler.FirstName, traveler.LastName].filter(Boolean).join(' '),
        }))}
        value={picked ?? saved.findIndex(isCurrent)}
        onChange={setPicked}
        choiceStyle={() => styles.row}
        draw={({ value, label }, isChosen) => (
          <>
            <RadioMark isChosen={isChosen} />
            <View style={styles.texts}>
              <Text style={[shared.text, styles.name]}>{label}</Text>
              <Text style={shared.text}>{describe(saved[value]!)}</Text>
            </View>
          </>
        )}
      />
    </Sheet>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    list: { padding: 16, gap: 12 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      padding: 12,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.border,
    },
    texts: { flex: 1 },
    name: { fontWeight: 'bold' },
    footer: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-evenly',
      gap: 8,
      padding: 12,
      borderTopWidth: 1,
      borderColor: colors.border,
    },
    button: { minWidth: '40%' },
  }),
);
