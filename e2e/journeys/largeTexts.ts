import { doubleTexts } from '../cutTexts';
import { journey } from '../journey';

journey('a French search on a small phone with texts twice as large', async (traveller) => {
  const { page, open, press, sees, type, picture } = traveller;
  await page.setViewportSize({ width: 320, height: 568 });
  await doubleTexts(page);
  await open({ portal: 'CA', culture: 'fr-CA' });
  await sees('Rechercher des vols');
  await picture('form');
  await press(/Voyageur/);
  await picture('party');
  await press('Confirmer');
  await press('Où allez-vous?');
  await type('Entrez une ville ou un aéroport', 'new york');
  await press(/John F\. Kennedy/);
  await sees(/partez/i);
  await picture('calendar');
});
