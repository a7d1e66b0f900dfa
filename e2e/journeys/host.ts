import { journey } from '../journey';

journey(
  'settings changed in the host apply to the running app',
  async ({ page, open, press, sees, equal, picture }) => {
    await open({ tab: 'account' });
    await press('Canada');
    await press('Français');
    await press('Dark');
    const settings = await page.evaluate(() => {
      const { PORTAL_ID, culture, theme, appSettings } = globalThis;
      return [PORTAL_ID, culture, theme, appSettings.selectedCurrency.code];
    });
    equal(settings, [93, 'fr-ca', 'dark', 'CAD']);
    await press('Home');
    await sees('Popular right now');
    await picture('canada');
  },
);

journey(
  'a member can sign in, stays signed in after a restart, and can sign out',
  async ({ open, press, type, sees, picture }) => {
    await open({ tab: 'account' });
    await press('Sign in');
    await type('Password', 'wrong');
    await press('Sign in');
    await sees(/password is not right/);
    await picture('refused');
    await type('Password', 'right');
    await press('Sign in');
    await sees('Sam Rivera');
    await open();
    await sees('Where to next, Sam?');
    await press('Account');
    await press('Sign out');
    await sees('Welcome');
  },
);

journey(
  'a member whose session has expired is signed out at the next start',
  async ({ open, sees, misses }) => {
    await open({ user: 'sam.rivera@mail.example' });
    await sees('Where to next, Sam?');
    await open({ case: 'expired' });
    await sees('Popular right now');
    await misses(/Sam/);
  },
);
