// Destinations where the monthly promo codes apply. Each list serves four months of the year.
export const janApplicableCodeList = [
  'MIA MCO TPA FLL RSW PHX LAS SAN HNL OGG',
  'CUN PVR SJD MBJ PUJ NAS AUA SJU STT GCM',
].flatMap((codes) => codes.split(' '));
export const febApplicableCodeList = [
  'JFK LGA EWR BOS PHL DCA ORD DEN SLC SEA',
  'LHR CDG FCO MAD BCN LIS AMS DUB ATH FRA',
].flatMap((codes) => codes.split(' '));
export const marApplicableCodeList = [
  'LAX SFO PDX AUS DFW IAH MSY BNA ATL CLT',
  'YYZ YVR YUL NRT ICN BKK DEL MNL SYD GRU',
].flatMap((codes) => codes.split(' '));

const groups: [months: RegExp, destinations: string[]][] = [
  [/jan|apr|jul|oct/i, janApplicableCodeList],
  [/feb|may|aug|nov/i, febApplicableCodeList],
  [/mar|jun|sep|dec/i, marApplicableCodeList],
];

/** Returns whether a monthly promo code applies to a destination, or undefined if the code names no month. */
export function checkMonthlyEligibility(code: string, destination = ''): boolean | undefined {
  const group = groups.find(([months]) => months.test(code));
  return group?.[1].includes(destination.toUpperCase());
}
