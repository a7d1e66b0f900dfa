// Airline codes for meals and assistance, by their names in the checkout.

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

/** Code for "no meal" or "no assistance". */
export const NONE = '_Default';
export const mealCodes = Object.values(meals);
export const requestCodes = Object.values(requests);

/** Converts the checkout's name of a meal to the airline's code. Codes stay as they are. */
export const mealCode = (name = '') => meals[name] ?? (mealCodes.includes(name) ? name : '');
export const requestCode = (name = '') => requests[name] ?? (requestCodes.includes(name) ? name : '');
