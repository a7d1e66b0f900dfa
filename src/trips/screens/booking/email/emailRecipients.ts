import { Id } from '../../../shell/elementIds';
import { emailValidator } from '../../kit/linkTargets';

type TextName = 'EmailID' | 'PrimaryEmailID' | 'AlternateEmailID' | 'EmailValidationError';

/**
 * An address that the itinerary can be sent to. `label` and `error` are names of texts, which are looked up when
 * rendering.
 */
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

/**
 * Returns the fields for the address on file, which cannot be changed here, and for another address. Receipts are only
 * sent to the address on file.
 */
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

/** An invalid address cannot be ticked. */
export function toggledRecipient(recipient: EmailRecipientField): EmailRecipientField {
  if (isAddress(recipient.value)) return { ...recipient, checked: !recipient.checked };
  return recipient.checked ? recipient : { ...recipient, error: 'EmailValidationError' };
}

/**
 * Updates the address, and ticks it as soon as it is valid. Removes spaces, because keyboards add one after a
 * suggestion.
 */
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
