import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';

export const PinType = { SUCCESS: 'SUCCESS', INFO: 'INFO' } as const;

type PinProps = {
  text: string;
  type?: keyof typeof PinType;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** Small box with a short text. */
export function Pin({ text, type = PinType.INFO, style, textStyle }: PinProps) {
  const styles = pinStyles(useKitColors());
  const isSuccess = type === PinType.SUCCESS;
  return (
    <View style={[styles.pin, isSuccess && styles.success, style]}>
      <ResponsiveText style={[styles.text, isSuccess && styles.successText, textStyle]}>
        {text}
      </ResponsiveText>
    </View>
  );
}

export const pinStyles = kitThemed((colors) =>
  StyleSheet.create({
    pin: {
      alignSelf: 'flex-start',
      paddingHorizontal: normalizeWidth(8),
      paddingVertical: normalizeHeight(3),
      borderRadius: 4,
      backgroundColor: colors.InfoBackground,
    },
    success: { backgroundColor: colors.SuccessBackground },
    text: { fontSize: 11, lineHeight: 15, fontWeight: '600', color: colors.Text.Secondary },
    successText: { color: colors.Success },
  }),
);
