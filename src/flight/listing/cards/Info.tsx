import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { Mark } from '../../../common/ui/Mark';
import { type ClosePopover, CustomPopover } from '../../ui/CustomPopover';

type InfoProps = {
  /** Element that opens the explanation, by default an info icon. */
  link?: ReactNode;
  color?: string;
  onClick?: () => void;
  children: ReactNode | ((closeThen: ClosePopover) => ReactNode);
};

export function Info({ link, color, onClick, children }: InfoProps) {
  const { textSoft } = useColors();
  const content = (inside: ReactNode) => <View style={styles.content}>{inside}</View>;
  return (
    <CustomPopover
      popoverLink={link ?? <Mark name="info" size={16} color={color ?? textSoft} />}
      popoverStyle={[styles.link, !link && styles.sign]}
      popoverContent={
        typeof children === 'function' ? (closeThen) => content(children(closeThen)) : content(children)
      }
      onClick={onClick}
    />
  );
}

export const InfoText = ({ children, style }: { children: ReactNode; style?: StyleProp<TextStyle> }) => {
  const colors = useColors();
  return <Text style={[styles.text, { color: colors.text }, style]}>{children}</Text>;
};

const styles = StyleSheet.create({
  link: { paddingVertical: 4, justifyContent: 'center' },
  sign: { paddingHorizontal: 4 },
  content: { paddingLeft: 12, gap: 8 },
  text: { fontSize: 14, lineHeight: 20 },
});
