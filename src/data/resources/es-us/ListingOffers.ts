import type { GroupTexts } from '../texts';

export const listingOfferTexts: GroupTexts<'ListingResources'> = {
  SoldOutMsg1: 'Esta tarifa se acaba de agotar',
  SoldOutPopDesc:
    'Las buenas tarifas duran poco. Podemos buscar las mejores que quedan o ayudarle por teléfono.',
  SoldOutMsg2: 'Las buenas tarifas duran poco. Elija otro vuelo.',
  CallUs: 'Llámenos:',
  CallCenterTime: 'estamos para ayudarle',

  PromoCode: 'Obtener un código',
  SaveInstantly: 'Ahorre en este viaje',
  TakeUpToText: 'Hasta',
  Off: 'de descuento',
  UMNCouponText: 'Para niños que viajan solos:',
  ApplyText: 'Aplicar',
  Nicework: '¡Muy bien!',
  PromocodeText1: 'Su código',
  Checkout: 'se aplicará al pagar.',
  Great: 'Muy bien',
  AppliedCheckout: 'se aplicará al pagar.',
};
