import type { ComponentType } from 'react';
import type { PaymentMethod } from '../../../store/payment/records';
import { AffirmPay } from '../methods/affirm/AffirmPay';
import { ApplePay } from '../methods/applePay/ApplePay';
import { PayBrightPay } from '../methods/paybright/PayBrightPay';
import { Paypal } from '../methods/paypal/Paypal';
import { Venmo } from '../methods/venmo/Venmo';
import { NewCardPay } from './card/NewCardPay';
import type { PaymentPanelProps } from './paymentPanel';
import { SavedCardPay } from './saved/SavedCardPay';

type Panel = ComponentType<PaymentPanelProps>;
/** The methods that can be offered; two others are only booked with. */
export type OfferedMethod = Exclude<PaymentMethod, 'paze' | 'applybuy'>;

/** The panels in the order of the page, each behind a function that names it. One that is missing is not offered. */
export const methodPanels: Readonly<Record<OfferedMethod, (() => Panel) | null>> = {
  savecard: () => SavedCardPay,
  applepay: () => ApplePay,
  paypal: () => Paypal,
  venmo: () => Venmo,
  affirmpay: () => AffirmPay,
  paybright: () => PayBrightPay,
  cardpay: () => NewCardPay,
};
