/** The keys are made up and only valid for these services. */
export function methodSettings(portal: string) {
  return {
    IsMultipleCardEnabled: false,
    PaypalSetting: { IsEnabled: true, TokenizationKey: 'standin_tokenization' },
    BrainTreeSetting: { IsEnabled: true, MerchantIdentifier: 'standin_wallet' },
    ApplepaySetting: { IsEnabled: true, MerchantIdentifier: 'merchant.example.standin' },
    AffirmSettings: { IsEnabled: portal === '92' || portal === '95' },
    PayBrightSetting: {
      IsPayBrightEnable: portal === '93',
      PayBrightAccountId: 'standin_account',
      PayBrightKey: PAYBRIGHT_KEY,
      PayBrightPreAuthUrl: 'https://lending.zentaro.example/lender/widget.js',
      PayBrightAuthUrl: 'https://lending.zentaro.example/lender/sandbox/checkout',
    },
    UMNRSettings: { EnableUMNRService: true },
  };
}

/** Key with which the app signs the fields that it sends to the lender. */
export const PAYBRIGHT_KEY = 'standin_signing_key';
