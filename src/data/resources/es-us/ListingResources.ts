import type { GroupTexts } from '../texts';
import { lostUpgradeTexts } from './BookingWait';
import { listingCardTexts } from './ListingCards';
import { listingFilterTexts } from './ListingFilters';
import { listingOfferTexts } from './ListingOffers';
import { listingScreenTexts } from './ListingScreen';
import { minorTexts } from './TravellerForm';

export const ListingResources: GroupTexts<'ListingResources'> = {
  ...minorTexts,
  ...lostUpgradeTexts,
  ...listingCardTexts,
  ...listingScreenTexts,
  ...listingFilterTexts,
  ...listingOfferTexts,
  CreateFareAlertLabel: 'Crear una alerta de tarifa',
  CreateLabel: 'Crear alerta',
  EmailAddress: 'Correo electrónico',
  ErrorMsgForPromoCode: 'Escriba un correo electrónico válido.',
  FareAlertCreated: 'Su alerta de tarifa está lista',
  GetSpecialOffers: 'Las tarifas cambian rápido. Vea los precios más recientes para',
  PrivacyPolicy: 'Política de privacidad',
  RefreshResultText: 'Actualizar y recibir ofertas',
  RefreshResults: 'Actualizar resultados',
  StartFreshSearch: 'Continuar con mi búsqueda',
  TermsAndConditions: 'Términos y condiciones',
  bfcmDisclaimer: 'Al escribir su correo acepta los documentos de ',
  bfcmDisclaimer1: 'y recibir nuestras ofertas por correo. Puede cancelar cuando quiera.',
  fareAlertDescription: 'Le escribiremos cuando cambie el precio de',
};
