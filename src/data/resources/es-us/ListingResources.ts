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
  CreateFareAlertLabel: 'Crear una alerta de tarifa',
  CreateLabel: 'Crear alerta',
  EmailAddress: 'Correo electrónico',
  ErrorMsgForPromoCode: 'Escribe un correo electrónico válido.',
  NearbyUSAirportMessageSmall: 'aeropuerto cercano de EE. UU.',
  FareAlertCreated: 'Tu alerta de tarifa está lista',
  GetSpecialOffers: 'Las tarifas cambian rápido. Mira los precios más recientes para',
  PrivacyPolicy: 'Política de privacidad',
  RefreshResultText: 'Actualizar y recibir ofertas',
  RefreshResults: 'Actualizar resultados',
  StartFreshSearch: 'Continuar con mi búsqueda',
  TermsAndConditions: 'Términos y condiciones',
  bfcmDisclaimer: 'Al escribir tu correo aceptas los documentos de ',
  bfcmDisclaimer1: 'y recibir nuestras ofertas por correo. Puedes cancelar cuando quieras.',
  fareAlertDescription: 'Te escribiremos cuando cambie el precio de',
};
