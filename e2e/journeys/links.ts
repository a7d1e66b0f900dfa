import { journey } from '../journey';

const link = (segments: string) => `/air/clienthandler?tripType=1&ad=1&class=1&segments=${segments}`;
const tomorrow = new Date(Date.now() + 2 * 86_400_000).toISOString().slice(0, 10).replaceAll('-', '');

journey('a search link reaches the listing, a broken one the search form', async (traveller) => {
  const { open, waitsFor, sees, equal, page, picture } = traveller;
  await open({ open: link(`LAXJFK${tomorrow}`) });
  await waitsFor(() => globalThis.CURRRENT_PATHNAME === '/air/listing');

  await open({ open: link('nowhere') });
  await waitsFor(() => globalThis.CURRRENT_PATHNAME === '/');
  await sees('Search flights');
  equal(await page.getByText('LAS', { exact: false }).first().isVisible(), true);
  await picture('form');
});

journey('a link that the service cannot answer opens the search form', async ({ open, waitsFor, sees }) => {
  await open({ open: link(`LAXJFK${tomorrow}`), case: 'status500@parsedeeplink' });
  await waitsFor(() => globalThis.CURRRENT_PATHNAME === '/');
  await sees('Search flights');
});
