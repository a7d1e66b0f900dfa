import { allResults, chooseFlight, fillBilling, fillCard, isAt, leaveTravellers } from '../checkout';
import { day } from '../days';
import { journey, type Traveller } from '../journey';
import { fillOnlyCard, knowsTheApp, openTrip } from '../trips';

async function searchTrip({ page, press, type }: Traveller): Promise<void> {
  await press('One way');
  await press('Where to?');
  await type('Enter a city or airport', 'new york');
  await press(/John F\. Kennedy/);
  await press(day(10).label);
  await Promise.all([allResults(page), press('Search flights')]);
}

journey('a host that knows only the README sells a flight and shows a trip', async (traveller) => {
  const { open, press, sees, type, waitsFor } = traveller;
  await knowsTheApp(traveller);
  await open({ host: 'plain', case: 'noSeatMap' });
  await searchTrip(traveller);
  await chooseFlight(traveller);
  await leaveTravellers(traveller);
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

journey('a host that tells only its site sells in what that site counts in', async (traveller) => {
  const { open, page, press, pressInFrame, sees, type, waitsFor } = traveller;
  // Only the first trips of a list are there at once.
  const member = `pesos.${Date.now()}@mail.example`;
  await knowsTheApp(traveller);
  await open({ host: 'plain', portal: 'MX', case: 'noSeatMap' });
  await searchTrip(traveller);
  await press('sign in');
  await type('Email', member);
  await type('Password', 'secret');
  await press('Sign In');
  await page.getByText(/^MX\$/).first().waitFor();
  await chooseFlight(traveller);
  await leaveTravellers(traveller, { user: member });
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

journey('a member whose app ended while he booked does not book the same flight twice', async (traveller) => {
  const { open, page, press, sees, type, waitsFor } = traveller;
  await knowsTheApp(traveller);
  await open({ host: 'plain', case: 'noSeatMap' });
  await searchTrip(traveller);
  await press('sign in');
  await type('Email', 'sam.rivera@mail.example');
  await type('Password', 'secret');
  await press('Sign In');
  await sees('Sam Rivera');
  await chooseFlight(traveller);
  await leaveTravellers(traveller, { user: 'sam.rivera@mail.example' });
  await type('CVV *', '123');
  await page.getByTestId('book-button').click();
  await waitsFor(isAt('/air/bookingmidscreen'));

  await open({ host: 'plain', case: 'noSeatMap' });
  // His trips know him by another name than the flights did.
  await press('Host: trips');
  await sees(/4102801/);
  await press('Host: search');
  await Promise.all([allResults(page), press('Search flights')]);
  await page.getByTestId('contract-press').first().click();
  await sees(/^You booked these flights a little earlier/);
});

journey('a host that knows only the README follows a link of the site', async ({ open, waitsFor, page }) => {
  const link = `https://www.zentaro.example/air/x?tripType=1&ad=1&class=1&segments=LAXJFK${day(10).stamp}`;
  await open({ host: 'plain', link });
  await waitsFor(isAt('/air/listing'));
  await page.getByTestId('contract-press').first().waitFor();
});

journey('a host that knows only the README shows the hotels that were searched', async (traveller) => {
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
  // A second search of the same kind opens its page as well.
  for (const _ of ['once', 'again']) {
    await press('Search hotels');
    await results.waitFor();
    await press('Host: search');
    await sees('Las Vegas, NV, United States');
  }
});
