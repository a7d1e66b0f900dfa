import type { ILn } from '../../data/resources/en-us';

/** The texts of the checkout, as its screens hand them to their parts and rules. */
export type PaymentTexts = ILn['PaymentResources'];

export const paymentTexts = (): PaymentTexts => globalThis.iLn.PaymentResources;
