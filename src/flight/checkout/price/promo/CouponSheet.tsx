import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../../common/ui/colors';
import { Sheet, SheetHeading } from '../../../../common/ui/Sheet';
import { CDN_URL } from '../../../ui/cdn';
import { CtaButton } from '../../../ui/formParts';

type CouponSheetProps = {
  message: string;
  onClose: () => void;
  /** Called by the close button instead of `onClose`, if closing there has to do more than on the backdrop. */
  onCloseButton?: () => void;
  children?: ReactNode;
  /** Rendered instead of the single button that closes the sheet. */
  buttons?: ReactNode;
};

/** Says why a code, a gift card or points cannot be used. */
export function CouponSheet({
  message,
  onClose,
  onCloseButton = onClose,
  children,
  buttons,
}: CouponSheetProps) {
  const styles = sheet(useColors());
  return (
    <Sheet
      title={globalThis.iLn.PaymentResources.UhOh}
      onRequestClose={onClose}
      header={<SheetHeading title={globalThis.iLn.PaymentResources.UhOh} onClose={onCloseButton} />}
      footer={
        <View style={styles.buttons}>
          {buttons ?? <CtaButton label={globalThis.iLn.PaymentResources.Continue} onPress={onClose} />}
        </View>
      }
    >
      <View style={styles.content}>
        <Image source={{ uri: CDN_URL.common.alternateCoupon }} style={styles.picture} />
        <Text style={styles.message}>{message}</Text>
        {children}
      </View>
    </Sheet>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    content: { alignItems: 'center', padding: 16, paddingBottom: 0, gap: 12 },
    picture: { width: 80, height: 80 },
    message: { fontSize: 18, lineHeight: 26, fontWeight: 'bold', textAlign: 'center', color: colors.text },
    buttons: { paddingHorizontal: 16, paddingBottom: 16 },
  }),
);
