import type { GroupTexts } from '../texts';

export const ShellResources: GroupTexts<'ShellResources'> = {
  Offline: '¡Vaya!',
  OfflineMessage: 'Algo salió mal. Revise su conexión a internet e inténtelo de nuevo.',
  Loading: 'Cargando',
  PageFailed: 'Algo salió mal en esta página. Inicie una búsqueda nueva.',
  SessionEnded: 'Su sesión terminó. Inicie sesión de nuevo.',
  SignInIncomplete: 'Escriba su correo y su contraseña para iniciar sesión.',
  SignInRefused:
    'El correo o la contraseña no son correctos. Revíselos e inténtelo de nuevo, o cierre esta página y siga como invitado.',
  SignInUnavailable:
    'No pudimos iniciar su sesión ahora. Inténtelo de nuevo en un momento, o cierre esta página y siga como invitado.',
  StartNewSearch: 'Iniciar una búsqueda nueva',
};
