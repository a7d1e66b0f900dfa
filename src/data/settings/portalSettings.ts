import type { SettingsLayer } from './layers';

/** The settings of the second brand's site stand on its own host. */
const HALVORA = 'https://www.halvora.example';

/** What differs by device kind and by portal. */
export const portalSettings: Readonly<Record<string, SettingsLayer>> = {
  ipad_0: { ApplicationSettings: { XAppId: 'zentaro-tablet' } },
  common_91: {
    ApplicationSettings: {
      PortalId: '91',
      longDate: 'dd mmm, yyyy',
      defaultCurrency: 'GBP',
      defaultCurrencySymbol: '£',
    },
  },
  common_93: {
    ApplicationSettings: {
      PortalId: '93',
      DisplayDateformat: 'dd/mm/yyyy',
      defaultCurrency: 'CAD',
      defaultCurrencySymbol: 'C$',
    },
  },
  common_201: {
    ApplicationSettings: {
      PortalId: '201',
      longDate: 'dd mmm, yyyy',
      defaultCurrency: 'MXN',
      defaultCurrencySymbol: 'MX$',
    },
  },
  common_95: {
    ApplicationSettings: { PortalId: '95', AppSortName: 'Halvora' },
    ProfileSettings: { DomainId: 'www.halvora.example' },
    SubscriptionSettings: { EnableLoyaltyIR: false },
    LinkSettings: {
      BaggageFeesUrl: `${HALVORA}/info/baggage-fees`,
      BestPriceGuarantee: `${HALVORA}/info/best-price-guarantee`,
      FlightServiceFeeUrl: `${HALVORA}/info/service-fees`,
      PostTicketingFeesUrl: `${HALVORA}/info/changes-and-cancellations`,
      PrivacyPolicy: `${HALVORA}/info/privacy`,
      TaxesFeesUrl: `${HALVORA}/info/taxes-and-fees`,
      TermsConditionUrl: `${HALVORA}/info/terms`,
    },
  },
};
