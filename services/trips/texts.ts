/*
 * Holds the texts for trips in three languages and picks one set per request. The English set
 * defines the shape that the Spanish and French sets must have, and it is also the fallback.
 * `textsFor` returns the shared object itself, not a copy, so callers must not change it.
 */
import type { ServiceRequest } from '../router';

/**
 * A new text starts here and then has to be added to the other two languages. `rideMeet` and the
 * `long` texts contain HTML, so their tags must stay balanced in translation. The cast on `seats`
 * allows a lookup by any number: code 1 has no entry and gives undefined, which the seat map turns
 * into an empty description.
 */
const en = {
  locale: 'en-US',
  booked: 'Your trip is booked',
  bookingNumber: 'Booking number',
  travelers: 'Travelers',
  total: 'Total',
  toTrip: 'To my trip',
  findTrip: 'Find my booking by email',
  /** Texts for changes and refunds that the fare includes (F), sells (C) or does not offer (D). */
  changes: { F: 'Free changes', C: 'Changes for a fee', D: 'No changes' },
  refund: { F: 'Refundable', C: 'Refund for a fee', D: 'No refund' },
  personalItem: 'Personal item',
  carryOn: 'Carry-on bag',
  checkedBag: 'First checked bag',
  hotelCancel: 'Free cancellation until two days before check-in. After that the first night is charged.',
  rideCancel: 'Free of charge until 24 hours before the pick-up.',
  rideMeet: '<p>Your driver waits <b>at arrivals</b> with a sign that bears your name.</p>',
  englishDriver: 'A driver who speaks English',
  rideTracking: 'You can follow the ride on your phone',
  automatic: 'Automatic',
  airConditioning: 'Air conditioning',
  rentalDesk: 'In terminal',
  rentalCenter: 'Terminal 1, car rental center',
  passportRefused: 'The airline did not accept the passport.',
  amenities: ['Free Wi-Fi', 'Breakfast'],
  refundLines: { fare: 'Fare', taxes: 'Taxes and fees' },
  seats: { 3: 'Extra legroom seat', 2: 'Preferred seat', 0: 'Standard seat' } as Record<number, string>,
  seatLegends: {
    MCE: 'Extra legroom',
    PS: 'Preferred seat',
    AS: 'Available seat',
    SS: 'Selected seat',
    PAS: 'Your seat',
  },
  extras: {
    ESIM: {
      name: 'Travel eSIM',
      short: 'Data from the moment you land',
      long: '<p>1.5 GB for two weeks. Works in 120 countries.</p>',
    },
    SmartDelay: {
      name: 'Flight delay protection',
      short: 'A lounge when your flight is late',
      long: '<p>Wait in a lounge when your flight is an hour late. Everybody on the booking is let in.</p>',
    },
  },
};
/**
 * Derived from the English object, whose strings have the general type `string`, so translations
 * can differ in wording but not in keys. A key that is missing in another language is a compile
 * error, except in `seats`, where the cast hides it.
 */
export type Texts = typeof en;

/**
 * The codes in `seats` have to be kept equal to the English ones by hand. `amenities` is typed as
 * a plain list of strings, so the compiler does not notice if one language has fewer entries.
 */
const es: Texts = {
  locale: 'es-US',
  booked: 'Tu viaje está reservado',
  bookingNumber: 'Número de reserva',
  travelers: 'Viajeros',
  total: 'Total',
  toTrip: 'Ver mi viaje',
  findTrip: 'Buscar mi reserva por correo electrónico',
  changes: { F: 'Cambios gratis', C: 'Cambios con cargo', D: 'Sin cambios' },
  refund: { F: 'Reembolsable', C: 'Reembolso con cargo', D: 'Sin reembolso' },
  personalItem: 'Artículo personal',
  carryOn: 'Equipaje de mano',
  checkedBag: 'Primera maleta documentada',
  hotelCancel: 'Cancelación gratuita hasta dos días antes de la llegada. Después se cobra la primera noche.',
  rideCancel: 'Sin costo hasta 24 horas antes de la recogida.',
  rideMeet: '<p>El conductor te espera <b>en llegadas</b> con un cartel con tu nombre.</p>',
  englishDriver: 'Un conductor que habla inglés',
  rideTracking: 'Puedes seguir el viaje en tu teléfono',
  automatic: 'Automático',
  airConditioning: 'Aire acondicionado',
  rentalDesk: 'En la terminal',
  rentalCenter: 'Terminal 1, centro de alquiler de autos',
  passportRefused: 'La aerolínea no aceptó el pasaporte.',
  amenities: ['Wi-Fi gratis', 'Desayuno'],
  refundLines: { fare: 'Tarifa', taxes: 'Impuestos y cargos' },
  seats: { 3: 'Asiento con más espacio', 2: 'Asiento preferente', 0: 'Asiento estándar' } as Record<
    number,
    string
  >,
  seatLegends: {
    MCE: 'Más espacio',
    PS: 'Asiento preferente',
    AS: 'Asiento disponible',
    SS: 'Asiento elegido',
    PAS: 'Tu asiento',
  },
  extras: {
    ESIM: {
      name: 'eSIM de viaje',
      short: 'Datos desde que aterrizas',
      long: '<p>1.5 GB durante dos semanas. Funciona en 120 países.</p>',
    },
    SmartDelay: {
      name: 'Protección por retraso',
      short: 'Una sala VIP si tu vuelo se retrasa',
      long: '<p>Espera en una sala VIP si tu vuelo se retrasa una hora. Entran todos los de la reserva.</p>',
    },
  },
};

