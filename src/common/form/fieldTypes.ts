import type { ReactNode, RefObject } from 'react';
import type { TextInput, TextInputProps } from 'react-native';
import type { Option } from '../tables/option';

/** Validates a value. Returns an error message, or nothing if the value is valid. */
// biome-ignore lint/suspicious/noExplicitAny: each rule knows the type of its field's value
export type FieldRule = (value: any) => string | null | undefined;

type TextSettings = Omit<TextInputProps, 'onChange' | 'ref' | 'style' | 'defaultValue'>;

/**
 * Options for the behaviour of a field. All other properties are passed to the text input and override the defaults.
 */
export type FieldMeta = TextSettings & {
  /**
   * Choices of a select or gender field. Without a selection, a select shows the first one, which is usually a prompt.
   */
  options?: readonly Option<string>[];
  /**
   * Selects call this with each selected value, text inputs with the text when the field is left. Fields for dates,
   * genders and addresses never call it.
   */
  onChange?: (value: string) => void;
  /** Also calls `onChange` for every change, with the unnormalised text. */
  forceUpdate?: boolean;
  /** Cleans up the typed text before the form stores it. */
  normalize?: (text: string) => string;
  /** Called with the text when the field is left, before `onChange`. */
  onFocusOut?: (text: string) => void;
  /** Gives the form's owner access to the input, for example to focus it. */
  customref?: RefObject<TextInput | null>;
};

export type FieldDescription = {
  /** The path of the value among the form's values, "billingInfo.city" or "travelers[0].FirstName". */
  name: string;
  fieldType: 'select' | 'input' | 'gender' | 'dob' | 'exp' | 'address';
  label: string;
  validate?: FieldRule;
  meta?: FieldMeta;
  /** Hides the tick for valid values, or only for an empty value. */
  hideValidation?: boolean | 'whenEmpty';
  /** Hides both the tick and the error icon. */
  hideIcon?: boolean;
  hideErrorMessage?: boolean;
  /**
   * For narrow fields. An error colours the border of a text input instead of showing an icon. A select shows the value
   * of its entry instead of the text, and replaces its arrow with the error icon.
   */
  isNarrow?: boolean;
  disabled?: boolean;
  /** The field is rendered for a screenshot of the page, so personal data must be masked. */
  isCapture?: boolean;
  /** Leaves a small part of an e-mail address or phone number readable in a screenshot. */
  maskType?: 'email' | 'phone';
  maskData?: string | null;
  /** Rendered at the left end of a text input. */
  leading?: ReactNode;
  /** Rendered at the right end, beside the status icon. */
  trailing?: ReactNode;
  /** For address fields: the country to suggest addresses in, and a callback for the state of the selected address. */
  selectedCountry?: string;
  updatePriceForAdditionalServices?: (state: string, country?: string) => void;
};

/** Position of the labels: inside or above the boxes. */
export type FieldLook = 'inside' | 'above';

export type InputProps = FieldDescription & { labelPosition: FieldLook };
