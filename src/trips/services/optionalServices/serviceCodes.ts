import { named } from '../../../common/records/named';
import { mealOptions } from '../../../common/tables/meals';
import type { Option } from '../../../common/tables/option';
import { SPECIALSERVICE_OPTIONS } from '../../../common/tables/travellerOptions';

export const OptionalServiceType = named('MEAL_PREFERENCE', 'SPECIAL_REQUEST', 'FREQUENT_FLYER');
export type OptionalServiceType = keyof typeof OptionalServiceType;

/** Meal codes of the airlines. "_Default" requests nothing. */
export const MealPreferencesValues = {
  NOMEALSERVICENEEDED: '_Default',
  ASIANVEGMEAL: 'AVML',
  INFBABYFOOD: 'BBML',
  BLANDMEAL: 'BLML',
  CHILDMEAL: 'CHML',
  DIABETICMEAL: 'DBML',
  GLUTENFREE: 'GFML',
  HIGHFIBERMEAL: 'HFML',
  HINDU: 'HNML',
  KOSHER: 'KSML',
  LOWCALORIE: 'LCML',
  LOWCARBOHYDRATE: 'LCRB',
  LOWCHOLESFAT: 'LFML',
  LOWPROTEIN: 'LPML',
  LOWSODIUM: 'LSML',
  MUSLIMMEAL: 'MOML',
  NONLACTOSE: 'NLML',
  NOSALTMEAL: 'NSML',
  ORIENTAL: 'ORML',
  PEANUTFREEMEAL: 'PFML',
  LOWPURINEMEAL: 'PRML',
  RAWVEGETARIAN: 'RVML',
  SEAFOODMEAL: 'SFML',
  SPECREQUEST: 'SPML',
  VEGETARIAN: 'VGML',
  VEGLACTOOVO: 'VLML',
} as const;

export const SpecialRequestsValues = {
  NOSPECIALSERVICENEEDED: '_Default',
  BLINDPASSENGER: 'BLND',
  BASSINETFORINFANT: 'BSCT',
  DEAFPASSENGER: 'DEAF',
  STRETCHERASSISTANCE: 'STCR',
  WHEELCHAIRMUSTBECARRIED: 'WCHC',
  WHEELCHAIRCANWALKUPSTAIRS: 'WCHR',
  WHEELCHAIRCANWALKTOSEAT: 'WCHS',
} as const;

/** Maps the airlines' codes to the checkout's texts, in the order in which they are offered. */
const labels = (
  codes: Readonly<Record<string, string>>,
  options: readonly Option<string>[],
): Readonly<Record<string, string>> =>
  Object.fromEntries(
    Object.entries(codes).map(([name, code]) => [
      code,
      options.find(({ value }) => value === name)?.text ?? '',
    ]),
  );

export const MealPreferencesLabel = labels(MealPreferencesValues, mealOptions('classic'));
export const SpecialRequestsLabel = labels(SpecialRequestsValues, SPECIALSERVICE_OPTIONS);

/** Longer values are truncated on a passenger's tile. */
export const MAX_VISIBLE_CHARACTERS = 20;
