import { MAIN_PORTAL } from '../../common/tables/portals';
import { type Languages, textsFor } from '.';
import { CarResources } from './en-us/CarResources';
import { carOfferTexts } from './en-us/carOfferTexts';
import { HotelResources } from './en-us/HotelResources';
import { CarResources as spanishCars } from './es-us/CarResources';
import { carOfferTexts as spanishCarOffer } from './es-us/carOfferTexts';
import { HotelResources as spanishHotels } from './es-us/HotelResources';
import { CarResources as frenchCars } from './fr-ca/CarResources';
import { carOfferTexts as frenchCarOffer } from './fr-ca/carOfferTexts';
import { HotelResources as frenchHotels } from './fr-ca/HotelResources';

// Texts for the web site's own hotel and car components. The phone app shows only those of `CarResources`, so the
// others are not part of `iLn`.

type Texts<English> = { [Text in keyof English]: string };

function getCurrentTexts<English extends object>(group: Languages & { english: English }): Texts<English> {
  const ofPortal = (portal: number) => textsFor(globalThis.culture ?? '', portal, group);
  return { ...ofPortal(MAIN_PORTAL), ...ofPortal(globalThis.PORTAL_ID) } as Texts<English>;
}

export const hotelComponentTexts = () =>
  getCurrentTexts({ english: HotelResources, spanish: spanishHotels, french: frenchHotels });

export const carComponentTexts = () =>
  getCurrentTexts({
    english: { ...carOfferTexts, ...CarResources },
    spanish: { ...spanishCarOffer, ...spanishCars },
    french: { ...frenchCarOffer, ...frenchCars },
  });
