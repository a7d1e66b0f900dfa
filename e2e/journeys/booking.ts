import {
  chooseFlight,
  fillBilling,
  fillCard,
  goToPayment,
  isAt,
  scrollResults,
  searchFlights,
  submitTravellers,
} from '../checkout';
import { journey, type Traveller } from '../journey';

function sentBookings({ page }: Traveller): string[] {
  const sent: string[] = [];
  page.on('request', (request) => {
    if (/\/(re)?book$/.test(request.url())) sent.push(request.postData() ?? '');
  });
  return sent;
}

const hasLeakedCard = () =>
  /4111\D?1111/.test(JSON.stringify([{ ...localStorage }, { ...sessionStorage }, globalThis.HOST_EVENTS]));

journey('a flight can be booked with a new card, whose number is not stored', async (traveller) => {
  const { page, press, sees, waitsFor, equal, picture, pictures } = traveller;
  const sent = sentBookings(traveller);
  // New settings and texts of the agency arrive during this journey.
  await goToPayment(traveller, { case: 'noSeatMap,newSets' });
  await picture('payment');
  await press(/^Book this trip/);
  await sees('Please enter your card number.');
  await picture('errors');
  equal(sent.length, 0);

  await fillCard(traveller);
  await fillBilling(traveller);
  await picture('filled');
  await press(/^Book this trip/);
  await waitsFor(isAt('/air/bookingmidscreen'));
  await waitsFor(isAt('/confirmationnext'));
  await pictures('confirmation');
  equal(sent.length, 1);
  equal(await page.evaluate(hasLeakedCard), false);
});

journey(
  'after an app restart during a booking, the same fare leads back to that booking',
  async (traveller) => {
    const { page, press, waitsFor, equal } = traveller;
    const sent = sentBookings(traveller);
    const settings = { case: 'noSeatMap,unclear=90' };
    await goToPayment(traveller, settings);
    await fillCard(traveller);
    await fillBilling(traveller);
    await press(/^Confirm and book/);
    await waitsFor(isAt('/air/bookingmidscreen'));

    await searchFlights(traveller, settings);
    // The checkout asks for the status of that booking when it opens.
    await page.getByTestId('contract-press').first().click();
    await waitsFor(isAt('/air/bookingmidscreen'));
    equal(sent.length, 1);
  },
);

journey('a double tap pays once with a saved card, in French on a small phone', async (traveller) => {
  const { page, type, sees, waitsFor, equal, picture } = traveller;
  const sent = sentBookings(traveller);
  await page.setViewportSize({ width: 320, height: 568 });
  const settings = { user: 'sam.rivera@mail.example', portal: 'CA', culture: 'fr-CA' };
  await searchFlights(traveller, { case: 'noSeatMap', ...settings });
  await picture('results');
  await chooseFlight(traveller);
  await picture('travellers');
  await submitTravellers(traveller, settings);
  await picture('payment');
  await page.getByTestId('payment-option-cardpay').click();
  await type('Nom sur la carte *', 'Ada Byron');
  await picture('new-card');
  await page.getByTestId('payment-option-savecard').click();
  await page.getByTestId('payment-option-cardpay').click();
  equal(await page.getByLabel('Nom sur la carte *').inputValue(), 'Ada Byron');
  await page.getByTestId('payment-option-savecard').click();
  await page.getByTestId('book-button').click();
  await sees('Entrez le code de sécurité');
  equal(sent.length, 0);
  await type('CVV *', '123');
  await page.getByTestId('book-button').dblclick();
  await waitsFor(isAt('/confirmationnext'));
  equal(sent.length, 1);
});

journey('a booking whose response was lost is looked up, not sent again', async (traveller) => {
  const { page, waitsFor, equal } = traveller;
  const sent = sentBookings(traveller);
  await goToPayment(traveller, { case: 'noSeatMap,lostAnswer@book/book' });
  await fillCard(traveller);
  await fillBilling(traveller);
  await page.getByTestId('book-button').click();
  await waitsFor(isAt('/confirmationnext'));
  equal(sent.length, 1);
});

journey('a flight from a nearby airport is booked only after the traveller consents', async (traveller) => {
  const { page, press, waitsFor, equal, picture } = traveller;
  const sent = sentBookings(traveller);
  await searchFlights(traveller, { case: 'noSeatMap', theme: 'dark' });
  const nearby = page.getByTestId('contract-card').filter({ hasText: 'nearby airport' }).first();
  await scrollResults(traveller, () => nearby.isVisible());
  await chooseFlight(traveller, nearby.getByTestId('contract-press'));
  await submitTravellers(traveller);
  await fillCard(traveller);
  await fillBilling(traveller);
  await page.getByTestId('book-button').click();
  await page.getByTestId('consent-box').click();
  await picture('consent');
  equal(sent.length, 0);
  await press(/^Confirm and book/);
  await waitsFor(isAt('/confirmationnext'));
  equal(sent.length, 1);
});
