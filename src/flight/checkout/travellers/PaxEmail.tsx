import { useEffect } from 'react';
import { useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { normalizeEmail } from '../../../common/form/normalisers';
import { CheckBox } from '../../../common/ui/CheckBox';
import { useIsSnapshot } from '../../../common/ui/snapshotPage';
import { callNoteAPI } from '../../analytics/abandonment';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { useAppStore } from '../../store/hooks';
import { emailState } from './emailState';
import { validateEmail } from './fieldRules';
import type { PassengerValues } from './formValues';
import { PaxFieldV2 } from './PaxField';

type PaxEmailProps = {
  prefix: string;
  isEditPax: boolean;
  isCapture: boolean;
  email: string | null;
  getValues: () => PassengerValues;
};

/** True if travellers are signed up for deals without being asked. */
const isSignedUpUnasked = () =>
  globalThis.appSettings?.AkamaiCountryCode === 'US' &&
  Boolean(globalThis.torvikSetting?.ApplicationSettings?.HideNewsletterCheckBoxForUS);

/**
 * Fields for the e-mail address of the booking, which belongs to the first traveller, and for consent to receive deals.
 */
export function PaxEmailV2({ prefix, isEditPax, isCapture, email, getValues }: PaxEmailProps) {
  const { EmailAddress, SendTravelDeals } = globalThis.iLn.TravelerResources;
  const { CorrectEmailAddress } = globalThis.iLn.PaymentResources;
  const { dispatch, getState } = useAppStore();
  const { refusedEmail } = emailState(getState);
  const isSnapshot = useIsSnapshot();
  const { field } = useController({ name: `${prefix}.IsDealAlert` });
  const isUnasked = !isEditPax && isSignedUpUnasked();
  const write = field.onChange;
  useEffect(() => {
    if (isUnasked && !isSnapshot) write(true);
  }, [isUnasked, isSnapshot, write]);

  return (
    <View style={styles.group}>
      <PaxFieldV2
        name={`${prefix}.Email`}
        fieldType="input"
        label={EmailAddress}
        validate={(text) => validateEmail(text) ?? (text === refusedEmail ? CorrectEmailAddress : undefined)}
        isCapture={isCapture}
        maskType="email"
        maskData={email}
        meta={{
          autoComplete: 'email',
          textContentType: 'emailAddress',
          keyboardType: 'email-address',
          normalize: normalizeEmail,
          onFocusOut: (text) => {
            if (!isSnapshot && !validateEmail(text)) {
              void dispatch(callNoteAPI('air/pax', text, 'email', getValues() as never));
            }
          },
        }}
      />
      {!isEditPax && !isUnasked && (
        <CheckBox
          label={SendTravelDeals}
          isChecked={Boolean(field.value)}
          onChange={(isChecked) => {
            logEvent({ ...analyticsEvents.PaxStepCheckClick, Value: isChecked ? '1' : '0' });
            write(isChecked);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ group: { gap: 8 } });
