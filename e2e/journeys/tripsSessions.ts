import { journey, type Traveller } from '../journey';
import { knowsTheApp, openTrip } from '../trips';

/** From now on the services answer so. */
const makeServices = ({ page }: Traveller, words: string) =>
  page.context().addCookies([{ name: 'case', value: encodeURIComponent(words), url: page.url() }]);

/** A phone's host shows its form above everything; in a browser the app's sheet may cover it. */
async function signInAs({ page, type }: Traveller, address: string): Promise<void> {
  await type('E-mail', address);
  await type('Password', 'secret');
  await page
    .getByRole('button', { name: 'Sign in', exact: true, includeHidden: true })
    .dispatchEvent('click');
}

/** Up to the payment of an insurance. */
async function reviewInsurance(traveller: Traveller, user: string): Promise<void> {
  const { open, press, sees } = traveller;
  await knowsTheApp(traveller);
  await open({ tab: 'trips', user });
  await openTrip(traveller, 4102801);
  await press('Add Travel protection plan');
  await press('Check out');
  await sees('Review and pay');
}

journey(
  'whoever signs in during a payment sees no trip and no card of the one before him',
  async (traveller) => {
    const { page, sees, misses, picture, equal } = traveller;
    const bought: string[] = [];
    page.on('request', (request) => {
      if (/\/Purchase/i.test(request.url())) bought.push(request.url());
    });
    await reviewInsurance(traveller, 'pat.moss@mail.example');
    await sees(/ending with 1111$/);
    await page.evaluate(() => globalThis.openLoginScreen?.());
    await signInAs(traveller, 'new.lee@mail.example');
    await sees(/^No upcoming trips yet/);
    await misses(/1111/);
    await misses('Your cart');
    await picture('other');
    equal(bought, []);
  },
);

journey('a session that ends in a payment leads to the sign-in, and back to the cart', async (traveller) => {
  const { press, sees, misses, pictures } = traveller;
  const user = 'pia.moss@mail.example';
  await reviewInsurance(traveller, user);
  await makeServices(traveller, 'expired');
  await press('Confirm and pay');
  await sees("You've been signed out");
  await sees(/^Your session ended before we could finish/);
  await pictures('ended');
  await press('OK');
  await sees('Your session has ended. Please sign in again.');
  await misses('Review and pay');
  await makeServices(traveller, '');
  await press('Sign In');
  await signInAs(traveller, user);
  // His booking comes back by itself, and what he has chosen waits for him.
  await sees('Booking no. 4102801');
  await sees('Your cart');
  await sees('$48.00');
});

journey(
  'services that fail or stay away are asked again, and what was not booked stays in the cart',
  async (traveller) => {
    const { page, open, press, sees, picture } = traveller;
    await knowsTheApp(traveller);
    await open({ tab: 'trips', user: 'kim.moss@mail.example', case: 'noAnswer@trips/upcoming' });
    await sees("We couldn't load your upcoming trips. Please try again.");
    await picture('list');
    await makeServices(traveller, 'status500@GetDetails');
    await press('Try again');
    await page.getByRole('button', { name: /4102801/ }).click();
    await sees("We couldn't load this booking. Please try again.");
    await picture('booking');
    await makeServices(traveller, 'addOnRefused');
    await press('Try again');
    await press('Add Travel protection plan');
    await press('Check out');
    await press('Confirm and pay');
    await sees("Any add-on that stays in your cart wasn't booked. Please try again.");
    await makeServices(traveller, '');
    await press('Check out');
    await press('Confirm and pay');
    await sees('Your add-ons are booked.');
  },
);
