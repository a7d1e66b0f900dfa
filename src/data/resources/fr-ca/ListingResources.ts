import type { GroupTexts } from '../texts';
import { lostUpgradeTexts } from './BookingWait';
import { listingCardTexts } from './ListingCards';
import { listingFilterTexts } from './ListingFilters';
import { listingNoticeTexts } from './ListingNotices';
import { listingScreenTexts } from './ListingScreen';
import { minorTexts } from './TravellerForm';

export const ListingResources: GroupTexts<'ListingResources'> = {
  ...minorTexts,
  ...lostUpgradeTexts,
  ...listingCardTexts,
  ...listingScreenTexts,
  ...listingFilterTexts,
  ...listingNoticeTexts,
  CreateFareAlertLabel: 'Créer une alerte de prix',
  CreateLabel: 'Créer l’alerte',
  EmailAddress: 'Adresse courriel',
  ErrorMsgForPromoCode: 'Veuillez entrer une adresse courriel valide.',
  NearbyUSAirportMessageSmall: 'aéroport américain voisin',
  FareAlertCreated: 'Votre alerte de prix est créée',
  GetSpecialOffers: 'Les tarifs changent vite. Voyez les derniers prix pour',
  PrivacyPolicy: 'Politique de confidentialité',
  RefreshResultText: 'Actualiser et recevoir des offres',
  RefreshResults: 'Actualiser les résultats',
  StartFreshSearch: 'Continuer ma recherche',
  TermsAndConditions: 'Conditions générales',
  bfcmDisclaimer: 'En entrant votre courriel, vous acceptez les documents de ',
  bfcmDisclaimer1: 'et de recevoir nos offres par courriel. Vous pouvez vous désabonner en tout temps.',
  fareAlertDescription: 'Nous vous écrirons quand le prix changera pour',
};
