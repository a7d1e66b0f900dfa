import type { ReactNode } from 'react';
import { ScrollView, Text } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { Sheet } from '../../../common/ui/Sheet';

export function PromoTerms({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  const { text: color } = useColors();
  return (
    <Sheet
      place="screen"
      title={globalThis.iLn.ListingResources.PromoTerms}
      onRequestClose={onClose}
      edges={['top', 'bottom']}
    >
      <ScrollView
        showsVerticalScrollIndicator={false}
        bounces={false}
        contentContainerStyle={{ padding: 16 }}
      >
        <Text style={{ fontSize: 16, lineHeight: 24, color }}>{children}</Text>
      </ScrollView>
    </Sheet>
  );
}
