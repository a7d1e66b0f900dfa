import type { GroupTexts } from '../texts';

export const Widget: GroupTexts<'Widget'> = {
  Coach: 'Économique',
  PremiumEconomy: 'Économique privilège',
  Business: 'Affaires',
  First: 'Première',
  PopularDestination: 'Destinations populaires',
  FeeChargedForUnaccompaniedMinorV2:
    'Les compagnies aériennes exigent des frais pour les enfants qui voyagent seuls. Vous pouvez les payer sur le site de la compagnie ou à l’aéroport avant le départ.',
  FeeForMinorsCallUs:
    'Les frais se paient avant le départ, sur le site de la compagnie ou à l’aéroport. Appelez-nous au %s',
};
