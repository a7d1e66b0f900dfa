/*
 * Checks what happens to a payment when the session or the services fail: another member signs in,
 * the session expires, or loading and booking are refused. The journeys steer the services through
 * a cookie that they change between steps, so one journey can go from failure to success. Two of
 * them start from the same open payment page.
 */
import { journey, type Traveller } from '../journey';
import { openTrip, skipTours } from '../trips';

/** Sets the cases of the stand-in services, as listed in `services/cases.ts`. */
const setCase = ({ page }: Traveller, value: string) =>
  page.context().addCookies([{ name: 'case', value: encodeURIComponent(value), url: page.url() }]);

/**
 * Signs in with the host's form. On a phone that form is above everything, but in a browser a sheet of the app may
 * cover it.
 */
async function signInAs({ page, type }: Traveller, address: string): Promise<void> {
  await type('E-mail', address);
  await type('Password', 'secret');
  // `includeHidden` finds the button even if it is hidden from the accessibility tree, and a
  // dispatched click goes straight to it, whatever lies on top.
  await page
    .getByRole('button', { name: 'Sign in', exact: true, includeHidden: true })
    .dispatchEvent('click');
}

/** Opens the payment page for an insurance. */
async function reviewInsurance(traveller: Traveller, user: string): Promise<void> {
  const { open, press, sees } = traveller;
  await skipTours(traveller);
  await open({ tab: 'trips', user });
  await openTrip(traveller, 4102801);
  await press('Add Travel protection plan');
  await press('Check out');
  await sees('Review and pay');
}

journey("a sign-in during a payment hides the former member's trips, cart and card", async (traveller) => {
  const { page, sees, misses, picture, equal } = traveller;
  const bought: string[] = [];
  // Listens from before the first page opens, so the empty list at the end means that no purchase
  // was sent at any point in the journey.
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
});

journey(
  'a session that expires during a payment leads to the sign-in and back to the cart',
  async (traveller) => {
    const { press, sees, misses, pictures } = traveller;
    const user = 'pia.moss@mail.example';
    await reviewInsurance(traveller, user);
    // The cookie goes out with the requests sent from here on, so the case changes without
    // reloading the payment page.
    await setCase(traveller, 'expired');
    await press('Confirm and pay');
    await sees("You've been signed out");
    await sees(/^Your session ended before we could finish/);
    await pictures('ended');
    await press('OK');
    await sees('Your session has ended. Please sign in again.');
    await misses('Review and pay');
    // Lifts the case before the sign-in, so that the new session is not answered as expired too.
    await setCase(traveller, '');
    await press('Sign In');
    await signInAs(traveller, user);
    // After signing in again, the traveller's booking reopens with the cart as they left it.
    await sees('Booking no. 4102801');
    await sees('Your cart');
    await sees('$48.00');
  },
);

journey(
  'trips that fail to load can be retried, and add-ons that were not booked stay in the cart',
  async (traveller) => {
    const { page, open, press, sees, picture } = traveller;
    await skipTours(traveller);
    await open({ tab: 'trips', user: 'kim.moss@mail.example', case: 'noAnswer@trips/upcoming' });
    await sees("We couldn't load your upcoming trips. Please try again.");
    await picture('list');
    // Set before the retry: the list now loads, but the details of the trip opened next fail.
    await setCase(traveller, 'status500@GetDetails');
    await press('Try again');
    // `openTrip` would not do here, because it waits for the booking number, which this failure
    // keeps from appearing.
    await page.getByRole('button', { name: /4102801/ }).click();
    await sees("We couldn't load this booking. Please try again.");
    await picture('booking');
    await setCase(traveller, 'addOnRefused');
    await press('Try again');
    await press('Add Travel protection plan');
    await press('Check out');
    await press('Confirm and pay');
    await sees("Any add-on that stays in your cart wasn't booked. Please try again.");
    await setCase(traveller, '');
    // The plan is not added again, so this checkout works only if the refused add-on stayed in the
    // cart.
    await press('Check out');
    await press('Confirm and pay');
    await sees('Your add-ons are booked.');
  },
);
