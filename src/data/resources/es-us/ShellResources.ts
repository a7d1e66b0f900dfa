import type { GroupTexts } from '../texts';

export const ShellResources: GroupTexts<'ShellResources'> = {
  Member: 'Miembro',
  SignInLink: 'iniciar sesión',
  SignIn: 'Iniciar sesión',
  LogIn: 'Iniciar sesión',
  LogOut: 'Cerrar sesión',
  Email: 'Correo electrónico',
  Password: 'Contraseña',
  OpenPopover: 'Más detalles',
  Close: 'Cerrar',
  ShowLess: 'Ver menos',
  ShowMore: 'Ver más',
  Offline: '¡Vaya!',
  OfflineMessage: 'Algo salió mal. Revisa tu conexión a internet e inténtalo de nuevo.',
  Loading: 'Cargando',
  PageFailed: 'Algo salió mal en esta página. Inicia una búsqueda nueva.',
  SessionEnded: 'Tu sesión terminó. Inicia sesión de nuevo.',
  SignInIncomplete: 'Escribe tu correo y tu contraseña para iniciar sesión.',
  SignInRefused:
    'El correo o la contraseña no son correctos. Revísalos e inténtalo de nuevo, o cierra esta página y sigue como invitado.',
  SignInUnavailable:
    'No pudimos iniciar tu sesión ahora. Inténtalo de nuevo en un momento, o cierra esta página y sigue como invitado.',
  StartNewSearch: 'Iniciar una búsqueda nueva',
  NothingToShow: 'No hay nada que mostrar',
};
