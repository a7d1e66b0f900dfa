/*
 * Checks which tabs `currentTabs` returns for combinations of portal, wallet and home screen
 * variant. These inputs are globals, so each case sets them before the call.
 */
import { updateSettings } from '../../../entry/hostSettings';
import { currentTabs } from './tabRows';

beforeEach(() => {
  // Without this function every tab but Trips is filtered out. Setting it before each test also
  // undoes the last test's change.
  globalThis.navigateToScreen = () => {};
});
afterEach(() => updateSettings('portal', 'US'));

// In the third row, CA without a wallet loses deals, wallet and rewards, and without a variant
// there is no profile tab, which leaves 'Search Trips'.
test.each([
  ['CA', true, 'control', 'Search Trips Deals Kestrova'],
  ['CA', false, 'variation2', 'Search Trips Profile'],
  ['CA', false, undefined, 'Search Trips'],
  ['US', undefined, 'variation1', 'Search Rewards Trips Profile'],
  ['US', true, 'variation1', 'Search Trips Deals Kestrova Profile'],
])(
  'the tabs of portal %s with wallet %s and home screen variant "%s" are %s',
  (portal, kestrovaWalletEnabled, look, tabs) => {
    updateSettings('portal', portal);
    globalThis.selfServeParentReducers = {
      globalSettingsReducer: { kestrovaWalletEnabled, homeScreenUpdate: look },
    };
    const { rows, isLight } = currentTabs();
    const texts = globalThis.iLn.SelfServeResources;
    // The labels are those for a signed-out traveller, so the wallet tab reads 'Kestrova'.
    expect(rows.map(({ label }) => label(texts, false)).join(' ')).toBe(tabs);
    expect(isLight).toBe(Boolean(look?.startsWith('variation')));
  },
);

test('without navigation by the host, only the trips tab is shown', () => {
  globalThis.navigateToScreen = undefined;
  expect(currentTabs().rows.map(({ id }) => id)).toEqual(['trips-stack-navigator']);
});
