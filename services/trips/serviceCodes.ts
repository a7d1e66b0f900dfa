// Meals and help as the airlines code them, by the names that the checkout has for them.

const meals: Record<string, string> = {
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
};
const requests: Record<string, string> = {
  BLINDPASSENGER: 'BLND',
  BASSINETFORINFANT: 'BSCT',
  DEAFPASSENGER: 'DEAF',
  STRETCHERASSISTANCE: 'STCR',
  WHEELCHAIRMUSTBECARRIED: 'WCHC',
  WHEELCHAIRCANWALKUPSTAIRS: 'WCHR',
  WHEELCHAIRCANWALKTOSEAT: 'WCHS',
};

/** Stands for no meal or no help. */
export const NONE = '_Default';
export const mealCodes = Object.values(meals);
export const requestCodes = Object.values(requests);

/** The airline's code for a choice of the checkout; a code stays as it is. */
export const mealCode = (name = '') => meals[name] ?? (mealCodes.includes(name) ? name : '');
export const requestCode = (name = '') => requests[name] ?? (requestCodes.includes(name) ? name : '');
