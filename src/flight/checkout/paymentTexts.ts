import type { ILn } from '../../data/resources/en-us';

export type PaymentTexts = ILn['PaymentResources'];

export const paymentTexts = (): PaymentTexts => globalThis.iLn.PaymentResources;
