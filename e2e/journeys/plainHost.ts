import { chooseFlight, fillBilling, fillCard, isAt, submitTravellers, waitForAllResults } from '../checkout';
import { day } from '../days';
import { journey, type Traveller } from '../journey';
import { fillOnlyCard, openTrip, skipTours } from '../trips';

async function searchTrip({ page, press, type }: Traveller): Promise<void> {
  await press('One way');
  await press('Where to?');
  await type('Enter a city or airport', 'new york');
  await press(/John F\. Kennedy/);
  await press(day(10).label);
  await Promise.all([waitForAllResults(page), press('Search flights')]);
}

journey('a host that follows only the README can sell a flight and show a trip', async (traveller) => {
  const { open, press, sees, type, waitsFor } = traveller;
  await skipTours(traveller);
  await open({ host: 'plain', case: 'noSeatMap' });
  await searchTrip(traveller);
  await chooseFlight(traveller);
  await submitTravellers(traveller);
  await fillCard(traveller);
  await fillBilling(traveller);
  await press(/^Confirm and book/);
  await waitsFor(isAt('/confirmationnext'));

  await press('Host: trips');
  await press('Sign In');
  await type(/e-?mail/i, 'sam.rivera@mail.example');
  await type(/password/i, 'wrong');
  await press(/^sign in$/i);
  await sees(/password/);
  await type(/password/i, 'secret');
  await press(/^sign in$/i);
  await openTrip(traveller, 4102801);
});

journey("a host that sets only its portal sells in that portal's currency", async (traveller) => {
  const { open, page, press, pressInFrame, sees, type, waitsFor } = traveller;
  // Uses a new member, since only the first trips of a list are loaded and the booked one must be among them.
  const member = `pesos.${Date.now()}@mail.example`;
  await skipTours(traveller);
  await open({ host: 'plain', portal: 'MX', case: 'noSeatMap' });
  await searchTrip(traveller);
  await press('sign in');
  await type('Email', member);
  await type('Password', 'secret');
  await press('Sign In');
  await page.getByText(/^MX\$/).first().waitFor();
  await chooseFlight(traveller);
  await submitTravellers(traveller, { user: member });
  await page.getByTestId('payment-option-paypal').click();
  await pressInFrame('PayPal', 'Pay with PayPal');
  // The services complain about an approval in another currency.
  await pressInFrame('PayPal', 'Approve');
  await page.getByTestId('book-button').click();
  await waitsFor(isAt('/confirmationnext'));
  const confirmation = page.getByTestId('webviewscreen').locator('iframe').contentFrame();
  const booked = await confirmation.getByText(/^Booking number/).innerText();

  await press('Host: trips');
  await openTrip(traveller, Number(/\d+/.exec(booked)));
  await press(/^Add Travel protection plan/);
  await press('Check out');
  await sees('Total price (MXN)');
  await fillOnlyCard(traveller);
  await press('Confirm and pay');
  await sees('Your add-ons are booked.');
});

journey(
  'a member whose app closed during a booking is warned before booking the same flight again',
  async (traveller) => {
    const { open, page, press, sees, type, waitsFor } = traveller;
    await skipTours(traveller);
    await open({ host: 'plain', case: 'noSeatMap' });
    await searchTrip(traveller);
    await press('sign in');
    await type('Email', 'sam.rivera@mail.example');
    await type('Password', 'secret');
    await press('Sign In');
    await sees('Sam Rivera');
    await chooseFlight(traveller);
    await submitTravellers(traveller, { user: 'sam.rivera@mail.example' });
    await type('CVV *', '123');
    await page.getByTestId('book-button').click();
    await waitsFor(isAt('/air/bookingmidscreen'));

    await open({ host: 'plain', case: 'noSeatMap' });
    // The Trips app identifies the member by another field than the flight app did.
    await press('Host: trips');
    await sees(/4102801/);
    await press('Host: search');
    await Promise.all([waitForAllResults(page), press('Search flights')]);
    await page.getByTestId('contract-press').first().click();
    await sees(/^You booked these flights a little earlier/);
  },
);

journey(
  'a host that follows only the README can open a link of the site',
  async ({ open, waitsFor, page }) => {
    const link = `https://www.zentaro.example/air/x?tripType=1&ad=1&class=1&segments=LAXJFK${day(10).stamp}`;
    await open({ host: 'plain', link });
    await waitsFor(isAt('/air/listing'));
    await page.getByTestId('contract-press').first().waitFor();
  },
);

journey('a host that follows only the README can show hotel search results', async (traveller) => {
  const { open, page, press, sees } = traveller;
  await open({ host: 'plain' });
  await press('Hotels');
  await press('City, airport or landmark');
  await page.getByRole('dialog').getByRole('textbox').fill('las vegas');
  await press(/^Las Vegas, NV/);
  await press('Check-in');
  await press(day(12).label);
  await press(day(15).label);
  const results = page.frameLocator('iframe').getByText('Search: hotel');
  // Searching again with the same form must open the page again.
  for (const _ of ['once', 'again']) {
    await press('Search hotels');
    await results.waitFor();
    await press('Host: search');
    await sees('Las Vegas, NV, United States');
  }
});
