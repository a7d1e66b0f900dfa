import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { normalize, normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { Button } from '../controls/Button';
import { ButtonType } from '../controls/buttonLooks';
import { ResponsiveText } from '../text/ResponsiveText';
import { kitThemed, useKitColors } from '../theme/look';

type FallbackProps = {
  header?: string;
  text?: ReactNode;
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

const AlertIcon = ({ color }: { color: string }) => (
  <Svg
    width={normalizeWidth(24)}
    height={normalizeHeight(21)}
    viewBox="0 0 24 21"
    fill="none"
    style={{ flexShrink: 0 }}
    aria-hidden
  >
    <Path
      d="M12 1.5L22.5 19.5H1.5ZM12 8V13M12 16V16.2"
      stroke={color}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/** Card with a message, shown instead of content that is not available. */
export function Fallback({
  header = '',
  text = globalThis.iLn.ShellResources.NothingToShow,
  isAlert = false,
  ...props
}: FallbackProps) {
  const colors = useKitColors();
  const styles = sheet(colors);
  return (
    <View style={[styles.card, isAlert && styles.alert, props.style]} testID={props.testID ?? 'fallback'}>
      <View style={styles.row}>
        {isAlert && <AlertIcon color={colors.Text.Alert} />}
        <View style={[styles.column, !isAlert && styles.centred]}>
          {header !== '' && (
            <ResponsiveText
              style={[styles.text, isAlert ? styles.alertHeader : styles.centredText, props.headerStyle]}
            >
              {header}
            </ResponsiveText>
          )}
          {typeof text === 'string' ? (
            <ResponsiveText
              style={[styles.text, isAlert ? styles.alertText : styles.centredText, props.textStyle]}
            >
              {text}
            </ResponsiveText>
          ) : (
            text
          )}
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

const sheet = kitThemed((colors) =>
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
    column: { flexShrink: 1 },
    centred: { alignItems: 'center' },
    // The darkest of the disabled colours, as the lighter ones are not readable here.
    text: { fontSize: 14, lineHeight: 22, color: colors.Text.Disabled3 },
    centredText: { textAlign: 'center' },
    // `Alert` itself is too light for text on this background.
    alertHeader: { color: colors.Text.Alert2 },
    alertText: { color: colors.Text.Secondary },
  }),
);
