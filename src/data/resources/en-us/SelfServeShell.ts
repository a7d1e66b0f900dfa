/** What stands around every Trips screen: header, tabs, drawer, and the pages for when something is missing. */
export const selfServeShell = {
  // Tabs at the bottom
  SearchTab: 'Search',
  RewardsTab: 'Rewards',
  TripsTab: 'Trips',
  DealsTab: 'Deals',
  KestrovaTab: 'Kestrova',
  KestrovaWalletTab: 'Kestrova Wallet',
  ProfileTab: 'Profile',
  // Header
  Notifications: 'Notifications',
  UnreadNotifications: 'Notifications, {count} unread',
  OpenMenu: 'Open the menu',
  CloseMenu: 'Close the menu',
  Menu: 'Menu',
  // When something is missing
  DeeplinkFailureMessage: "We couldn't open this link. You can find your booking under Trips.",
  FallbackForAppFailure:
    "This page stopped working. Please try again. If it keeps happening, we're here to help.",
};
