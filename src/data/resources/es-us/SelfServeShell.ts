export const selfServeShell = {
  SearchTab: 'Buscar',
  RewardsTab: 'Premios',
  TripsTab: 'Viajes',
  DealsTab: 'Ofertas',
  ProfileTab: 'Perfil',
  Notifications: 'Notificaciones',
  UnreadNotifications: 'Notificaciones, {count} sin leer',
  OpenMenu: 'Abrir el menú',
  CloseMenu: 'Cerrar el menú',
  Menu: 'Menú',
  DeeplinkFailureMessage: 'No pudimos abrir este enlace. Encontrarás tu reserva en Viajes.',
  FallbackForAppFailure: 'Esta página dejó de funcionar. Inténtalo de nuevo. Si se repite, podemos ayudarte.',
};
