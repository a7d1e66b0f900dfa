/** The texts of the card form, with the caller's own over them. */
export type CardTexts = Pick<
  typeof globalThis.iLn.SelfServeResources,
  | 'requiredcardNumber'
  | 'InvalidcardNumber'
  | 'InvalidsupportedCardType'
  | 'InvalidexpiryDate'
  | 'requiredaccountHolder'
  | 'InvalidaccountHolder'
  | 'InvalidaccountHolderFirstLastName'
  | 'requiredcvvNumber'
  | 'InvalidcvvNumber'
  | 'CreditCardNoLongerSupported'
  | 'ClickHere'
>;

export const cardTexts = (customResources?: Partial<CardTexts>): CardTexts => ({
  ...globalThis.iLn.SelfServeResources,
  ...customResources,
});
