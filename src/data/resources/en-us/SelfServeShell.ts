/** Texts around every Trips screen: header, tabs, menu and error pages. */
export const selfServeShell = {
  SearchTab: 'Search',
  RewardsTab: 'Rewards',
  TripsTab: 'Trips',
  DealsTab: 'Deals',
  KestrovaTab: 'Kestrova',
  KestrovaWalletTab: 'Kestrova Wallet',
  ProfileTab: 'Profile',
  Notifications: 'Notifications',
  UnreadNotifications: 'Notifications, {count} unread',
  OpenMenu: 'Open the menu',
  CloseMenu: 'Close the menu',
  Menu: 'Menu',
  DeeplinkFailureMessage: "We couldn't open this link. You can find your booking under Trips.",
  FallbackForAppFailure:
    "This page stopped working. Please try again. If it keeps happening, we're here to help.",
};
