/*
 * Draws a sheet with a question, a button that clears the seats and a link that declines. It holds
 * no state: the caller decides when it is rendered and passes in both actions.
 */
import { StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { Sheet } from '../../../../common/ui/Sheet';
import type { SeatPage } from './useSeatPage';

/**
 * Asks for confirmation before clearing the seats of all flights. Despite the name, the area below the map is
 * `SeatActions`.
 */
export function SeatMapFooter({ clearSeatData, closeModal }: Pick<SeatPage, 'clearSeatData' | 'closeModal'>) {
  const styles = promptStyles(useColors());
  const { ClearSeatsFlights, YesClearSeats, ClearSelect, NoThanks } = globalThis.iLn.PaymentResources;
  // A request to close the sheet and a press on the link both run `closeModal`, so only the button
  // can clear seats. The button calls nothing but `clearSeatData`, so closing the sheet afterwards
  // is left to that function.
  return (
    <Sheet title={ClearSeatsFlights} place="middle" onRequestClose={closeModal} testID="clear-seats">
      <View style={styles.content}>
        <Text style={styles.text}>{YesClearSeats}</Text>
        <PressArea style={styles.button} onPress={clearSeatData}>
          <Text style={styles.buttonText}>{ClearSelect}</Text>
        </PressArea>
        <PressArea style={styles.link} onPress={closeModal}>
          <Text style={styles.linkText}>{NoThanks}</Text>
        </PressArea>
      </View>
    </Sheet>
  );
}

/**
 * Both controls are at least 44 high, which keeps them easy to hit, and the border sets the button
 * apart from the link.
 */
const promptStyles = themed((colors) =>
  StyleSheet.create({
    content: { padding: 16, gap: 8 },
    text: { fontSize: 14, textAlign: 'center', color: colors.textSoft, paddingBottom: 8 },
    button: {
      minHeight: 44,
      padding: 8,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: colors.link,
      alignItems: 'center',
      justifyContent: 'center',
    },
    buttonText: { fontSize: 16, textAlign: 'center', color: colors.link },
    link: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    linkText: { fontSize: 14, color: colors.link, textDecorationLine: 'underline' },
  }),
);
