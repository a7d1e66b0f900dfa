import { StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import type { Traveler } from '../../store/payment/records';
import { travellerKind } from '../travellerKinds';
import { travellerStyles } from './travellerStyles';

export type NamedTraveler = Pick<Traveler, 'Type' | 'FirstName' | 'MiddleName' | 'LastName'>;

function numberedName({ Type, FirstName, MiddleName, LastName }: NamedTraveler, index: number): string {
  const { SeatInfantTitled, LapInfantTitled } = globalThis.iLn.TravelerResources;
  const infants: Partial<Record<string, string>> = {
    INFANTONSEAT: SeatInfantTitled,
    INFANTINLAP: LapInfantTitled,
  };
  const kind = travellerKind(Type) ?? infants[Type] ?? Type;
  return `${index + 1}.${kind}  ${[FirstName, MiddleName, LastName].filter(Boolean).join(' ')}`;
}

type ConfirmNamesProps = { travelers: readonly NamedTraveler[]; onConfirm: (areRight: boolean) => void };

/** Asks the traveller to check names that seem mistyped. */
export function ConfirmNames({ travelers, onConfirm }: ConfirmNamesProps) {
  const styles = travellerStyles(useColors());
  const t = globalThis.iLn.PaymentResources;
  if (!travelers.length) return null;
  const names = `${t.FirstName}, ${t.MiddleName} ${t.and} ${t.LastName}`;
  return (
    <View style={[styles.card, localStyles.card]}>
      <Text style={styles.text}>{`${t.ConfirmText1} ${names} ${t.TravelerAccurateText}*.`}</Text>
      {travelers.map((traveler, index) => {
        const line = numberedName(traveler, index);
        return (
          <Text key={line} style={styles.text}>
            {line}
          </Text>
        );
      })}
      <PressArea style={styles.filled} onPress={() => onConfirm(true)}>
        <Text style={styles.filledText}>{t.Confirm}</Text>
      </PressArea>
      <PressArea style={styles.outlined} onPress={() => onConfirm(false)}>
        <Text style={styles.outlinedText}>{t.EditNames}</Text>
      </PressArea>
      <Text style={styles.small}>{` *${t.NameChangeNotPermittedText}. `}</Text>
    </View>
  );
}

const localStyles = StyleSheet.create({ card: { gap: 12 } });
