/*
 * Builds the promotions that the host offers to the flight results and puts them into the store
 * shared with the app. `promotion` shapes each entry from short texts per culture, and `settings`
 * collects the entries with their styles as the initial state. `makeStore` hands the reducer to
 * `nativeStore` and publishes the result as `AIR_STORE`.
 */
import type { UnknownAction } from 'redux';
import type { HostPromotions, Promotion } from '../src/flight/listing/notices/hostPromotions';

/**
 * The `#cur-date#` mark is not filled in here, and neither is the `## ##` in the offers. Both are
 * passed on as they are.
 */
const TERMS = 'For flights booked until #cur-date#. The saving is taken off our service fees.';

/**
 * The three texts of a culture are matched by position: offer, button label, then the message
 * after copying. The first colour fills the banner and the second colours the label of the copy
 * button, which has a white ground in `listingPromoStyle`.
 */
const promotion = (
  code: string,
  amount: number,
  category: string,
  colors: [ground: string, button: string],
  texts: { [culture: string]: [offer: string, copy: string, copied: string] },
): Promotion => ({
  code,
  amount,
  category,
  content: Object.fromEntries(
    Object.entries(texts).map(([culture, [text, copyButtonText, thanksmessage]]) => [
      culture,
      { text, copyButtonText, thanksmessage, learnMore: TERMS },
    ]),
  ),
  jsonStyleObj: {
    mainBannerContainer: { backgroundColor: colors[0] },
    promoTextView1: { color: 'white', fontSize: 17, lineHeight: 24, fontWeight: 'bold' },
    promoTextDiscount: { color: '#ffd9a8', fontSize: 22 },
    codeCopyBotton: { color: colors[1], fontSize: 15, fontWeight: 'bold' },
  },
});

/**
 * For "APP10" this gives the offer, "Copy Code: APP10" and "Nice work! Use promo code APP10", in
 * the order that `promotion` expects.
 */
const inEnglish = (offer: string, code: string): [string, string, string] => [
  offer,
  `Copy Code: ${code}`,
  `Nice work! Use promo code ${code}`,
];

/** Promotions for the flight results, as a host with its own store provides them. */
const settings: HostPromotions = {
  listingPromoData: [
    promotion('WELCOME20', 20, 'domestic international', ['#5b2a86', '#5b2a86'], {
      'en-us': inEnglish('Welcome! Take ## ## off this trip', 'WELCOME20'),
      'en-ca': inEnglish('Welcome! Take ## ## off this trip', 'WELCOME20'),
      'fr-ca': [
        'Bienvenue! ## ## de rabais sur ce voyage',
        'Copier\u00a0: WELCOME20',
        'Bravo! Utilisez WELCOME20',
      ],
      'es-us': ['¡Hola! ## ## de descuento en este viaje', 'Copiar: WELCOME20', '¡Muy bien! Usa WELCOME20'],
    }),
    promotion('APP10', 10, 'domestic', ['#0b4a8f', '#0b4a8f'], {
      'en-us': inEnglish('First time in the app? Take ## ## off our fees', 'APP10'),
      'en-ca': inEnglish('First time in the app? Take ## ## off our fees', 'APP10'),
      'fr-ca': ['Première fois dans l’app? ## ## de rabais', 'Copier\u00a0: APP10', 'Bravo! Utilisez APP10'],
      'es-us': ['¿Primera vez en la app? ## ## de descuento', 'Copiar: APP10', '¡Muy bien! Usa APP10'],
    }),
  ],
  listingPromoStyle: {
    mainOuterContainerStyle: { height: 160, alignSelf: 'center' },
    mainOuterContainerWidth: 0.96,
    mainBannerContainerWidth: 0.96,
    bannerContainerStyle: { flex: 1, padding: 16, borderRadius: 12, overflow: 'hidden' },
    copyButtonStyle: {
      minHeight: 44,
      borderRadius: 8,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'white',
    },
    copyButtonContainerWidth: 0.6,
  },
  slickListingPromoStyle: { autoplay: false },
};

type Change = UnknownAction & { payload?: Promotion[] };

/**
 * An update replaces the whole list and keeps the styles. For other actions the same object is
 * returned, so that subscribers see no change.
 */
function globalSettingsReducer(state: HostPromotions = settings, { type, payload }: Change): HostPromotions {
  return type === 'UPDATE_LISTING_PROMOS_DATA' ? { ...state, listingPromoData: payload } : state;
}

/**
 * `nativeStore` must be defined before this call. The shorthand makes the function's name the key
 * of the reducer, so renaming the function would rename the key as well.
 */
export function makeStore(): void {
  globalThis.AIR_STORE = globalThis.nativeStore(null, { globalSettingsReducer }).store;
}
