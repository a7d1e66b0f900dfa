import type { GroupTexts } from '../texts';

export const listingNoticeTexts: GroupTexts<'ListingResources'> = {
  SoldOutMsg1: 'Esta tarifa se acaba de agotar',
  SoldOutPopDesc:
    'Las buenas tarifas duran poco. Podemos buscar las mejores que quedan o ayudarte por teléfono.',
  SoldOutMsg2: 'Las buenas tarifas duran poco. Elige otro vuelo.',
  CallUs: 'Llámanos:',
  CallCenterTime: 'estamos para ayudarte',

  PromoCode: 'Obtener un código',
  SaveInstantly: 'Ahorra en este viaje',
  TakeUpToText: 'Hasta',
  Off: 'de descuento',
  UMNCouponText: 'Para niños que viajan solos:',
  ApplyText: 'Aplicar',
  Nicework: '¡Muy bien!',
  PromocodeText1: 'Tu código',
  Checkout: 'se aplicará al pagar.',
  Great: 'Muy bien',
  AppliedCheckout: 'se aplicará al pagar.',
};
