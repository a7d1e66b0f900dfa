import type { ReactNode, RefObject } from 'react';
import type { TextInput, TextInputProps } from 'react-native';
import type { Option } from '../tables/option';

/** The message of the rule that a value breaks; nothing for a valid value. */
// biome-ignore lint/suspicious/noExplicitAny: a rule knows the values of its own field
export type FieldRule = (value: any) => string | null | undefined;

type TextSettings = Omit<TextInputProps, 'onChange' | 'ref' | 'style' | 'defaultValue'>;

/** What a field does in its own way. Every other property goes to the text input and wins over the kit's own. */
export type FieldMeta = TextSettings & {
  /** Of a select, whose prompt is its first entry, and of a gender. */
  options?: readonly Option<string>[];
  /** Gets each pick, or the text once its editing has ended. */
  onChange?: (value: string) => void;
  /** Gets the raw text on every change too. */
  forceUpdate?: boolean;
  /** Cleans what is typed before the form holds it. */
  normalize?: (text: string) => string;
  /** Gets the text when its editing ends, before `onChange`. */
  onFocusOut?: (text: string) => void;
  /** Lets the form's owner focus the input. */
  customref?: RefObject<TextInput | null>;
};

export type FieldDescription = {
  /** The path of the value among the form's values, "billingInfo.city" or "travelers[0].FirstName". */
  name: string;
  fieldType: 'select' | 'input' | 'gender' | 'dob' | 'exp' | 'address';
  label: string;
  validate?: FieldRule;
  meta?: FieldMeta;
  /** No tick for a valid value, or for an empty one. */
  hideValidation?: boolean | 'whenEmpty';
  /** Neither tick nor error sign. */
  hideIcon?: boolean;
  hideErrorMessage?: boolean;
  /**
   * With little room an error colours the line around the box. A list shows the value of the chosen entry, and an
   * error's sign in place of its arrow.
   */
  isNarrow?: boolean;
  disabled?: boolean;
  /** Drawn for a picture of the page: nothing that tells of a person is readable. */
  isCapture?: boolean;
  /** Leaves a little of an address or number readable in a picture. */
  maskType?: 'email' | 'phone';
  maskData?: string | null;
  /** Drawn over the left end of a text box. */
  leading?: ReactNode;
  /** Drawn over its right end, beside the status. */
  trailing?: ReactNode;
  /** Of an address: the country of the suggestions, and who is told of the state of the chosen one. */
  selectedCountry?: string;
  updatePriceForAdditionalServices?: (state: string, country?: string) => void;
};

/** Labels inside the boxes, or above them. */
export type FieldLook = 'inside' | 'above';

export type InputProps = FieldDescription & { look: FieldLook };
