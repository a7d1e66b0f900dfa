import type { View } from 'react-native';
import type { PaymentMethod, PaymentMethodSettings } from '../../../store/payment/records';
import type { CardDetalils } from '../../billing';
import type { CardFeeList } from './card/cardFieldRules';
import type { BillingValues } from './usePaymentForm';

/** What the payment answer and the portal say about paying for this booking. */
export type PaymentSettings = {
  cardFeeList: CardFeeList;
  isMultipleCardEnabled: boolean;
  zipCodeHiddenForCountry: string[] | null;
  /** Hides postal codes for the countries above, and makes a state optional outside of the US and Canada. */
  enableZipCodeHide: boolean;
  /** Of the first traveller. */
  email: string;
  paypalSetting: PaymentMethodSettings['PaypalSetting'];
  isAffirmEnabled: boolean;
  billingCountries: { value: string; text: string }[];
  showAccountCreation: boolean;
};

export type ScrollTo = (target: View | null, offset?: number) => void;

/**
 * What the chooser hands to every method of payment. A panel draws its row, and below it its form while it is chosen;
 * all else it reads from the store.
 */
export type PaymentPanelProps = {
  isCapture?: boolean;
  /** The page replaces the declined card of a booking. */
  isCcdOnApps?: boolean;
  paymentSettings: PaymentSettings;
  selectedPaymentOption: PaymentMethod;
  onPaymentOptionChange: (method: PaymentMethod) => void;
  /** Gets what stands in the form whenever it changes; `usePaymentForm` calls it. */
  collectFormValue: (cards: CardDetalils[] | null, billing: BillingValues) => void;
  /** Brings something on the page to the top of the view. */
  scrollTo: ScrollTo;
};
