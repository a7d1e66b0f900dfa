import { currencies } from '../data/currencies';
import { Reply, route } from '../router';

type ConfigRequest = { resource: { hash: string | null }[]; torvik: { hash: string | null }[] };

// The app's own settings and texts are the current ones, so each set is answered as unchanged.
const unchanged = ({ resource, torvik }: ConfigRequest) => ({
  torvik: torvik.map(() => ({})),
  resources: resource.map(() => ({})),
});
route<ConfigRequest>('POST', '/config', ({ body }) => unchanged(body));
route<ConfigRequest>('POST', '/all', ({ body }) => unchanged(body));

route('GET', '/air/getappversion', ({ hasCase }) => ({
  appVersion: hasCase('newVersion') ? '99.0' : '1.0.0',
}));

route<{ CurrencyCode?: string }>('POST', '/airsettingapi/currency/set', ({ body }) => {
  const currency = currencies.find(({ code }) => code === body.CurrencyCode);
  return currency
    ? { Data: { ratio: currency.ratio, symbol: currency.symbol } }
    : new Reply({ Message: 'Unknown currency.' }, 400);
});
