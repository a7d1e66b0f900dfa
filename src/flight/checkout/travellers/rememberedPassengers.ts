import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../analytics/logEvent';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import type { Traveler, TravelerType } from '../../store/payment/records';
import { blankTraveler } from '../../store/payment/travelerData';
import { parseDate } from './birthDates';
import { fillBlankTravelers, isBlankTraveler } from './blankTravelers';
import { getFrequentFlyerNumber, type Passengers } from './formValues';

/** Session key of the typed travellers. They are kept while the app runs, to fill in the next fare. */
const KEY = 'travelersDetails';
const VERSION = '1.0';

type StoredPassengers = Partial<Passengers> & { version?: string; isBooked?: boolean };

export function savePaxDataIntoStorage(passengers: Passengers): void {
  const [first] = passengers.travelers;
  if (first) {
    const born = parseDate(first.BirthDate);
    if (born) addAttribute('age_now', new Date().getFullYear() - born.getFullYear());
    addAttribute('gender', first.Gender === '1' ? 'M' : 'F');
  }
  void saveInSessionStorage(KEY, { ...passengers, version: VERSION });
}

/**
 * Marks the typed travellers as booked. A member's next trip then starts with the member's profile. A guest's starts
 * with the same travellers, because no others are known.
 */
export async function markTravellersBooked(): Promise<void> {
  const stored = await getDataFromSessionStorage<StoredPassengers>(KEY);
  if (stored) await saveInSessionStorage(KEY, { ...stored, isBooked: true });
}

/** Returns a function that logs which fields were filled in, each one only once. */
function prefillLog() {
  const logged = new Set<string>();
  return ({ FirstName, LastName, BirthDate, Gender }: Traveler) => {
    const filled = { _firstName: FirstName, _lastName: LastName, _DOB: BirthDate, _gender: Gender };
    for (const [Label, value] of Object.entries(filled)) {
      if (!value || logged.has(Label)) continue;
      logged.add(Label);
      logEvent({ ...analyticsEvents.travelerPrefilled, Label });
    }
  };
}

/**
 * Returns the travellers of a fare, filled in with what was typed for an earlier one. They are matched by type, because
 * the party may have changed. Once the travellers are confirmed for this fare, the service's data is used. Before that,
 * the service only knows the member.
 */
export async function getPaxDataFromStorage(
  travelers: Traveler[],
  airlines: readonly string[] | null | undefined,
  isAlertDefault = false,
  isConfirmed = false,
): Promise<Traveler[]> {
  const stored = await getDataFromSessionStorage<StoredPassengers>(KEY);
  const storedTravelers = stored?.version === VERSION ? stored.travelers : undefined;
  if (!storedTravelers || isConfirmed || (stored?.isBooked && travelers[0]?.FirstName)) {
    return travelers.map((traveler) => ({ ...traveler, IsDealAlert: isAlertDefault }));
  }
  logEvent(analyticsEvents.travelerPrefilled);
  const report = prefillLog();
  const used: Partial<Record<TravelerType, number>> = {};
  const party = travelers.map((traveler) => {
    const isNameless = isBlankTraveler(traveler);
    const position = used[traveler.Type] ?? 0;
    const typed = storedTravelers.filter(({ Type }) => Type === traveler.Type)[position];
    if (!typed) {
      const IsDealAlert = storedTravelers[0]?.IsDealAlert ?? isAlertDefault;
      return { ...(isNameless ? traveler : blankTraveler(traveler)), IsDealAlert };
    }
    used[traveler.Type] = position + 1;
    report(typed);
    const flyer = typed.FrequentFlyerDetails;
    return {
      ...traveler,
      FirstName: typed.FirstName,
      Title: typed.Title,
      LastName: typed.LastName,
      MiddleName: typed.MiddleName,
      BirthDate: typed.BirthDate,
      Gender: typed.Gender ? String(typed.Gender) : '',
      Email: typed.Email,
      MembershipId: isNameless ? traveler.MembershipId : typed.MembershipId,
      IsDealAlert: typed.IsDealAlert,
      PassportDetails: typed.PassportDetails ?? null,
      FrequentFlyerDetails: {
        MealPreference: flyer?.MealPreference ?? '',
        SpecialRequest: flyer?.SpecialRequest ?? '',
        TSARedressNumber: flyer?.TSARedressNumber ?? '',
        KTNDetails: flyer?.KTNDetails ?? null,
        frequentFlyerNumbers: getFrequentFlyerNumber(airlines, flyer?.frequentFlyerNumbers),
      },
    };
  });
  return fillBlankTravelers(party, travelers);
}