/**
 * The non-breaking spaces are written as escapes because they would look like ordinary spaces in
 * the source. They belong to the text: `total` has six characters here, and a comparison with
 * plain "Total" fails. The typographic apostrophes need no escaping inside single quotes. Numbers
 * inside the texts follow French usage too, as in "1,5 Go".
 */
const fr: Texts = {
  locale: 'fr-CA',
  booked: 'Votre voyage est réservé',
  bookingNumber: 'Numéro de réservation',
  // Ends with a non-breaking space, since a colon follows, and French puts a space before it.
  travelers: 'Voyageurs\u00a0',
  total: 'Total\u00a0',
  toTrip: 'Voir mon voyage',
  findTrip: 'Trouver ma réservation par courriel',
  changes: { F: 'Modifications gratuites', C: 'Modifications payantes', D: 'Non modifiable' },
  refund: { F: 'Remboursable', C: 'Remboursement payant', D: 'Non remboursable' },
  personalItem: 'Article personnel',
  carryOn: 'Bagage de cabine',
  checkedBag: 'Premier bagage enregistré',
  hotelCancel:
    'Annulation gratuite jusqu’à deux jours avant l’arrivée. Ensuite, la première nuit est facturée.',
  rideCancel: 'Sans frais jusqu’à 24 heures avant la prise en charge.',
  rideMeet: '<p>Votre chauffeur vous attend <b>aux arrivées</b> avec une pancarte à votre nom.</p>',
  englishDriver: 'Un chauffeur qui parle anglais',
  rideTracking: 'Vous pouvez suivre le trajet sur votre téléphone',
  automatic: 'Automatique',
  airConditioning: 'Climatisation',
  rentalDesk: 'Dans l’aérogare',
  rentalCenter: 'Aérogare 1, centre de location de voitures',
  passportRefused: 'La compagnie n’a pas accepté le passeport.',
  amenities: ['Wi-Fi gratuit', 'Petit-déjeuner'],
  refundLines: { fare: 'Tarif', taxes: 'Taxes et frais' },
  seats: { 3: 'Siège avec espace supplémentaire', 2: 'Siège privilégié', 0: 'Siège standard' } as Record<
    number,
    string
  >,
  seatLegends: {
    MCE: 'Plus d’espace',
    PS: 'Siège privilégié',
    AS: 'Siège libre',
    SS: 'Siège choisi',
    PAS: 'Votre siège',
  },
  extras: {
    ESIM: {
      name: 'eSIM de voyage',
      short: 'Des données dès l’atterrissage',
      long: '<p>1,5 Go pendant deux semaines. Fonctionne dans 120 pays.</p>',
    },
    SmartDelay: {
      name: 'Protection en cas de retard',
      short: 'Un salon si votre vol est en retard',
      long: '<p>Attendez dans un salon si votre vol a une heure de retard. Tous les voyageurs y entrent.</p>',
    },
  },
};

/**
 * Only cookies and headers are needed, so a caller without a complete request can use this as
 * well.
 */
export function textsFor({ cookies, headers }: Pick<ServiceRequest, 'cookies' | 'headers'>): Texts {
  // The first source that is not empty decides alone: the cookie, then the `culture` header, then
  // the browser's languages. A cookie "de" therefore gives English even if the browser asks for
  // French. The final empty string keeps the calls below valid when all three are absent.
  const culture = (cookies.culture || headers.culture || headers['accept-language'] || '').toLowerCase();
  // Only the beginning is compared, so the region does not matter: "es-MX" gets the Spanish texts.
  // A browser list such as "en-US,es;q=0.8" gives English, since later entries are not considered.
  if (culture.startsWith('es')) return es;
  return culture.startsWith('fr') ? fr : en;
}
