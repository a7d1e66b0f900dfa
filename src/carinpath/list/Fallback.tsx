import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { normalize, normalizeHeight } from '../../common/normalize';
import { Button } from '../../kit/controls/Button';
import { ButtonType } from '../../kit/controls/buttonLooks';
import { ResponsiveText } from '../../kit/text/ResponsiveText';
import { Colors } from '../../kit/theme/carTheme';
import { themed, useColors } from '../../kit/theme/look';
import { AlertIcon } from './carDrawings';

type FallbackProps = {
  header?: string;
  text?: string;
  style?: StyleProp<ViewStyle>;
  headerStyle?: TextStyle;
  textStyle?: TextStyle;
  buttonStyle?: StyleProp<ViewStyle>;
  showButton?: boolean;
  buttonType?: ButtonType;
  buttonText?: string;
  onPress?: () => void;
  isAlert?: boolean;
  testID?: string;
};

/** A card with a message in place of what could not be shown. */
export function Fallback({
  header = '',
  text = 'No content available',
  isAlert = false,
  ...props
}: FallbackProps) {
  const styles = sheet(useColors());
  return (
    <View style={[styles.card, isAlert && styles.alert, props.style]} testID={props.testID ?? 'fallback'}>
      <View style={styles.row}>
        {isAlert && <AlertIcon color={Colors.Text.Alert} />}
        <View style={[styles.column, !isAlert && styles.centred]}>
          {header !== '' && (
            <ResponsiveText style={[styles.text, isAlert && styles.alertHeader, props.headerStyle]}>
              {header}
            </ResponsiveText>
          )}
          <ResponsiveText style={[styles.text, isAlert && styles.alertText, props.textStyle]}>
            {text}
          </ResponsiveText>
        </View>
      </View>
      {props.showButton && (
        <Button
          haptics
          block
          type={props.buttonType ?? ButtonType.OUTLINE}
          containerStyle={props.buttonStyle}
          onPress={props.onPress}
        >
          {props.buttonText}
        </Button>
      )}
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    card: {
      width: '100%',
      minHeight: normalizeHeight(120),
      alignItems: 'center',
      justifyContent: 'center',
      gap: normalizeHeight(10),
      padding: normalize(16),
      borderRadius: 8,
      backgroundColor: colors.HighlightBackground,
    },
    alert: { backgroundColor: '#FFEEEC', borderWidth: 1, borderColor: '#F97D0F59' },
    row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    column: { flex: 1 },
    centred: { alignItems: 'center' },
    text: { fontSize: 14, lineHeight: 22, color: colors.Text.Disabled },
    // Its ground is the same in the dark.
    alertHeader: { color: Colors.Text.Alert },
    alertText: { color: Colors.Text.Secondary },
  }),
);
