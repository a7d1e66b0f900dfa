import pick from 'lodash/pick';
import { Resources } from '../../../data/cardPaymentTexts';

const shown = [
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

export type CardTexts = Record<(typeof shown)[number], string>;

export const cardTexts = (customResources?: Partial<CardTexts>): CardTexts => ({
  ...Resources,
  ...pick(globalThis.iLn.SelfServeResources, shown),
  ...customResources,
});
