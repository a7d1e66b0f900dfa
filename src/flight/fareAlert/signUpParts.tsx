import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { isCulture } from '../../common/text/longTexts';
import { useColors } from '../../common/ui/colors';
import { Icon } from '../../common/ui/Icon';
import { LiveText } from '../../common/ui/LiveRegion';
import { NamedModal } from '../../common/ui/NamedModal';
import { PressArea } from '../../common/ui/PressArea';
import { TextField } from '../ui/formParts';
import { PopUp } from '../ui/popUp/PopUp';
import { commonStyles } from '../ui/styles/commonStyles';
import { modalStyles } from '../ui/styles/modalStyles';
import type { SignUpForm } from './useSignUpForm';

const listingTexts = () => globalThis.iLn.ListingResources;
const HIT_SLOP = { top: 12, right: 12, bottom: 12, left: 12 };

type CardFrameProps = {
  title: string;
  badge: ReactNode;
  onClose: () => void;
  overlay?: ReactNode;
  children: ReactNode;
};

/** Card in the middle of the screen, with a badge over its top edge. */
export function CardFrame({ title, badge, onClose, overlay, children }: CardFrameProps) {
  const colors = useColors();
  return (
    <NamedModal label={title} visible transparent animationType="slide" onRequestClose={onClose}>
      <ScrollView
        style={styles.backdrop}
        contentContainerStyle={styles.middle}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <View style={[styles.card, { backgroundColor: colors.raised }]}>
          <View style={[modalStyles.refreshResultsIconBackDrop, { backgroundColor: colors.raised }]}>
            <View style={[modalStyles.refreshResultsIconBack, { backgroundColor: colors.accent }]}>
              {badge}
            </View>
          </View>
          <PressArea
            style={modalStyles.CloseIconBackDrop}
            hitSlop={HIT_SLOP}
            onPress={onClose}
            accessibilityLabel={globalThis.iLn.HomeResources.Close}
          >
            <View style={modalStyles.CloseIconBack}>
              <Icon iconName="close" iconColor="white" />
            </View>
          </PressArea>
          <Text
            style={[
              isCulture ? commonStyles.textXL : commonStyles.textXXL,
              commonStyles.textBold,
              commonStyles.textCenter,
              { color: colors.text },
            ]}
            accessibilityRole="header"
          >
            {title}
          </Text>
          {children}
        </View>
      </ScrollView>
      {overlay}
      {/* The page's own pop-up host would open its pages behind this modal. */}
      <PopUp />
    </NamedModal>
  );
}

export function Line({ children, isStrong = false }: { children: ReactNode; isStrong?: boolean }) {
  const colors = useColors();
  return (
    <Text
      style={[
        isStrong ? commonStyles.textXL : commonStyles.textLG,
        isStrong && commonStyles.textBold,
        commonStyles.textCenter,
        commonStyles.marginTop8,
        { color: colors.textSoft },
      ]}
    >
      {children}
    </Text>
  );
}

type LinkButtonProps = { label: string; onPress: () => void };

export function LinkButton({ label, onPress }: LinkButtonProps) {
  const colors = useColors();
  return (
    <PressArea style={styles.link} onPress={onPress} accessibilityRole="link">
      <Text
        style={[
          commonStyles.textLG,
          commonStyles.textUnderline,
          commonStyles.textCenter,
          { color: colors.link },
        ]}
      >
        {label}
      </Text>
    </PressArea>
  );
}

export function EmailField({ form, onSubmit }: { form: SignUpForm; onSubmit: () => void }) {
  const colors = useColors();
  return (
    <>
      <TextField
        placeholder={listingTexts().EmailAddress}
        value={form.email}
        onChangeText={form.setEmail}
        editable={form.canChangeEmail}
        keyboardType="email-address"
        autoComplete="email"
        returnKeyType="go"
        onSubmitEditing={onSubmit}
        testID="emailInput"
      />
      {form.showValidation && (
        <LiveText
          role="alert"
          style={[commonStyles.textSM, commonStyles.marginTop4, { color: colors.error }]}
        >
          {listingTexts().ErrorMsgForPromoCode}
        </LiveText>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(0,0,0,0.3)' },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingTop: 44, paddingBottom: 16 },
  card: {
    width: '90%',
    maxWidth: 480,
    borderRadius: 8,
    paddingTop: 48,
    paddingHorizontal: 16,
    paddingBottom: 20,
  },
  link: { minHeight: 44, marginTop: 4, alignItems: 'center', justifyContent: 'center' },
});
