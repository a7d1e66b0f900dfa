import { fillBilling, fillCard, goToPayment, plainFares } from '../checkout';
import { day } from '../days';
import { journey, type Traveller } from '../journey';

const isAt = (path: string) =>
  new Function(`return globalThis.CURRRENT_PATHNAME === '${path}'`) as () => boolean;

/** Time-out for the outcome of a booking, in ms. */
const BOOKING_MS = 30_000;

/**
 * Sends a booking straight to the services and opens its wait page, as if the traveller had returned to the app. Skips
 * the checkout, which has its own journey.
 */
async function openBookingWait(
  { open, sees, page }: Traveller,
  settings: Record<string, string>,
): Promise<void> {
  // With only "/" as its location, the app would reopen the page where it was left.
  await open({ open: '/?form', ...settings });
  await sees('Search flights');
  const options = {
    segments: `LAXJFK${day(10).stamp}-JFKLAX${day(17).stamp}`,
    hasUpgrade: settings.case === 'upgradeSoldOut',
  };
  await page.evaluate(async ({ segments, hasUpgrade }) => {
    const fetchJson = async (address: string, body?: object) => {
      const sent = {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(body),
      };
      return (await fetch(address, body && sent)).json();
    };
    const { SID } = await fetchJson(
      `/airsearchapi/deeplink/parsedeeplink?tripType=2&ad=1&class=1&segments=${segments}`,
    );
    const key = `K${SID}000`;
    const brandOrder = hasUpgrade ? 1 : 0;
    const call = (path: string, body: object) =>
      fetchJson(`/airpaymentapi/api/${path}`, { contractLocatorKey: key, xmlid: 0, brandOrder, ...body });
    const load = () => call('payment/getpayment', { pageType: 'review' });
    await load();
    const { travelers } = (await load()).Data.PaxData;
    const names = {
      FirstName: 'Ada',
      LastName: 'Byron',
      BirthDate: '05/12/1988',
      Email: 'ada.byron@mail.example',
    };
    await call('pax/savepax', { paxinfo: [{ ...travelers[0], ...names }] });
    if (hasUpgrade) await call('payment/ManageAllAirlineUpSellService', { value: 1 });
    const total: number = (await load()).Data.PriceDetails.totalPriceWithDisount;
    const cardInfo = {
      cardType: 'VI',
      accountHolder: 'Ada Byron',
      cardNumber: '4111 1111 1111 1111',
      cvvNumber: '123',
      expiryDate: '05/2090',
      amount: total.toFixed(2),
    };
    const paymentDetails = { billingInfo: { country: 'US' }, cardInfo };
    await call('book/book', { paymentMethod: 'NewCard', oldSelectedPrice: total, paymentDetails });
    globalThis.pushAirHistory?.({
      pathname: '/air/bookingmidscreen',
      search: `cid=0&locatorkey=${key}`,
    });
  }, options);
}

const waitForOutcome = ({ page }: Traveller, text: string) =>
  page.getByText(text).filter({ visible: true }).first().waitFor({ timeout: BOOKING_MS });

function countCalls({ page }: Traveller, end: string): () => number {
  let count = 0;
  page.on('request', (request) => {
    if (request.url().endsWith(end)) count++;
  });
  return () => count;
}

journey('a price increase during the booking can be accepted once or declined', async (traveller) => {
  const { press, waitsFor, equal, pictures } = traveller;
  const rebooked = countCalls(traveller, '/book/rebook');
  await openBookingWait(traveller, { case: 'priceUp' });
  await waitForOutcome(traveller, 'The price has changed');
  await pictures('price');
  await press('Accept the new price');
  await waitsFor(isAt('/confirmationnext'));
  equal(rebooked(), 1);

  await openBookingWait(traveller, { case: 'priceUp', theme: 'dark' });
  await waitForOutcome(traveller, 'The price has changed');
  await pictures('price-dark');
  await press('Choose another flight');
  await waitsFor(isAt('/air/listing'));
  equal(rebooked(), 1);
});

journey('when an upgrade sells out, the same flight can be booked without it', async (traveller) => {
  const { press, waitsFor, pictures } = traveller;
  await openBookingWait(traveller, { case: 'upgradeSoldOut' });
  await waitForOutcome(traveller, 'We could not book the upgrade');
  await pictures('offer');
  await press(/^Continue with/);
  await waitsFor(isAt('/confirmationnext'));
});

