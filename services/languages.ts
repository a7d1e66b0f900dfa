/*
 * Translates service answers from English into French or Spanish. The culture cookie selects a
 * table of words, and translate walks through the answer, changing only strings in fields known to
 * hold text for travellers, so that codes stay intact. Texts are looked up whole, by their exact
 * English wording; a changed original therefore needs a changed key here. For other cultures the
 * answer passes through untouched.
 */
import { airports, countryName } from './data/airports';
import type { ServiceRequest } from './router';

type Words = Readonly<Record<string, string>>;

/**
 * Maps the English country name to the one in the given language, falling back to the country
 * code. Several airports in one country produce the same entry, which is harmless as the later one
 * simply replaces it.
 */
function countriesIn(language: string): Words {
  const names = new Intl.DisplayNames(language, { type: 'region' });
  return Object.fromEntries(
    airports.map(({ country }) => [countryName(country), names.of(country) ?? country]),
  );
}

/** Texts of the flight services by their English original. What is missing here is a name and stays as it is. */
const french: Words = {
  ...countriesIn('fr'),
  Baggage: 'Bagages',
  Seat: 'Siège',
  Flexibility: 'Souplesse',
  'Personal item': 'Article personnel',
  'Carry on bag': 'Bagage de cabine',
  'Checked bag': 'Bagage enregistré',
  'Seat choice': 'Choix du siège',
  Changes: 'Changements',
  Refund: 'Remboursement',
  'Extra legroom': 'Plus de place pour les jambes',
  'Available seat': 'Siège libre',
  'Preferred seat': 'Siège privilégié',
  'Selected seat': 'Siège choisi',
  'Extra Legroom Seat': 'Siège avec plus de place',
  'Preferred Seat': 'Siège privilégié',
  'Standard Seat': 'Siège standard',
  'Exit row seat': 'Siège près d’une sortie',
  'Whoever sits here must:': 'La personne assise ici doit :',
  'travel as an adult': 'voyager en tant qu’adulte',
  'be able to open the exit': 'pouvoir ouvrir la sortie',
  'understand the crew': 'comprendre l’équipage',
  'The crew may move travelers who do not.': 'L’équipage peut déplacer toute autre personne.',
  'By choosing this seat you agree.': 'En choisissant ce siège, vous acceptez ces conditions.',
  'Sit where you like': 'Prenez la place que vous aimez',
  'Keep your party together': 'Restez ensemble',
  'Window seat': 'Siège côté hublot',
  'Aisle seat': 'Siège côté couloir',
  'Exit row': 'Rangée de sortie',
  '1 carry-on bag (7 kg)': '1 bagage de cabine (7 kg)',
  '1 bag (23 kg)': '1 bagage (23 kg)',
  '2 bags (23 kg)': '2 bagages (23 kg)',
  'Air conditioning': 'Climatisation',
  Automatic: 'Automatique',
  'In terminal': 'Dans l’aérogare',
  'Free of charge until 24 hours before pick-up.': 'Sans frais jusqu’à 24 heures avant la prise en charge.',
  'Transportation tax': 'Taxe de transport',
  'Security fee': 'Frais de sûreté',
  'Airport charge': 'Redevance d’aéroport',
  Economy: 'Économique',
  'Premium Economy': 'Économique privilège',
  Business: 'Affaires',
  First: 'Première',
  Compact: 'Compacte',
  Midsize: 'Intermédiaire',
  SUV: 'VUS',
  Minivan: 'Minifourgonnette',
  'or similar': 'ou similaire',
  'Standard car': 'Voiture standard',
};

/**
 * Needs the same keys as the French table wherever the Spanish differs from the English. SUV and
 * Minivan have no entry here, so they stay as they are.
 */
