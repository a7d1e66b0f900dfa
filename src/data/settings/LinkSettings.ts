export const LinkSettings = {
  BaggageFeesUrl: 'https://www.zentaro.example/info/baggage-fees',
  BestPriceGuarantee: 'https://www.zentaro.example/info/best-price-guarantee',
  FlightServiceFeeUrl: 'https://www.zentaro.example/info/service-fees',
  PostTicketingFeesUrl: 'https://www.zentaro.example/info/changes-and-cancellations',
  PrivacyPolicy: 'https://www.zentaro.example/info/privacy',
  ShareFlightUrl:
    'https://farebox.zentaro.example/deeplink.aspx?&bk=VQWB&wuid=7C1E94B2-5D3A-4F86-A0E7-29B6D8F41C53&t=f&curr=USD&vqaffiliate=ShareFlight&',
  TaxesFeesUrl: 'https://www.zentaro.example/info/taxes-and-fees',
  TermsConditionUrl: 'https://www.zentaro.example/info/terms',
};
