import type { GroupTexts } from '../texts';

export const listingNoticeTexts: GroupTexts<'ListingResources'> = {
  SoldOutMsg1: 'Esta tarifa se acaba de agotar',
  SoldOutPopDesc:
    'Las buenas tarifas duran poco. Podemos buscar las mejores que quedan o ayudarte por teléfono.',
  SoldOutMsg2: 'Las buenas tarifas duran poco. Elige otro vuelo.',
  CallUs: 'Llámanos:',
  CallCenterTime: 'estamos para ayudarte',

  ResultsIncludeOthers:
    'Los resultados ahora incluyen opciones más baratas en otras fechas o desde aeropuertos cercanos.',
  LowerPriceOptions: 'Opciones más baratas',
  OthersMaySave: 'Estas opciones pueden ahorrarte más que los resultados de tu búsqueda.',
  OthersFound: 'Encontramos opciones más baratas en otras fechas o desde aeropuertos cercanos',
  PriceFrom: 'Desde',
  Undo: 'Deshacer',
  ShowAll: 'Ver todo',
  PhoneUs: 'Teléfono',
  Promotions: 'Promociones',
  PromoTerms: 'Términos y condiciones',
  FirstAppOffer: 'En tu primera reserva en la app, hasta %s de descuento en nuestros cargos de vuelos',
  UsePromoCode: '¡Muy bien! Usa el código %s',
  CopyCode: 'Copiar código: %s',
  CopyShort: 'Copiar',
  PromoLearnMore: 'Más información',
  BetterPrice: '¿Encontraste un mejor precio?',
  BetterPriceText: '¡Cuéntanos y haremos todo lo posible por mejorarlo!',
  KnowMore: 'Más información',
  LetUsKnow: 'Cuéntanos aquí',
  PromoCode: 'Obtener un código',
  SaveInstantly: 'Ahorra en este viaje',
  TakeUpToText: 'Hasta',
  Off: 'de descuento',
  UMNCouponText: 'Para niños que viajan solos:',
  ApplyText: 'Aplicar',
  Nicework: '¡Muy bien!',
  PromocodeText1: 'Tu código',
  Checkout: 'se aplicará al pagar.',
  // The screen adds the closing "!".
  Great: '¡Muy bien',
  AppliedCheckout: 'se aplicará al pagar.',
};
