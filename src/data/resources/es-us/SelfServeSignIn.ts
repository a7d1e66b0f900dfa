export const selfServeSignIn = {
  SignIn: 'Iniciar sesión',
  SignOut: 'Cerrar sesión',
  LoginTitle: 'Inicia sesión',
  LoginEmail: 'Correo electrónico',
  LoginPassword: 'Contraseña',
  LoginSkip: 'Omitir',
  LoginRefused: 'El correo o la contraseña no son correctos. Revísalos e inténtalo de nuevo.',
  LoginUnavailable: 'No pudimos iniciar tu sesión en este momento. Inténtalo de nuevo en un momento.',
};
