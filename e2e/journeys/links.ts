import { fillTraveller, isAt, searchFlights } from '../checkout';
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

// Several requests run when a session ends, and each is told of it.
journey(
  'a session that ends among the travellers leads back to the fare and its extras',
  async (traveller) => {
    const { page, press, sees, waitsFor, equal } = traveller;
    const total = page.getByTestId('total-price').filter({ visible: true });
    const setCase = (name: string) =>
      page.evaluate((value) => {
        // biome-ignore lint/suspicious/noDocumentCookie: the services read it there
        document.cookie = `case=${value}; path=/`;
      }, name);
    await searchFlights(traveller, { case: 'noSeatMap' });
    await page.getByTestId('contract-press').first().click();
    await press(/^Proceed with/);
    await press(/^add now: Flexible ticket/i);
    await sees('Added');
    const before = await total.textContent();
    await page.getByTestId('continue-button').click();
    await waitsFor(isAt('/air/pax'));
    await fillTraveller(traveller);

    await setCase('expired');
    const told = page.waitForResponse(/savepax/);
    await page.getByTestId('continue-button').click();
    await told;
    await setCase('noSeatMap');
    await waitsFor(isAt('/air/review'));
    await sees('Added');
    equal(await total.textContent(), before);
  },
);
