import { chooseFlight, fillTraveller, isAt, searchFlights, submitTravellers } from '../checkout';
import { day } from '../days';
import { journey } from '../journey';

const link = (segments: string) => `/air/clienthandler?tripType=1&ad=1&class=1&segments=${segments}`;
const inTwoDays = day(2).stamp;

journey('a search link opens the results, and a broken one opens the search form', async (traveller) => {
  const { open, waitsFor, sees, equal, page, picture } = traveller;
  await open({ open: link(`LAXJFK${inTwoDays}`) });
  await waitsFor(() => globalThis.CURRRENT_PATHNAME === '/air/listing');

  await open({ open: link('nowhere') });
  await waitsFor(() => globalThis.CURRRENT_PATHNAME === '/');
  await sees('Search flights');
  equal(await page.getByText('LAS', { exact: false }).first().isVisible(), true);
  await picture('form');
});

journey('a link that the service cannot answer opens the search form', async ({ open, waitsFor, sees }) => {
  await open({ open: link(`LAXJFK${inTwoDays}`), case: 'status500@parsedeeplink' });
  await waitsFor(() => globalThis.CURRRENT_PATHNAME === '/');
  await sees('Search flights');
});

journey('a link that claims an approved loan opens the fare and books nothing', async (traveller) => {
  const { open, page, sees, equal } = traveller;
  const booked: string[] = [];
  let fare = '';
  page.on('request', (request) => {
    if (request.url().endsWith('/book/book')) booked.push(request.url());
    if (!request.url().endsWith('/getpayment')) return;
    const { contractLocatorKey, xmlid } = JSON.parse(request.postData() ?? '{}');
    fare = `locatorkey=${contractLocatorKey}&cid=${xmlid}`;
  });
  await searchFlights(traveller, { case: 'noSeatMap' });
  await chooseFlight(traveller);
  // Fill in the travellers, so that only the press on the book button is missing.
  await submitTravellers(traveller);
  for (const path of ['/air/review', '/air/book']) {
    const link = `${path}?${fare}&x_result=Completed&x_gateway_reference=FAKE1`;
    const follow = page.waitForResponse(
      async (response) =>
        /getpayment$/.test(response.url()) && /"VerificationStatus":"SUCCESS"/.test(await response.text()),
    );
    await open({ open: link });
    await follow;
    await sees(path === '/air/book' ? 'How would you like to pay?' : 'Continue');
    await page.waitForTimeout(1000);
  }
  equal(booked, []);
});

// Several requests are running when the session ends, and each response says so.
journey(
  'a session that expires on the traveller page leads back to the fare with its extras',
  async (traveller) => {
    const { page, press, sees, waitsFor, equal } = traveller;
    const total = page.getByTestId('total-price').filter({ visible: true });
    const setCase = (name: string) =>
      page.evaluate((value) => {
        // biome-ignore lint/suspicious/noDocumentCookie: sets one plain test cookie, which the stand-in services read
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
    // Reopening the fare through its link starts a new session.
    await page.route(/parsedeeplink/, async (route) => {
      await setCase('noSeatMap');
      await route.continue();
    });
    await page.getByTestId('continue-button').click();
    await waitsFor(isAt('/air/review'));
    await sees('Added');
    equal(await total.textContent(), before);
  },
);
