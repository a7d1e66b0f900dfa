import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { Icon } from '../../../../common/ui/Icon';
import { LiveRegion } from '../../../../common/ui/LiveRegion';
import { useSkin } from '../../../ui/skins/airSkin';

export function MessageBar({ children }: { children: ReactNode }) {
  const { warningGround: backgroundColor } = useColors();
  const { advisoryText } = useSkin();
  return (
    <LiveRegion role="alert" style={[styles.bar, { backgroundColor }]}>
      <Icon iconName="info" iconSize={18} iconColor={advisoryText.color as string} />
      <Text style={[styles.text, advisoryText]}>{children}</Text>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: 10,
    marginBottom: 10,
    padding: 10,
    borderLeftWidth: 4,
    borderLeftColor: '#332600',
    borderRadius: 4,
  },
  text: { flex: 1, fontSize: 14, lineHeight: 20 },
});
