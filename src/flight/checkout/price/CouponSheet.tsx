import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../common/ui/colors';
import { Sheet } from '../../../common/ui/Sheet';
import { CDN_URL } from '../../ui/cdn';
import { CtaButton } from '../../ui/formParts';

type CouponSheetProps = {
  message: string;
  onClose: () => void;
  /** In place of the one button that closes the sheet. */
  children?: ReactNode;
};

/** Says why a code, a gift card or points cannot be used. */
export function CouponSheet({ message, onClose, children }: CouponSheetProps) {
  const styles = sheet(useColors());
  return (
    <Sheet title="Uh oh!" onRequestClose={onClose}>
      <View style={styles.content}>
        <Image source={{ uri: CDN_URL.common.alternateCoupon }} style={styles.picture} />
        <Text style={styles.message}>{message}</Text>
        {children ?? (
          <View style={styles.button}>
            <CtaButton label="Continue" onPress={onClose} />
          </View>
        )}
      </View>
    </Sheet>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    content: { alignItems: 'center', padding: 16, gap: 12 },
    picture: { width: 80, height: 80 },
    message: { fontSize: 18, lineHeight: 26, fontWeight: 'bold', textAlign: 'center', color: colors.text },
    button: { alignSelf: 'stretch' },
  }),
);
