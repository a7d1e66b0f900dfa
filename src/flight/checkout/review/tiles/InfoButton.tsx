import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { parameterizedString } from '../../../../common/text/placeholders';
import { useColors } from '../../../../common/ui/colors';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import { Alert } from '../../../ui/uiUtils';
import { tileTexts } from './tileParts';

const HIT_SLOP = 30;

type InfoButtonProps = {
  title: string;
  message: string;
  /** Rendered in front of the icon, as part of the button. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export function InfoButton({ title, message, children, style }: InfoButtonProps) {
  const { link } = useColors();
  return (
    <PressArea
      onPress={() => Alert.alert(title, message)}
      accessibilityLabel={parameterizedString(tileTexts().InfoNamed, title)}
      hitSlop={children ? undefined : HIT_SLOP}
      style={style ?? styles.area}
    >
      {children}
      <Mark name="info" size={16} color={link} />
    </PressArea>
  );
}

const styles = StyleSheet.create({
  area: { minWidth: 24, minHeight: 24, alignItems: 'center', justifyContent: 'center' },
});
