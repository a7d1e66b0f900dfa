import { normalizeSpacedName } from '../../../../../common/form/normalisers';
import { CheckBox } from '../../../../../common/ui/CheckBox';
import { useAppDispatch, useAppSelector } from '../../../../store/hooks';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import { paymentTexts } from '../../../paymentTexts';
import { updateUserConsent } from '../../methodActions';
import { BillingAddress, BillingField } from '../../page/billing/BillingAddress';
import { validateCardHolderName } from '../../page/card/cardFieldRules';
import { usePaymentSettings } from '../../page/usePaymentSettings';

/** Fields for a name and an address that the wallet did not provide. */
export function ApplePayForm() {
  const dispatch = useAppDispatch();
  const paymentSettings = usePaymentSettings();
  const isMobileConsent = useAppSelector((state) => selectPaymentMethods(state).isMobileConsent);
  const texts = paymentTexts();
  return (
    <>
      <BillingField
        name="billingInfo.name"
        fieldType="input"
        label={`${texts.NameOnCard} *`}
        validate={(name: string) => validateCardHolderName(name, texts)}
        meta={{ autoComplete: 'name', normalize: normalizeSpacedName }}
      />
      <BillingAddress paymentSettings={paymentSettings} />
      <CheckBox
        isChecked={isMobileConsent}
        onChange={() => dispatch(updateUserConsent())}
        label={texts.ContactInformationMsgChk}
      />
    </>
  );
}
