import { day } from '../days';
import { journey, type Traveller } from '../journey';

const link = `/air/clienthandler?tripType=1&ad=1&class=1&segments=LAXJFK${day(5).stamp}`;
const results = { open: link };
const isAtListing = () => globalThis.CURRRENT_PATHNAME === '/air/listing';

journey('the flight app opens full screen and inside the home screen', async (traveller) => {
  const { open, sees, misses, press, page, equal, picture } = traveller;
  const isAtHome = () => page.evaluate(() => globalThis.isHomeReactNative);
  await open({ home: 'app' });
  await sees('Search flights');
  await sees('Popular right now');
  equal(await isAtHome(), true);
  await picture('home');

  await open({ open: '/' });
  await sees('Search flights');
  equal(await isAtHome(), false);
  await press('Back to the home screen');
  await sees('Popular right now');
  await misses('Back to the home screen');
});

async function signIn({ type, press }: Traveller, password: string): Promise<void> {
  await type('Email', 'sam.rivera@mail.example');
  await type('Password', password);
  await press('Sign In');
}

journey(
  'a member signed in to the flight app stays signed in until the session expires',
  async (traveller) => {
    const { open, press, sees, waitsFor, picture } = traveller;
    await open(results);
    await waitsFor(isAtListing);
    await press('sign in');
    await signIn(traveller, 'wrong');
    await sees(/email or password is not right/);
    await picture('refused');
    await signIn(traveller, 'right');
    await sees('Sam Rivera');

    await open(results);
    await sees('Sam Rivera');
    await open({ ...results, case: 'expired@userdetails' });
    await press('sign in');
    await sees(/session has ended/);
    await picture('expired');
  },
);

journey('when the sign-in service fails, the form suggests continuing as a guest', async (traveller) => {
  const { open, press, sees, page } = traveller;
  await open({ ...results, case: 'status500@RecaptchaSignIn' });
  await press('sign in');
  await signIn(traveller, 'right');
  await sees(/continue as a guest/);
  await page.getByTestId('closeIcon').click();
  await sees('sign in');
});

journey('the debug menu changes the running app', async ({ open, press, sees, page, equal, picture }) => {
  await open({ open: '/' });
  await press(/SHOW DEBUG OPTIONS/);
  await press(/^PORTAL_ID:/);
  await press('CA, 93');
  await press(/^CULTURE:/);
  await press('fr-ca');
  await press(/More Options/);
  await press('Fake Booking');
  await picture('menu');
  const settings = await page.evaluate(() => {
    const { PORTAL_ID, culture, appSettings, DEBUG_OPTIONS } = globalThis;
    return [PORTAL_ID, culture, appSettings.selectedCurrency.code, DEBUG_OPTIONS];
  });
  equal(settings, [93, 'fr-ca', 'CAD', { isfakebooking: true }]);
  await page.getByTestId('closeIcon').click();
  await sees('Rechercher des vols');
});

journey('an idle results page times out, and its search can be continued', async (traveller) => {
  const { open, press, sees, misses, waitsFor, page, picture } = traveller;
  await page.clock.install({ time: await page.evaluate(() => Date.now()) });
  await open(results);
  await sees('Filter by');
  await page.clock.fastForward('19:00');
  await misses('Refresh and get deals');
  await page.clock.fastForward('02:00');
  await sees('Refresh and get deals');
  await picture('notice');
  await Promise.all([
    page.waitForRequest(/parsedeeplink\?.*segments=LAXJFK/),
    press('Continue with my search'),
  ]);
  await waitsFor(isAtListing);
  await misses('Refresh and get deals');
});

journey(
  'changing the theme or portal recolours the open screen',
  async ({ open, page, sees, equal, picture }) => {
    await open({ open: '/' });
    await sees(/Traveler/);
    const colorWith = async (theme: string, portal: string) => {
      await page.evaluate(
        ([chosen, code]) => {
          globalThis.theme = chosen;
          globalThis.updateSettings?.('portal', code);
        },
        [theme, portal],
      );
      await picture(`${theme} ${portal}`);
      return page.getByText(/Traveler/).evaluate((text) => getComputedStyle(text).color);
    };
    const black = await colorWith('light', 'US');
    const white = await colorWith('dark', 'US');
    equal([black, white], ['rgb(0, 0, 0)', 'rgb(224, 224, 224)']);
    equal(await colorWith('dark', 'KQ'), black);
  },
);
