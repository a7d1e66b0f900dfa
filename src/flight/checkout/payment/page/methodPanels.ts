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
/** Payment methods that the page can offer. The other two are used in bookings only. */
export type OfferedMethod = Exclude<PaymentMethod, 'paze' | 'applybuy'>;

/**
 * Panels in the order of the page. They are wrapped in functions so that a panel's module loads only when needed.
 * Methods without a panel are not offered.
 */
export const methodPanels: Readonly<Record<OfferedMethod, (() => Panel) | null>> = {
  savecard: () => SavedCardPay,
  applepay: () => ApplePay,
  paypal: () => Paypal,
  venmo: () => Venmo,
  affirmpay: () => AffirmPay,
  paybright: () => PayBrightPay,
  cardpay: () => NewCardPay,
};
