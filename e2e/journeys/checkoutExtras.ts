import {
  amountIn,
  fillBilling,
  fillCard,
  isAt,
  searchForFamily,
  tapSeat,
  totalOf,
  waitForAllResults,
} from '../checkout';
import { journey } from '../journey';

const cents = (amount: number) => Number(amount.toFixed(2));

// The services also check the booking's total against what was selected.
journey(
  'a booking with all extras, paid with a replacement card, charges the total that was shown',
  async (traveller) => {
    const { page, press, sees, waitsFor, equal, picture } = traveller;
    const sent: number[] = [];
    page.on('request', (request) => {
      if (/\/book$/.test(request.url())) sent.push(request.postDataJSON().oldSelectedPrice);
      if (/\/updateCardDetails$/.test(request.url()))
        sent.push(Number(request.postDataJSON().paymentDetails.cardInfo.amount));
    });
    await searchForFamily(traveller, {
      theme: 'dark',
      case: 'cardDeclined',
      exp: 'app_car_in_path:variation',
    });
    // The recommended fare is an ordinary one and stays first when only its airline is selected.
    const [, airline] = (await page.getByTestId('contract-card').first().innerText()).split('\n');
    await press('Airlines');
    await page.getByRole('checkbox', { name: airline }).click();
    await press('Done');
    const fare = page.getByTestId('contract-press').first();
    const each = await amountIn(fare);
    await fare.click();
    await press(/^Proceed with/);
    await sees('Bags');
    equal(await totalOf(traveller), cents(4 * each));

    await press(/add travel protection/);
    await press('Bags I add from now on are also for my return flight');
    await page.getByTestId('Baggage0').click();
    await press('1 bag (23 kg) = $30.00');
    await press('Add a bag: Carry-on bag');
    await sees(/Our \$20\.00 service fee/);
    await picture('bags');
    const withExtras = cents(4 * each + 4 * 20 + 2 * (30 + 25) + 20);
    equal(await totalOf(traveller), withExtras);

    await tapSeat(traveller, 'last');
    await press('Select: Ada Byron');
    const seat = page.getByTestId('seat-price');
    await seat.filter({ hasNotText: '$0.00' }).waitFor();
    const total = cents(withExtras + (await amountIn(seat)));
    await picture('seats');
    await page
      .getByTestId(/^segment-\d/)
      .last()
      .click();
    await press('Confirm');
    await waitsFor(isAt('/air/book'));
    await sees('Billing information');
    equal(await totalOf(traveller), total);
    await picture('payment');
    await press('See car options');
    await press(/^Add to Trip/);
    await sees('Pay at the rental desk');
    const withCar = await totalOf(traveller);
    /** The total without what is paid at the rental desk. */
    const payNow = () =>
      amountIn(page.getByText(/^Pay now/).locator('xpath=ancestor::*[contains(., "$")][1]'));
    const due = await payNow();
    equal(due > total && due < withCar, true);
    await fillCard(traveller);
    await fillBilling(traveller);
    await press(/^Confirm and book/);
    await waitsFor(isAt('/air/bookingmidscreen'));

    // Restart the app. Selecting the same fare reopens the booking.
    await Promise.all([waitForAllResults(page), page.reload()]);
    await page.getByTestId('contract-press').first().click();
    await waitsFor(isAt('/air/ccdpayment'));
    await press('OK');
    await sees('Pay at the rental desk');
    equal([await payNow(), await totalOf(traveller)], [due, withCar]);
    await picture('another card');
    await fillCard(traveller);
    await page.getByTestId('book-button').click();
    await waitsFor(isAt('/air/bookingnext'));
    equal(sent, [due, due]);
  },
);
