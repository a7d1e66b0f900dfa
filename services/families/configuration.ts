import { commonSettings } from '../../src/data/settings';
import { chargedCurrencies, currencies, portalRate } from '../data/currencies';
import { Reply, route } from '../router';

type Held = { hash: string | null };
type ConfigRequest = { resource: Held[]; torvik: Held[] };

// The settings and texts shipped with the app are up to date unless the case "newSets" is requested. New sets contain
// only what the agency itself maintains.
const meta = { hash: 'agency-2' };
const newSettings = { ...commonSettings, meta };
const newTexts = { PaymentResources: { ConfirmAndBook: 'Book this trip' }, meta };

for (const path of ['/config', '/all']) {
  route<ConfigRequest>('POST', path, ({ body, hasCase }) => {
    const answer = (data: object) => (cached: Held) =>
      hasCase('newSets') && cached.hash !== meta.hash ? { data } : {};
    return { torvik: body.torvik.map(answer(newSettings)), resources: body.resource.map(answer(newTexts)) };
  });
}

// Reports a new version only once per browser session, since the page reloads each time it learns of one.
route('GET', '/air/getappversion', ({ hasCase, cookies }) =>
  hasCase('newVersion') && !cookies.toldNewVersion
    ? new Reply({ appVersion: '99.0' }, 200, { 'set-cookie': 'toldNewVersion=1; path=/' })
    : { appVersion: '1.0.0' },
);

// The ratio is relative to the portal's own currency, since the services send prices in that one.
route<{ CurrencyCode?: string }>('POST', '/airsettingapi/currency/set', ({ body, headers }) => {
  const currency = currencies.find(({ code }) => code === body.CurrencyCode);
  return currency
    ? { Data: { ratio: currency.ratio / portalRate(headers.portal), symbol: currency.symbol } }
    : new Reply({ Message: 'Unknown currency.' }, 400);
});
route('GET', '/airsettingapi/currency/get', () => ({ Data: { Currencies: chargedCurrencies } }));
