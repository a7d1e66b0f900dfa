// Where the promo codes of the months count: four months a list.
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

/** Whether a code of the month counts for a destination; undefined for a code that names no month. */
export function checkMonthlyEligibility(code: string, destination = ''): boolean | undefined {
  const group = groups.find(([months]) => months.test(code));
  return group?.[1].includes(destination.toUpperCase());
}
