import { smallPhone } from '../browser';
import { isAt, KEEP_FARE, searchForFamily } from '../checkout';
import { doubleTextSize } from '../cutTexts';
import { journey } from '../journey';

journey('the French flight search works on a small phone with text twice as large', async (traveller) => {
  const { page, open, press, sees, type, picture } = traveller;
  await page.setViewportSize(smallPhone);
  await doubleTextSize(page);
  await open({ portal: 'CA', culture: 'fr-CA' });
  await sees('Rechercher des vols');
  await picture('form');
  await press(/voyageur/);
  await picture('party');
  await press('Confirmer');
  await press('Où allez-vous?');
  await type('Entrez une ville ou un aéroport', 'new york');
  await press(/John F\. Kennedy/);
  await sees(/partez/i);
  await page
    .getByRole('button', { name: /, à partir de / })
    .nth(300)
    .waitFor();
  await picture('calendar');
});

journey('the Spanish search forms open on a small phone with text twice as large', async (traveller) => {
  const { page, open, press, sees, picture } = traveller;
  await page.setViewportSize(smallPhone);
  await doubleTextSize(page);
  await open({ culture: 'es-US' });
  await sees('Buscar vuelos');
  await picture('flights');
  await press('Autos');
  await sees('Buscar autos');
  await picture('cars');
});

journey(
  'the French checkout reaches the payment page on a small phone with text twice as large',
  async (traveller) => {
    const { page, press, waitsFor, picture } = traveller;
    await page.setViewportSize(smallPhone);
    await doubleTextSize(page);
    await searchForFamily(traveller, { portal: 'CA', culture: 'fr-CA' });
    await picture('results');
    await press('Compagnies');
    await picture('filters');
    await press('Terminé');
    await page.getByTestId('contract-press').first().scrollIntoViewIfNeeded();
    await picture('fares');
    await page.getByTestId('contract-press').first().click();
    await press(KEEP_FARE);
    await picture('review');
    await page.getByTestId('apply-code').scrollIntoViewIfNeeded();
    await picture('price');
    await page.getByTestId('continue-button').click();
    await waitsFor(isAt('/air/pax'));
    await picture('travellers');
    await page.getByTestId('continue-button').click();
    await waitsFor(isAt('/air/seatmap'));
    await page
      .getByTestId(/^seat-\d/)
      .last()
      .click();
    await press(/^Choisir\s: Ada Byron$/);
    await page.getByTestId('seat-price').click();
    await picture('seats');
    await press('Passer');
    await waitsFor(isAt('/air/book'));
    await page.getByTestId('book-button').waitFor();
    await picture('payment');
    await page.getByTestId('total-price').filter({ visible: true }).scrollIntoViewIfNeeded();
    await picture('total');
  },
);
