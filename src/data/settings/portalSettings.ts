import { BRITISH_PORTAL, CANADIAN_PORTAL, MEXICAN_PORTAL, portalOf } from '../../common/tables/portals';
import type { SettingsLayer } from './layers';
import { sitePages } from './sitePages';

/** Web site of the second brand. */
const HALVORA = 'www.halvora.example';

function identity(id: number) {
  const { currency, symbol } = portalOf(id)!;
  return { PortalId: String(id), defaultCurrency: currency!, defaultCurrencySymbol: symbol! };
}

/** Settings that differ by device kind or portal. */
export const portalSettings: Readonly<Record<string, SettingsLayer>> = {
  ipad_0: { ApplicationSettings: { XAppId: 'zentaro-tablet' } },
  common_91: {
    ApplicationSettings: {
      ...identity(BRITISH_PORTAL),
      longDate: 'dd mmm, yyyy',
      DisplayDateformat: 'dd/mm/yyyy',
    },
  },
  common_93: {
    ApplicationSettings: {
      ...identity(CANADIAN_PORTAL),
      DisplayDateformat: 'dd/mm/yyyy',
    },
  },
  common_201: {
    ApplicationSettings: {
      ...identity(MEXICAN_PORTAL),
      longDate: 'dd mmm, yyyy',
      DisplayDateformat: 'dd/mm/yyyy',
    },
  },
  common_95: {
    ApplicationSettings: { PortalId: '95', AppSortName: 'Halvora' },
    ProfileSettings: { DomainId: HALVORA },
    SubscriptionSettings: { EnableLoyaltyIR: false },
    LinkSettings: sitePages(HALVORA),
    ServiceModeConfigurationSettings: { ccdUrl: `https://${HALVORA}/ccdv1/?guid={guid}` },
  },
};
