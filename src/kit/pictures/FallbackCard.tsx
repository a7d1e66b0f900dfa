/*
 * Draws a themed card with a drawing, a title, a description and an optional reload button, inside
 * a live region with the alert role. It holds no state: the parent starts the reload from
 * `onPress` and reports its progress back through `loader`. Colours come from the kit's theme, and
 * each text falls back to the shared text resources when the caller gives none.
 */
import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '../../common/ui/LiveRegion';
import { normalize, normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { Button } from '../controls/Button';
import { FallbackDrawing } from '../controls/controlDrawings';
import { ResponsiveText } from '../text/ResponsiveText';
import { kitThemed, useKitColors } from '../theme/look';

type FallbackCardProps = {
  title?: string;
  description?: string;
  /**
   * Gives way to the reloading text while `loader` is true. An empty string counts as absent and
   * shows the default label.
   */
  buttonText?: string;
  /** Whether a reload is running. */
  loader?: boolean;
  showButton?: boolean;
  onPress?: () => void;
  testID?: string;
};

/** Card shown instead of content that failed to load, with a button to try again. */
export function FallbackCard({ showButton = true, loader = false, ...props }: FallbackCardProps) {
  const styles = sheet(useKitColors());
  // Read on each render, so the global texts must be in place before the card first appears;
  // without them this line throws.
  const texts = globalThis.iLn.SelfServeResources;
  return (
    <LiveRegion role="alert" style={styles.card} testID={props.testID}>
      <View style={styles.column}>
        <View style={styles.drawing}>
          <FallbackDrawing />
        </View>
        <ResponsiveText style={styles.title}>{props.title || texts.DefaultFallbackTitle}</ResponsiveText>
        <ResponsiveText style={styles.description}>
          {props.description || texts.DefaultFallbackDescription}
        </ResponsiveText>
        {showButton && (
          <Button haptics disabled={loader} containerStyle={styles.button} onPress={props.onPress}>
            {loader ? texts.Reloading : props.buttonText || texts.DefaultFallbackReload}
          </Button>
        )}
      </View>
    </LiveRegion>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    card: {
      width: '100%',
      height: normalizeHeight(391),
      justifyContent: 'center',
      backgroundColor: colors.Light,
      borderRadius: 8,
      padding: normalize(25),
    },
    column: { alignItems: 'center', gap: normalizeHeight(10) },
    drawing: { padding: normalize(20) },
    title: {
      fontSize: 18,
      fontWeight: 'bold',
      lineHeight: 22,
      color: colors.Text.Primary,
      textAlign: 'center',
    },
    description: { fontSize: 13, lineHeight: 22, color: colors.Text.Secondary, textAlign: 'center' },
    button: { width: normalizeWidth(146) },
  }),
);
