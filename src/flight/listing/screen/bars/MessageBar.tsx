import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../../../common/ui/Icon';
import { skinStyles } from '../../../ui/skins/airSkin';

/** What the traveller should know of the results below. */
export const MessageBar = ({ children }: { children: ReactNode }) => (
  <View style={[styles.bar, skinStyles.advisoryBlock]} accessibilityLiveRegion="polite">
    <Icon iconName="info" iconSize={18} iconColor={skinStyles.advisoryText.color as string} />
    <Text style={[styles.text, skinStyles.advisoryText]}>{children}</Text>
  </View>
);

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
