export const selfServeShell = {
  SearchTab: 'Recherche',
  RewardsTab: 'Primes',
  TripsTab: 'Voyages',
  DealsTab: 'Offres',
  KestrovaWalletTab: 'Portefeuille Kestrova',
  ProfileTab: 'Profil',
  Notifications: 'Notifications',
  UnreadNotifications: 'Notifications, non lues : {count}',
  OpenMenu: 'Ouvrir le menu',
  CloseMenu: 'Fermer le menu',
  Menu: 'Menu',
  DeeplinkFailureMessage: "Nous n'avons pas pu ouvrir ce lien. Votre réservation se trouve sous Voyages.",
  FallbackForAppFailure:
    'Cette page ne fonctionne plus. Veuillez réessayer. Si cela se répète, nous sommes là.',
};