const spanish: Words = {
  ...countriesIn('es'),
  Baggage: 'Equipaje',
  Seat: 'Asiento',
  Flexibility: 'Flexibilidad',
  'Personal item': 'Artículo personal',
  'Carry on bag': 'Equipaje de mano',
  'Checked bag': 'Maleta documentada',
  'Seat choice': 'Elección de asiento',
  Changes: 'Cambios',
  Refund: 'Reembolso',
  'Extra legroom': 'Más espacio para las piernas',
  'Available seat': 'Asiento libre',
  'Preferred seat': 'Asiento preferente',
  'Selected seat': 'Asiento elegido',
  'Extra Legroom Seat': 'Asiento con más espacio',
  'Preferred Seat': 'Asiento preferente',
  'Standard Seat': 'Asiento estándar',
  'Exit row seat': 'Asiento junto a una salida',
  'Whoever sits here must:': 'Quien se sienta aquí debe:',
  'travel as an adult': 'viajar como adulto',
  'be able to open the exit': 'poder abrir la salida',
  'understand the crew': 'entender a la tripulación',
  'The crew may move travelers who do not.': 'La tripulación puede reubicar a quien no cumpla.',
  'By choosing this seat you agree.': 'Al elegir este asiento aceptas estas condiciones.',
  'Sit where you like': 'Siéntate donde quieras',
  'Keep your party together': 'Viajen juntos',
  'Window seat': 'Asiento de ventana',
  'Aisle seat': 'Asiento de pasillo',
  'Exit row': 'Fila de salida',
  '1 carry-on bag (7 kg)': '1 equipaje de mano (7 kg)',
  '1 bag (23 kg)': '1 maleta (23 kg)',
  '2 bags (23 kg)': '2 maletas (23 kg)',
  'Air conditioning': 'Aire acondicionado',
  Automatic: 'Automático',
  'In terminal': 'En la terminal',
  'Free of charge until 24 hours before pick-up.': 'Sin cargo hasta 24 horas antes de la recogida.',
  'Transportation tax': 'Impuesto de transporte',
  'Security fee': 'Cargo de seguridad',
  'Airport charge': 'Tasa de aeropuerto',
  Economy: 'Económica',
  'Premium Economy': 'Económica prémium',
  Business: 'Ejecutiva',
  First: 'Primera',
  Compact: 'Compacto',
  Midsize: 'Intermedio',
  'or similar': 'o similar',
  'Standard car': 'Auto estándar',
};

/** Fields with texts for travellers. The same word in another field is a code. */
const TEXT_FIELDS =
  /^(GroupName|Description|Title|(Sub)?(Header|Footer)|TermConditions|Benefits|RentalDeskLocation|CancellationPolicy|MCE|AS|PS|SS|Name|TypeName|DescriptionName|RegionName|(Departure|Arrival)CountryName|\w+Description)$/;

/**
 * Must be a key in both tables, since translateText relies on finding a translation for it.
 */
const SIMILAR = 'or similar';

/** Translates a text. If the original is in capitals, so is the translation. */
function translateText(text: string, translations: Words): string {
  // Only the ending is translated; the car name before it stays: "Sedan or similar" becomes "Sedan
  // ou similaire".
  if (text.endsWith(` ${SIMILAR}`)) return text.replace(SIMILAR, translations[SIMILAR]!);
  // An exact match comes first, which is how "SUV" becomes "VUS" in French although it is in
  // capitals. Text in mixed case without a match is returned unchanged.
  if (translations[text] || text !== text.toUpperCase()) return translations[text] ?? text;
  // "CARRY ON BAG" is looked up as "Carry on bag" and gives "BAGAGE DE CABINE". Unknown text in
  // capitals comes back as it was.
  return (translations[text.charAt(0) + text.slice(1).toLowerCase()] ?? text).toUpperCase();
}

/**
 * Here field is the name of the property that holds the value. Array items inherit the name of
 * their array, so a list of strings under Benefits is translated, while a bare string at the top
 * has no name and is not. Objects are rebuilt from their own properties, which leaves the input
 * unchanged but suits only plain JSON data.
 */
function translate(value: unknown, translations: Words, field = ''): unknown {
  if (typeof value === 'string') return TEXT_FIELDS.test(field) ? translateText(value, translations) : value;
  if (Array.isArray(value)) return value.map((item) => translate(item, translations, field));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, one]) => [name, translate(one, translations, name)]),
  );
}

/**
 * Only the start counts, in either case: "fr-CA" and "FR" both select French. Undefined means that
 * the text stays in English, also when there is no cookie.
 */
function wordsOf(culture = ''): Words | undefined {
  if (/^fr/i.test(culture)) return french;
  return /^es/i.test(culture) ? spanish : undefined;
}

export function translateResponse({ cookies }: Pick<ServiceRequest, 'cookies'>, body: unknown): unknown {
  const translations = wordsOf(cookies.culture);
  return translations ? translate(body, translations) : body;
}

/** Translates a single text, for services that write their other texts themselves. */
export function translateTo(culture: string, text: string): string {
  // No field name is checked here, so the caller must pass text and not a code: "Seat" with es-US
  // gives "Asiento".
  const translations = wordsOf(culture);
  return translations ? translateText(text, translations) : text;
}
