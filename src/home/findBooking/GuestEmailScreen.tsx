import { FormProvider } from 'react-hook-form';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { logEvent } from '../../common/reportEvent';
import { SUPPORT_PHONE } from '../../common/tables/addresses';
import { themed, useColors } from '../../common/ui/colors';
import { KeyboardAvoidingArea } from '../../common/ui/KeyboardAvoidingArea';
import { onKeys } from '../../common/ui/keys';
import { LiveText } from '../../common/ui/LiveRegion';
import { NoticeBox } from '../../common/ui/NoticeBox';
import { alertDialog } from '../../platform/alertDialog';
import { Frame, PageButton } from './Frame';
import { myTripsLoginCTAEvent } from './findBookingEvents';
import { Input } from './Input';
import { useGuestLookup } from './useGuestLookup';

const callSupport = () =>
  globalThis.openLink?.(`tel:${globalThis.appSettings.dynamicPhoneNumber || SUPPORT_PHONE}`);

function signIn(): void {
  if (!globalThis.isHomeReactNative) {
    const { AlertTitle, OnlyInHostApp } = globalThis.iLn.MyTripsResources;
    alertDialog(AlertTitle, OnlyInHostApp, [{ text: 'OK' }]);
    return;
  }
  logEvent(myTripsLoginCTAEvent);
  globalThis.lastScreenName = 'getuserdetails';
  globalThis.openLoginScreen?.();
}

function NotFound() {
  const styles = sheet(useColors());
  const texts = globalThis.iLn.MyTripsResources;
  return (
    <LiveText role="alert" style={styles.text}>
      <Text style={styles.error}>{texts.BookingWithEmailNotFound}</Text> {texts.TryOtherEmailAddress}{' '}
      <Text
        accessibilityRole="link"
        {...onKeys({ Enter: callSupport })}
        onPress={callSupport}
        style={styles.link}
      >
        {texts.CallUs}
      </Text>{' '}
      {texts.Assistance}
    </LiveText>
  );
}

/**
 * Page where guests enter the e-mail address that they booked with. The host passes "isUserProfileAvailable=true" as
 * `props` if travellers can sign in.
 */
export function XRWGetUserDetails({ props = '' }: { props?: string }) {
  const styles = sheet(useColors());
  const texts = globalThis.iLn.MyTripsResources;
  const { form, field, errorText, isBusy, outcome, send } = useGuestLookup();
  const profileAvailable = props.replace('isUserProfileAvailable=', '') === 'true';
  return (
    <Frame>
      <KeyboardAvoidingArea style={styles.room}>
        <ScrollView keyboardShouldPersistTaps="handled" automaticallyAdjustKeyboardInsets>
          <View style={styles.panel}>
            <Text style={styles.text}>{texts.EmailEnterText}</Text>
            <FormProvider {...form}>
              <Input
                ref={field.ref}
                value={field.value}
                onChangeText={field.onChangeText}
                onBlur={field.onBlur}
                onSubmitEditing={send}
                placeholder={`${texts.EmailAddress}*`}
                accessibilityLabel={texts.EmailAddress}
                errorText={errorText}
                keyboardType="email-address"
                autoCapitalize="none"
                autoComplete="email"
                autoCorrect={false}
                returnKeyType="send"
              />
            </FormProvider>
            {outcome === 'notFound' && <NotFound />}
            {outcome === 'failed' && <NoticeBox kind="error">{texts.LookupFailed}</NoticeBox>}
            <PageButton label={texts.SendItineraryText} onPress={send} isBusy={isBusy} />
            {profileAvailable && (
              <>
                <View style={styles.separator}>
                  <View style={styles.line} />
                  <Text style={styles.or}>{texts.Or}</Text>
                  <View style={styles.line} />
                </View>
                <PageButton isPlain label={texts.SignInText} onPress={signIn} />
              </>
            )}
          </View>
        </ScrollView>
      </KeyboardAvoidingArea>
    </Frame>
  );
}

export default XRWGetUserDetails;

const sheet = themed((colors) =>
  StyleSheet.create({
    room: { flex: 1 },
    panel: { margin: 12, padding: 16, gap: 16, borderRadius: 4, backgroundColor: colors.card },
    text: { fontSize: 15, lineHeight: 22, color: colors.text },
    error: { color: colors.error },
    link: { fontWeight: 'bold', color: colors.link },
    separator: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
    line: { width: 80, borderTopWidth: 1, borderStyle: 'dashed', borderColor: colors.controlBorder },
    or: { fontSize: 14, color: colors.textFaint },
  }),
);
