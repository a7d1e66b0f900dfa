import { Id } from '../../../shell/testIds';
import { emailValidator } from '../../kit/linkTargets';

type TextName = 'EmailID' | 'PrimaryEmailID' | 'AlternateEmailID' | 'EmailValidationError';

/** One address that the itinerary can go to. Its texts are named here, and read while drawing. */
export type EmailRecipientField = {
  id: string;
  checked: boolean;
  value: string;
  placeholder: string;
  label: TextName;
  autoFocus: boolean;
  autoComplete: 'email';
  disabled: boolean;
  error: TextName | null;
  visible: boolean;
};

const field = (id: string, label: TextName, fields: Partial<EmailRecipientField>): EmailRecipientField => ({
  id,
  label,
  checked: false,
  value: '',
  placeholder: '',
  autoFocus: false,
  autoComplete: 'email',
  disabled: false,
  error: null,
  visible: true,
  ...fields,
});

/** The address on file, which cannot be changed here, and another one. A receipt goes to the first alone. */
export function emailRecipients(email = '', isReceipt = false): EmailRecipientField[] {
  return [
    field(Id.PRIMARY_EMAIL_INPUT, isReceipt ? 'EmailID' : 'PrimaryEmailID', {
      checked: Boolean(email),
      value: email,
      disabled: true,
    }),
    field(Id.ALTERNATE_EMAIL_INPUT, 'AlternateEmailID', { visible: !isReceipt }),
  ];
}

const isAddress = (text: string) => Boolean(emailValidator(text));

/** An address that is none cannot be ticked. */
export function toggledRecipient(recipient: EmailRecipientField): EmailRecipientField {
  if (isAddress(recipient.value)) return { ...recipient, checked: !recipient.checked };
  return recipient.checked ? recipient : { ...recipient, error: 'EmailValidationError' };
}

/** An address is ticked as soon as it is complete. Keyboards end a suggested one with a blank. */
export function typedRecipient(recipient: EmailRecipientField, typed: string): EmailRecipientField {
  const value = typed.trim();
  return isAddress(value)
    ? { ...recipient, value, checked: true, error: null }
    : { ...recipient, value, checked: false };
}

export const chosenAddresses = (recipients: readonly EmailRecipientField[]): string[] =>
  recipients.filter(({ checked, visible }) => checked && visible).map(({ value }) => value);

export const validEmailItineraryRequest = (addresses?: readonly string[] | null): boolean =>
  Boolean(addresses?.length) && addresses!.every(isAddress);
