import { commonSettings } from '../../src/data/settings';
import { chargedCurrencies, currencies, portalRate } from '../data/currencies';
import { Reply, route } from '../router';

type Held = { hash: string | null };
type ConfigRequest = { resource: Held[]; torvik: Held[] };

// What the app ships with is current, unless the agency has made new sets. Those hold only what the agency knows of.
const meta = { hash: 'agency-2' };
const newSettings = { ...commonSettings, meta };
const newTexts = { PaymentResources: { ConfirmAndBook: 'Book this trip' }, meta };

for (const path of ['/config', '/all']) {
  route<ConfigRequest>('POST', path, ({ body, hasCase }) => {
    const answer = (data: object) => (held: Held) =>
      hasCase('newSets') && held.hash !== meta.hash ? { data } : {};
    return { torvik: body.torvik.map(answer(newSettings)), resources: body.resource.map(answer(newTexts)) };
  });
}

// A page loads again for a newer version, so it is told of one once: its cookie lasts as long as the browser session.
route('GET', '/air/getappversion', ({ hasCase, cookies }) =>
  hasCase('newVersion') && !cookies.toldNewVersion
    ? new Reply({ appVersion: '99.0' }, 200, { 'set-cookie': 'toldNewVersion=1; path=/' })
    : { appVersion: '1.0.0' },
);

// Prices come in the portal's own currency, so that is what a ratio is held against.
route<{ CurrencyCode?: string }>('POST', '/airsettingapi/currency/set', ({ body, headers }) => {
  const currency = currencies.find(({ code }) => code === body.CurrencyCode);
  return currency
    ? { Data: { ratio: currency.ratio / portalRate(headers.portal), symbol: currency.symbol } }
    : new Reply({ Message: 'Unknown currency.' }, 400);
});
route('GET', '/airsettingapi/currency/get', () => ({ Data: { Currencies: chargedCurrencies } }));
