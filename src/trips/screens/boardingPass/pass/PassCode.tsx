import { Image, View } from 'react-native';
import { Button } from '../../../../kit/controls/Button';
import { Loader } from '../../../../kit/pictures/LoadingScreen';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import { boardingPassDetailsStyles } from './boardingPassDetailsStyles';
import { usePassCode } from './usePassFiles';

type PassCodeProps = { passengerLegId?: string; transactionId?: string | number };

/** Code that is scanned at the gate. Renders an empty box if there is no pass. */
export function PassCode({ passengerLegId, transactionId }: PassCodeProps) {
  const styles = boardingPassDetailsStyles(useKitColors());
  const { BoardingPassCode, BoardingPassCodeFailed, DefaultFallbackReload } =
    globalThis.iLn.SelfServeResources;
  const { code, state, retry } = usePassCode({ passengerLegId, transactionId });
  if (!passengerLegId) return <View style={[styles.code, styles.emptyCode]} />;
  if (state === 'failed')
    return (
      <View style={[styles.code, styles.emptyCode]}>
        <ResponsiveText style={styles.codeText}>{BoardingPassCodeFailed}</ResponsiveText>
        <Button type="CLEAR" onPress={retry} containerStyle={styles.retry} testID="boarding-pass-code-reload">
          {DefaultFallbackReload}
        </Button>
      </View>
    );
  if (state === 'loading' || !code)
    return (
      <View style={[styles.code, styles.emptyCode]}>
        <Loader backgroundColor="transparent" />
      </View>
    );
  return (
    <View style={styles.code}>
      <Image
        source={{ uri: code.uri }}
        resizeMode="contain"
        style={[styles.codeImage, { aspectRatio: code.ratio ?? 1 }]}
        accessibilityRole="image"
        accessibilityLabel={BoardingPassCode}
        testID="boarding-pass-code"
      />
    </View>
  );
}
