import { fillBilling, fillCard, fillTraveller, isAt, searchFlights } from '../checkout';
import { journey, type Traveller } from '../journey';

const totalOf = async ({ page }: Traveller): Promise<number> => {
  const text = await page.getByTestId('total-price').filter({ visible: true }).textContent();
  return Number(text!.replace(/[^\d.]/g, ''));
};

// The services hold the sum of the booking against what was chosen.
journey('protection and bags are in the price of each page and of the booking', async (traveller) => {
  const { page, press, sees, waitsFor, equal, picture } = traveller;
  await searchFlights(traveller, { isRoundTrip: true, case: 'noSeatMap' });
  await page.getByTestId('contract-press').first().click();
  await page.getByTestId('continue-button').waitFor();
  await press(/^Proceed with/);
  await sees('Bags');
  const fare = await totalOf(traveller);

  await press(/add travel protection/);
  await press('Add the same bags to my return flight');
  await page.getByTestId('Baggage0').click();
  await press('1 bag (23 kg) = $30.00');
  await press('Add a bag: Carry-on bag');
  await sees(/Our \$20\.00 service fee/);
  await picture('bags');
  const total = Number((fare + 20 + 2 * (30 + 25) + 20).toFixed(2));
  equal(await totalOf(traveller), total);

  await page.getByTestId('continue-button').click();
  await waitsFor(isAt('/air/pax'));
  await fillTraveller(traveller);
  await page.getByTestId('continue-button').click();
  await waitsFor(isAt('/air/book'));
  await sees('Billing information');
  equal(await totalOf(traveller), total);
  await picture('payment');
  // The address takes no text in the page's first second.
  await page.waitForTimeout(1_000);
  await fillCard(traveller);
  await fillBilling(traveller);
  await press(/^Confirm and book/);
  await waitsFor(isAt('/air/bookingmidscreen'));
  await waitsFor(isAt('/confirmationnext'));
});
