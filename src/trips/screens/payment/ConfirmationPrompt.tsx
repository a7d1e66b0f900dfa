import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { shownCardNumber } from './SavedCard';

type ConfirmationPromptProps = { totalPrice: string; cardNumber?: string };

export function ConfirmationPrompt({ totalPrice, cardNumber }: ConfirmationPromptProps) {
  const texts = globalThis.iLn.SelfServeResources;
  return (
    <View style={styles.box}>
      <ResponsiveText style={styles.text}>
        {texts.ConfirmationPrompt}{' '}
        <ResponsiveText style={styles.bold}>{shownCardNumber(cardNumber)}</ResponsiveText>{' '}
        {texts.ConfirmationPromptCharged} <ResponsiveText style={styles.bold}>{totalPrice}</ResponsiveText>
      </ResponsiveText>
    </View>
  );
}

const text = { fontSize: 14, lineHeight: 20, color: '#313541' } as const;
const styles = StyleSheet.create({
  box: {
    borderRadius: 4,
    paddingHorizontal: normalizeWidth(20),
    paddingVertical: normalizeHeight(10),
    backgroundColor: '#FBF0CB',
  },
  text,
  bold: { ...text, fontWeight: '700' },
});
