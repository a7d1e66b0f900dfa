import { stackMap } from '../../../kit/redirection/vocabulary';
import { PortalID } from '../../domain/vocabulary/bookingKinds';
import { Id } from '../elementIds';
import type { BottomTabbarIconType } from './BottomTabIcon';

type Texts = typeof globalThis.iLn.SelfServeResources;

type TabRow = {
  id: string;
  /** Route name of the tab, the same as in the host. */
  name: string;
  icon: BottomTabbarIconType;
  label: (texts: Texts, isSignedIn: boolean) => string;
};

const row = (id: string, name: string, icon: BottomTabbarIconType, label: TabRow['label']): TabRow => ({
  id,
  name,
  icon,
  label,
});

/** Copies of the host's tabs, shown around the Trips screens. */
const stacks: readonly TabRow[] = [
  row(Id.SEARCH_STACK_NAVIGATOR, stackMap.SEARCH_STACK, 'SEARCH', (texts) => texts.SearchTab),
  row(Id.REWARDS_STACK_NAVIGATOR, stackMap.REWARDS_STACK, 'REWARDS', (texts) => texts.RewardsTab),
  row(Id.TRIPS_STACK_NAVIGATOR, stackMap.TRIPS_STACK, 'TRIPS_V2', (texts) => texts.TripsTab),
  row(Id.DEALS_STACK_NAVIGATOR, stackMap.DEALS_STACK, 'DEALS', (texts) => texts.DealsTab),
  row(
    Id.KESTROVA_WALLET_STACK_NAVIGATOR,
    stackMap.KESTROVA_WALLET_STACK,
    'KESTROVA_WALLET_V2',
    (texts, isSignedIn) => (isSignedIn ? texts.KestrovaWalletTab : texts.KestrovaTab),
  ),
];

const stacksV2: readonly TabRow[] = [
  ...stacks,
  row(Id.PROFILE_STACK_NAVIGATOR, stackMap.PROFILE_STACK, 'PROFILE', (texts) => texts.ProfileTab),
];

function missingTabs(hasWallet: boolean): readonly string[] {
  if (hasWallet) return [stackMap.REWARDS_STACK];
  const offers = [stackMap.DEALS_STACK, stackMap.KESTROVA_WALLET_STACK];
  return globalThis.PORTAL_ID === PortalID.ZTR_CA ? [...offers, stackMap.REWARDS_STACK] : offers;
}

/** Returns the tabs that the host currently shows, and whether the host uses its new light design. */
export function currentTabs(): { isLight: boolean; rows: readonly TabRow[] } {
  const { kestrovaWalletEnabled = false, homeScreenUpdate } =
    globalThis.selfServeParentReducers?.globalSettingsReducer ?? {};
  const isLight = homeScreenUpdate === 'variation1' || homeScreenUpdate === 'variation2';
  const missing = missingTabs(kestrovaWalletEnabled);
  // Without `navigateToScreen`, a press on one of the host's tabs would do nothing.
  const isUsable = (name: string) => Boolean(globalThis.navigateToScreen) || name === stackMap.TRIPS_STACK;
  const rows = (isLight ? stacksV2 : stacks).filter(({ name }) => !missing.includes(name) && isUsable(name));
  return { isLight, rows };
}
