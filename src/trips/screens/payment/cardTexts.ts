import pick from 'lodash/pick';
import { Resources } from '../../../data/cardPaymentTexts';

const textKeys = [
  'requiredcardNumber',
  'InvalidcardNumber',
  'InvalidsupportedCardType',
  'InvalidexpiryDate',
  'ExpiredCard',
  'requiredaccountHolder',
  'InvalidaccountHolder',
  'InvalidaccountHolderFirstLastName',
  'InvalidaccountHolderLetters',
  'requiredcvvNumber',
  'InvalidcvvNumber',
  'CreditCardNoLongerSupported',
  'ClickHere',
] as const;

export type CardTexts = Record<(typeof textKeys)[number], string>;

export const cardTexts = (customResources?: Partial<CardTexts>): CardTexts => ({
  ...Resources,
  ...pick(globalThis.iLn.SelfServeResources, textKeys),
  ...customResources,
});
