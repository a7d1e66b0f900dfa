import { logFailure } from '../../../common/safeLog';

/** Values from earlier pages that later events need. A field keeps its value until a step overwrites it. */
export type GASession = Partial<{
  AffiliateId: string;
  VqSubAffiliate: string;
  PixelCulture: string;
  DisplayCurrency: string;
  TripType: string;
  Origin: string;
  Destination: string;
  OriginCountry: string;
  OrgCountry: string;
  DestinationCountry: string;
  DesCountry: string;
  OrgCity: string;
  OrgState: string;
  OrgRegion: string;
  DesCity: string;
  DesState: string;
  DesRegion: string;
  Int_Dom: string;
  Family_Type: string;
  Route: string;
  DaysToBooking: number;
  WeeksToBooking: string;
  PropensityScore: string | null;
  NoAdults: number;
  NoSeniors: number;
  NoChildren: number;
  NoInfantsInLap: number;
  NoInfantsOnSeat: number;
  TotalPax: number;
  FlightClass: string;
  PreferedAirLine: string | null;
  RecommendedPrice: string;
  FlightResult: string;
  NearbyAirport: string;
  Airline: string;
  Price: number;
  PaymentMethod: string;
  User_Type: string;
}>;

declare global {
  var __VQ_GA_SESSION__: GASession;
}

export const gaSession = (): GASession => (globalThis.__VQ_GA_SESSION__ ??= {});

/** An undefined field keeps its previous value. */
export function updateGaSession(fields: GASession): void {
  const definedFields = Object.entries(fields).filter(([, value]) => value !== undefined);
  Object.assign(gaSession(), Object.fromEntries(definedFields));
}

/** Logs errors, so that analytics never fails its caller. */
export async function catchAndLog(name: string, report: () => void | Promise<void>): Promise<void> {
  try {
    await report();
  } catch (error) {
    logFailure(`Exception in ${name}: `, error);
  }
}
