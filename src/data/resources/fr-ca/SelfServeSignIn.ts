export const selfServeSignIn = {
  SignIn: 'Ouvrir une session',
  SignOut: 'Fermer la session',
  LoginTitle: 'Ouvrir une session',
  LoginEmail: 'Adresse courriel',
  LoginPassword: 'Mot de passe',
  LoginSkip: 'Passer',
  LoginRefused: 'Ce courriel ou ce mot de passe est incorrect. Vérifiez les deux et réessayez.',
  LoginUnavailable: 'Nous ne pouvons pas vous connecter pour le moment. Réessayez dans un instant.',
};
