import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { useSkin } from '../ui/skins/airSkin';

type CheckoutBlockProps = {
  title: string;
  /** Shown at the end of the header. */
  right?: ReactNode;
  children?: ReactNode;
  /** Style of the content. */
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
  testID?: string;
};

export function CheckoutBlock({ title, right, children, style, ref, testID }: CheckoutBlockProps) {
  const { card } = useColors();
  const { paymentBlockHeaderBgColor, paymentBlockHeaderTextColor } = useSkin();
  return (
    <View ref={ref} style={[styles.block, { backgroundColor: card }]} testID={testID}>
      <View style={[styles.header, paymentBlockHeaderBgColor]}>
        <Text role="heading" style={[styles.title, paymentBlockHeaderTextColor]}>
          {title}
        </Text>
        {right}
      </View>
      <View style={style}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginBottom: 12 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 40,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  title: { flex: 1, fontSize: 16, fontWeight: 'bold' },
});
