import { StyleSheet, Text } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { Sheet } from '../../../common/ui/Sheet';

type MessagePopUpProps = { errors?: readonly string[]; clearErrors: () => void };

/** Message that the traveller has to confirm before continuing. */
export function MessagePopUp({ errors, clearErrors }: MessagePopUpProps) {
  const colors = useColors();
  if (!errors) return null;
  const { Okay } = globalThis.iLn.WidgetResources;
  return (
    <Sheet title={errors.join(' ')} header={null} place="middle" onRequestClose={clearErrors}>
      <Text style={[styles.text, { color: colors.text }]}>{errors}</Text>
      <PressArea onPress={clearErrors} style={[styles.button, { backgroundColor: colors.accent }]}>
        <Text style={[styles.buttonText, { color: colors.onAccent }]}>{Okay}</Text>
      </PressArea>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  text: { padding: 20, fontSize: 16, lineHeight: 24, fontWeight: 'bold', textAlign: 'center' },
  button: {
    minHeight: 44,
    marginHorizontal: 16,
    marginBottom: 16,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonText: { fontSize: 16, fontWeight: 'bold' },
});
