import { writeClock } from '../../common/time/moments';
import type { CarDealsResponse, CarSearchCriteria } from '../carRecords';

type Clock = readonly [year: number, month: number, day: number, hour: number, minute: number];

const AS_SEARCHED = /^(\d{1,2})\/(\d{1,2})\/(\d{4})\s+(\d{1,2}):(\d{2})(?::\d{2})?\s*([AP])M$/i;
const AS_SENT = /^(\d{4})-(\d{2})-(\d{2})[T ](\d{2}):(\d{2})/;

/** Parses the local time at the rental desk. Neither format contains a time zone. */
function readClock(text = ''): Clock | undefined {
  const searched = AS_SEARCHED.exec(text.trim());
  if (searched) {
    const [month = 0, day = 0, year = 0, hour = 0, minute = 0] = searched.slice(1, 6).map(Number);
    return [year, month, day, (hour % 12) + (searched[6]?.toUpperCase() === 'P' ? 12 : 0), minute];
  }
  const sent = AS_SENT.exec(text.trim());
  return sent ? (sent.slice(1).map(Number) as unknown as Clock) : undefined;
}

/** True if two times are the same minute, in whichever format. */
export function areDateTimesEqual(first?: string, second?: string): boolean {
  const [one, other] = [readClock(first), readClock(second)];
  return one && other ? one.every((part, index) => part === other[index]) : first === second;
}

/** True if the loaded cars belong to a search for other places or times. */
export function hasSearchChanged(
  search: CarSearchCriteria | undefined,
  deals: CarDealsResponse | null | undefined,
): boolean {
  const found = deals?.SearchDetail;
  return (
    search?.PickupLocationComponent !== found?.PickUpLocationCode ||
    search?.DropoffLocationComponent !== found?.DropOffLocationCode ||
    !areDateTimesEqual(search?.PickupDateTime, found?.PickUpDateTime) ||
    !areDateTimesEqual(search?.DropOffDateTime, found?.DropOffDateTime)
  );
}

/** Formats a time as "Fri, Feb 21, 2025 / 10:21 PM". */
export function writeMoment(text?: string): string {
  const clock = readClock(text);
  if (!clock) return text ?? '';
  const [year, month, day, hour, minute] = clock;
  return writeClock(new Date(Date.UTC(year, month - 1, day, hour, minute)), 'ddd, MMM DD, YYYY / hh:mm A');
}
