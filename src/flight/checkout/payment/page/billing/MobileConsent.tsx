import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { CheckBox } from '../../../../../common/ui/CheckBox';
import { useColors } from '../../../../../common/ui/colors';
import { Mark } from '../../../../../common/ui/Mark';
import { PressArea } from '../../../../../common/ui/PressArea';
import { alertDialog } from '../../../../../platform/alertDialog';
import { analyticsEvents } from '../../../../analytics/flightEvents';
import { logEvent } from '../../../../analytics/logEvent';
import { useAppDispatch, useAppSelector, useAppStore } from '../../../../store/hooks';
import { paymentActionTypes as T } from '../../../../store/payment/paymentActionTypes';
import { selectContract, selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import { paymentTexts } from '../../../paymentTexts';
import { updateUserConsent } from '../../methodActions';
import { paymentOptionStyles } from '../paymentOptionStyles';

/**
 * Checkbox for consent to text messages. Some airlines require the phone number, and then a notice replaces the
 * checkbox.
 */
export function MobileConsent({ isCcdOnApps }: { isCcdOnApps?: boolean }) {
  const store = useAppStore();
  const dispatch = useAppDispatch();
  const colors = useColors();
  const styles = paymentOptionStyles(colors);
  const texts = paymentTexts();
  const hasContract = useAppSelector((state) => Boolean(selectContract(state)));
  const isMandatory = useAppSelector((state) => Boolean(selectContract(state)?.IsCTCMandatory));
  const isAllowed = useAppSelector((state) => selectPaymentMethods(state).isMobileConsent);
  useEffect(() => {
    const { isMobileConsent } = selectPaymentMethods(store.getState());
    if (hasContract) dispatch({ type: T.UPDATE_USER_CONSENT, payload: isMandatory || isMobileConsent });
  }, [hasContract, isMandatory, store, dispatch]);

  if (isMandatory) return <Text style={styles.text}>{texts.ContactInformationMsg}</Text>;
  const toggle = () => {
    if (isCcdOnApps) return;
    logEvent(analyticsEvents.BookCheckForContactShare);
    dispatch(updateUserConsent());
  };
  const explain = () => alertDialog('', `${texts.SmsConsentMsg1} ${texts.SmsConsentMsg2}`);
  return (
    <View style={styles.withButton}>
      <CheckBox
        isChecked={isAllowed}
        onChange={toggle}
        label={texts.ContactInformationMsgChk}
        style={styles.grow}
      />
      <PressArea
        onPress={explain}
        accessibilityLabel={texts.InfoLabel}
        hitSlop={30}
        style={styles.infoButton}
      >
        <Mark name="info" color={colors.textSoft} size={20} />
      </PressArea>
    </View>
  );
}
