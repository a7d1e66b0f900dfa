import { chargedCurrencies, currencies, portalRate } from '../data/currencies';
import { Reply, route } from '../router';

type ConfigRequest = { resource: { hash: string | null }[]; torvik: { hash: string | null }[] };

// The app's own settings and texts are the current ones, so each set is answered as unchanged.
const unchanged = ({ resource, torvik }: ConfigRequest) => ({
  torvik: torvik.map(() => ({})),
  resources: resource.map(() => ({})),
});
route<ConfigRequest>('POST', '/config', ({ body }) => unchanged(body));
route<ConfigRequest>('POST', '/all', ({ body }) => unchanged(body));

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
