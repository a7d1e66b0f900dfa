import { journey } from '../journey';
import { openTrip, skipTours } from '../trips';

journey(
  "a late or lost payment response causes no second charge and leaves other trips' carts alone",
  async (traveller) => {
    const { page, open, press, sees, misses, equal, picture } = traveller;
    await skipTours(traveller);
    await open({ tab: 'trips', user: 'omar.haddad@mail.example', theme: 'dark' });
    let sent = 0;
    let answer = () => {};
    const isAnswered = new Promise<void>((resolve) => {
      answer = resolve;
    });
    await page.route(/PurchaseAdditionalServices/i, async (route) => {
      sent++;
      const isFirst = sent === 1;
      const response = await route.fetch();
      if (!isFirst) return route.abort();
      await isAnswered;
      await route.fulfill({ response });
    });
    await openTrip(traveller, 4102801);
    await press('Travel protection');
    await press('Add');
    await press('Check out');
    await press('Confirm and pay');
    await press('Close');
    await sees('Payment under way');
    await press('Close');
    await press('Go back');

    await openTrip(traveller, 4102810);
    await press('Choose seats');
    await press('Select seats');
    await press(/^6[A-H], /);
    await press('Next flight');
    await press('Add to cart');
    await press('Close');
    await press('Add Lost baggage protection');
    const cart = page
      .getByTestId('trip-booking')
      .locator('..')
      .getByText(/^\$\d+\.\d\d$/)
      .last();
    const total = await cart.textContent();
    await Promise.all([page.waitForResponse(/PurchaseAdditionalServices/i), answer()]);
    // The result of the other trip's payment is reported in a dialog, not on the page of the trip that is open now.
    await sees('About your last payment');
    await press('OK');
    await sees('Booking no. 4102810');
    equal(await cart.textContent(), total);
    await picture('other-trip');
    await press('Go back');

    await openTrip(traveller, 4102801);
    await page.getByRole('button', { name: 'Add Travel protection plan upgrade' }).waitFor();
    await misses('Check out');
    await press('Add Lost baggage protection');
    await press('Check out');
    await press('Confirm and pay');
    await sees(/can't tell yet/);
    // The purchase did succeed, as the reloaded booking shows.
    await misses('Check out');
    equal(sent, 2);
  },
);
