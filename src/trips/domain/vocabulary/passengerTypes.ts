/** Passenger types as numbered by the seat services. */
export const PaxType = {
  NONE: 0,
  ADULT: 1,
  CHILD: 2,
  INFANT: 3,
  SENIOR: 4,
  YOUTH: 5,
  INFANT_ON_SEAT: 6,
  INFANT_IN_LAP: 7,
  MILITARY: 8,
  STUDENT: 9,
  ALL: 10,
  KID: 11,
} as const;

/** Passenger types as written in bookings and seat maps. */
export const PaxTypeStr = {
  NONE: 'NONE',
  ADULT: 'ADULT',
  CHILD: 'CHILD',
  INFANT: 'INFANT',
  SENIOR: 'SENIOR',
  YOUTH: 'YOUTH',
  INFANT_ON_SEAT: 'INFANTONSEAT',
  INFANT_IN_LAP: 'INFANTINLAP',
  MILITARY: 'MILITARY',
  STUDENT: 'STUDENT',
  ALL: 'ALL',
  KID: 'KID',
} as const;

/** Passenger types as written in some other records. Infants on a seat or on a lap have no such form. */
export const PaxTypeStrCapitalized = {
  NONE: 'None',
  ADULT: 'Adult',
  CHILD: 'Child',
  INFANT: 'Infant',
  SENIOR: 'Senior',
  YOUTH: 'Youth',
  MILITARY: 'Military',
  STUDENT: 'Student',
  KID: 'Kid',
} as const;

/** Returns the label of a passenger type, or an empty string for types that are not sold. */
export function getPaxTypeStr(type?: string): string {
  const texts = globalThis.iLn.SelfServeResources;
  switch (type) {
    case PaxTypeStr.ADULT:
    case PaxTypeStrCapitalized.ADULT:
      return texts.AdultPax;
    case PaxTypeStr.CHILD:
    case PaxTypeStrCapitalized.CHILD:
      return texts.ChildPax;
    case PaxTypeStr.INFANT_IN_LAP:
      return texts.InfantInLapPax;
    case PaxTypeStr.INFANT_ON_SEAT:
      return texts.InfantOnSeatPax;
    case PaxTypeStr.KID:
    case PaxTypeStrCapitalized.KID:
      return texts.KidPax;
    case PaxTypeStr.SENIOR:
    case PaxTypeStrCapitalized.SENIOR:
      return texts.SeniorPax;
    case PaxTypeStr.YOUTH:
    case PaxTypeStrCapitalized.YOUTH:
      return texts.YouthPax;
    default:
      return '';
  }
}
