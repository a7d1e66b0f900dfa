import type { GroupTexts } from '../texts';

export const ShellResources: GroupTexts<'ShellResources'> = {
  Member: 'Membre',
  SignInLink: 'connexion',
  SignIn: 'Se connecter',
  LogIn: 'Connexion',
  LogOut: 'Se déconnecter',
  Email: 'Courriel',
  Password: 'Mot de passe',
  OpenPopover: 'Plus de détails',
  Close: 'Fermer',
  ShowLess: 'Voir moins',
  ShowMore: 'Voir plus',
  Offline: 'Oups!',
  OfflineMessage: 'Un problème est survenu. Vérifiez votre connexion Internet et réessayez.',
  Loading: 'Chargement',
  PageFailed: 'Un problème est survenu sur cette page. Veuillez lancer une nouvelle recherche.',
  SessionEnded: 'Votre session a pris fin. Veuillez vous reconnecter.',
  SignInIncomplete: 'Entrez votre courriel et votre mot de passe pour vous connecter.',
  SignInRefused:
    'Le courriel ou le mot de passe est incorrect. Vérifiez-les et réessayez, ou fermez cette page et continuez sans compte.',
  SignInUnavailable:
    'Connexion impossible pour le moment. Réessayez dans un instant, ou fermez cette page et continuez sans compte.',
  StartNewSearch: 'Nouvelle recherche',
  NothingToShow: 'Rien à afficher',
};
