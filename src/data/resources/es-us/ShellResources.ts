import type { GroupTexts } from '../texts';

export const ShellResources: GroupTexts<'ShellResources'> = {
  PageFailed: 'Algo salió mal en esta página. Inicia una búsqueda nueva.',
  SessionEnded: 'Tu sesión terminó. Inicia sesión de nuevo.',
  SignInRefused:
    'El correo o la contraseña no son correctos. Revísalos e inténtalo de nuevo, o cierra esta página y sigue como invitado.',
  SignInUnavailable:
    'No pudimos iniciar tu sesión ahora. Inténtalo de nuevo en un momento, o cierra esta página y sigue como invitado.',
  StartNewSearch: 'Iniciar una búsqueda nueva',
};
