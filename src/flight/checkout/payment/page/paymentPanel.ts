import type { View } from 'react-native';
import type { PaymentMethod, PaymentMethodSettings } from '../../../store/payment/records';
import type { CardDetalils } from '../../billing';
import type { CardFeeList } from './card/cardFieldRules';
import type { BillingValues } from './usePaymentForm';

export type PaymentSettings = {
  cardFeeList: CardFeeList;
  isMultipleCardEnabled: boolean;
  zipCodeHiddenForCountry: string[] | null;
  /** Hides postal codes for the countries above, and makes a state optional outside of the US and Canada. */
  enableZipCodeHide: boolean;
  /** E-mail address of the first traveller. */
  email: string;
  paypalSetting: PaymentMethodSettings['PaypalSetting'];
  isAffirmEnabled: boolean;
  billingCountries: { value: string; text: string }[];
  showAccountCreation: boolean;
};

export type ScrollTo = (target: View | null, offset?: number) => void;

/** A panel renders its row and, while selected, its form. Everything else is read from the store. */
export type PaymentPanelProps = {
  isCapture?: boolean;
  /** True on the page that replaces the declined card of a booking. */
  isCcdOnApps?: boolean;
  paymentSettings: PaymentSettings;
  selectedPaymentOption: PaymentMethod;
  onPaymentOptionChange: (method: PaymentMethod) => void;
  /** Called by `usePaymentForm` with the form's values whenever they change. */
  collectFormValue: (cards: CardDetalils[] | null, billing: BillingValues) => void;
  scrollTo: ScrollTo;
};
