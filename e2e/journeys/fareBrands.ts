import type { Response } from 'playwright-core';
import { smallPhone } from '../browser';
import { journey, type Traveller } from '../journey';

const SEARCH =
  '/air/listing?d1=LAX&r1=JFK&dt1=11/15/2099&d2=JFK&r2=LAX&dt2=11/22/2099&tripType=ROUNDTRIP&ad=2&se=0&ch=0&infs=0&infl=0&cl=ECONOMY';

/** Opens the results. Returns a function that builds the review link of a fare from its `cid`. */
async function search({ page, open }: Traveller, settings = {}): Promise<(cid: number) => string> {
  const isLast = async (response: Response) =>
    /listing/i.test(response.url()) && /"IsSearchCompleted":true/.test(await response.text());
  const [last] = await Promise.all([page.waitForResponse(isLast), open({ open: SEARCH, ...settings })]);
  const [, key = ''] = /"ContractLocatorKey":"(\w+)\d{3}"/.exec(await last.text()) ?? [];
  return (cid) => `/air/review?locatorkey=${key}${String(cid).padStart(3, '0')}&cid=${cid}&cntIndex=0`;
}

const total = ({ page }: Traveller) => page.getByTestId('total-price').filter({ visible: true });

journey('upgrading a fare changes the total price and can be undone', async (traveller) => {
  const { page, press, sees, picture } = traveller;
  await page.setViewportSize(smallPhone);
  await search(traveller);
  await page.getByTestId('contract-press').first().click();
  await sees('Would you like more with your fare?');
  await picture('question');
  await press(/^Proceed with/);
  await press('Next fare option');
  await sees('Upgrade your flight');
  const first = (await total(traveller).textContent()) ?? '';

  await press('Upgrade Main Cabin');
  await page.getByRole('button', { name: 'Upgraded Main Cabin' }).waitFor();
  await total(traveller).filter({ hasNotText: first }).waitFor();
  await picture('upgraded');

  await press('Previous fare option');
  await press('Select Basic Economy');
  await sees('Your current choice');
  await total(traveller).filter({ hasText: first }).waitFor();
});

const SINGLE_TICKETS = 4;
const SOLD_OUT = 11;

journey(
  'a fare of single tickets is upgraded as a whole, and a sold-out fare leads back to the results',
  async (traveller) => {
    const { page, open, press, sees, picture, waitsFor } = traveller;
    const link = await search(traveller);
    await open({ open: link(SINGLE_TICKETS) });
    await press(/^Upgrade for/);
    await sees(/^Upgraded for/);
    await picture('single tickets');
    await press('Remove');
    await page.getByRole('button', { name: /^Upgrade for/ }).waitFor();

    await open({ open: link(SOLD_OUT), exp: 'show_new_soldout_popup:variation' });
    await sees('This fare has just sold out');
    await picture('sold out');
    await press('See more flights');
    await waitsFor(() => globalThis.CURRRENT_PATHNAME === '/air/listing');
    await page.getByTestId('contract-press').first().waitFor();
  },
);

journey(
  'the results offer a promo code by email, applied in the checkout, and one to copy',
  async (traveller) => {
    const { page, press, type, sees, picture, told, equal } = traveller;
    await search(traveller, { exp: 'dvl_banner:variation' });
    /** Scrolls step by step, since the list renders only what is near the screen. */
    const scrollTo = async (testID: string | RegExp) => {
      const place = page.getByTestId(testID);
      await page.mouse.move(180, 500);
      for (let turns = 0; turns < 60 && !(await place.isVisible()); turns++) {
        await page.mouse.wheel(0, 300);
        await page.waitForTimeout(100);
      }
      await place.scrollIntoViewIfNeeded();
    };
    await scrollTo('priceMatchBanner');
    await picture('price match');
    await scrollTo('promoCodeSignup');
    await press('Get promo code');
    await type('Email address', 'sam.rivera@mail.example');
    await picture('sign-up');
    await press('Get promo code');
    await sees('WELCOME20');
    await scrollTo('appPromotions');
    await press('Copy Code: APP10');
    await sees('Nice work! Use promo code APP10');
    await picture('copied');
    equal(await told('copyToClipboard'), [['APP10']]);

    // The app has promised that the code from the sign-up "will be applied at checkout".
    await page.getByTestId('contract-press').filter({ visible: true }).first().click();
    await press(/^Proceed with/);
    const code = page.getByTestId('applied-code').filter({ visible: true });
    await code.scrollIntoViewIfNeeded();
    equal((await code.textContent())?.slice(0, 9), 'WELCOME20');
    await picture('applied');
  },
);