journey(
  'after a fare sells out, another one can be paid with the same card and promo code',
  async (traveller) => {
    const { press, sees, type, waitsFor, page, pictures } = traveller;
    // Goes through the checkout, since only the app that sent the card may charge it again.
    await goToPayment(traveller, {
      isRoundTrip: true,
      case: 'noSeatMap,soldOut',
      exp: 'app_car_in_path:variation',
    });
    const code = page.getByTestId('applied-code').filter({ visible: true });
    await type('Promo code or gift card', 'WELCOME20');
    await press('Apply');
    await code.waitFor();
    await press('See car options');
    await press(/^Add to Trip/);
    await sees('Rental car (USD)');
    await code.waitFor();
    await fillCard(traveller);
    await fillBilling(traveller);
    await page.getByTestId('book-button').click();
    await waitForOutcome(traveller, 'these fares are still available');
    await pictures('others');
    await plainFares(traveller).nth(1).click();
    await press(/^Proceed with/);
    await sees('to the card');
    await sees('No longer included in the price: Rental car.');
    await code.waitFor();
    await pictures('payment');
    await page.getByTestId('book-button').click();
    await waitsFor(isAt('/air/bookingmidscreen'));
    await waitForOutcome(traveller, 'You have chosen well!');
    await waitsFor(isAt('/confirmationnext'));
  },
);

journey('the wait page reports a similar earlier booking and a refused card', async (traveller) => {
  const { press, waitsFor, pictures } = traveller;
  await openBookingWait(traveller, { case: 'similarBooking' });
  await waitForOutcome(traveller, 'You have a similar booking');
  await pictures('similar');
  await press('Book this one as well');
  await waitsFor(isAt('/confirmationnext'));

  await openBookingWait(traveller, { case: 'cardRefused', theme: 'dark' });
  await waitForOutcome(traveller, 'Please check your booking');
  await pictures('refused');
  await press('OK');
  await waitsFor(isAt('/air/book'));
});

journey(
  'replacing a declined card makes no second booking and buys the protection added while waiting',
  async (traveller) => {
    const { waitsFor, page, press, sees, equal, pictures } = traveller;
    const booked = countCalls(traveller, '/book/book');
    const cases = 'noSeatMap,cardDeclined,slow=1500@getbookingstatus';
    await goToPayment(traveller, { case: cases, theme: 'dark' });
    await fillCard(traveller);
    await fillBilling(traveller);
    await page.getByTestId('book-button').click();
    await press('Add Insurance');
    await waitForOutcome(traveller, 'Your card was declined');
    await sees(/protection that you added is not bought yet/);
    await pictures('declined');
    await fillCard(traveller);
    await page.getByTestId('book-button').click();
    await waitsFor(isAt('/air/bookingnext'));
    const { search } = await page.evaluate(() => globalThis.appHistory.air.location);
    equal([booked(), search.includes('isInsuranceSelected=true')], [1, true]);
  },
);

journey('a declined card can be replaced only on the site where the flight was booked', async (traveller) => {
  const { waitsFor, page, press, sees, pictures } = traveller;
  const changeCountry = (code: string) =>
    page.evaluate((portal) => globalThis.updateSettings?.('portal', portal), code);
  await openBookingWait(traveller, { case: 'cardDeclined' });
  await waitsFor(isAt('/air/bookingmidscreen'));
  await changeCountry('MX');
  await sees(/We do not know yet whether your last flight is booked/);
  await press('OK');
  await sees(/choose the country again in which you booked it/);
  await pictures('elsewhere');
  await press('OK');
  await waitsFor(isAt('/'));
  await changeCountry('US');
  await press('Use another card');
  await waitsFor(isAt('/air/ccdpayment'));
  await sees('Your card was declined');
  await pictures('back');
});

journey(
  'a session that expires while a flight is being booked does not close the wait page',
  async (traveller) => {
    const { page, equal, waitsFor, pictures } = traveller;
    const countStatusCalls = countCalls(traveller, '/book/getbookingstatus');
    const setCase = (value: string) => page.context().addCookies([{ name: 'case', value, url: page.url() }]);
    await openBookingWait(traveller, { case: 'unclear=3' });
    await waitsFor(isAt('/air/bookingmidscreen'));
    await setCase('expired');
    const before = countStatusCalls();
    while (countStatusCalls() < before + 2) await page.waitForTimeout(200);
    equal(await page.evaluate(() => globalThis.CURRRENT_PATHNAME), '/air/bookingmidscreen');
    await pictures('waits');
    await setCase('');
    await waitsFor(isAt('/confirmationnext'));
  },
);
