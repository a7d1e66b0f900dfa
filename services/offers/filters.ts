/*
 * Derives the flight filters from a list of fares, applies a traveller's choices to that list, and
 * reports those choices in the app's format. The readers in `lists`, `times` and `longest` pull
 * the values out of a fare, and both the offered options and the test in `filterFares` use them,
 * so the two agree. A selection starts at `noSelection`, passes through `changeSelection` for each
 * change, and then goes to `filterFares`, `defaultFilter` and `selectedFilter` with the fares. No
 * state is kept here: a change gives a new selection object, and the fares are not modified.
 */
import { airlines } from '../data/airlines';
import { findAirport } from '../data/airports';
import type { Fare } from './fares';
import { minutesOf, type Trip } from './ways';

/**
 * `Price` is the lowest price among the fares that share the code, and `Count` is the number of
 * those fares.
 */
type Option = { Code: string; Text: string; Price: number; Count: number };

const alliances: Record<string, { name: string; members: string }> = {
  ST: { name: 'SkyTeam', members: 'DL,AM,AF,KL,KE,VS' },
  SA: { name: 'Star Alliance', members: 'UA,AC,LH,LX,TP,TK,SQ,NH,NZ,AV,CM' },
  OW: { name: 'oneworld', members: 'AA,AS,BA,IB,FI,QF,QR,CX,JL' },
};
/**
 * Splitting the text makes the whole code match, not a part of the list: 'DL' gives 'ST'. The
 * result is undefined for an airline in none of the lists.
 */
const allianceOf = (code: string) =>
  Object.keys(alliances).find((key) => alliances[key]!.members.split(',').includes(code));

// Values of a fare that the filters use. With two or more parts of a trip, the last one counts as the return.
const outbound = (fare: Fare): Trip => fare.trips[0]!;
/**
 * With three trips this is the third. The middle one is then ignored by the airport, time and
 * duration filters, but still counts for the stops and the flight number.
 */
const inbound = (fare: Fare): Trip | undefined => (fare.trips.length > 1 ? fare.trips.at(-1) : undefined);
const start = (trip?: Trip) => trip?.ListOfFlight[0];
const end = (trip?: Trip) => trip?.ListOfFlight.at(-1);
/**
 * The last flight ends at the destination, so its arrival is left out. Flights JFK-LHR and LHR-FCO
 * give only LHR, and a nonstop or missing trip gives an empty list.
 */
const stopovers = (trip?: Trip) =>
  trip?.ListOfFlight.slice(0, -1).map((flight) => flight.ArrivalAirport) ?? [];
/**
 * The longest single layover of the trip, not the sum. The leading 0 keeps the result finite when
 * there is no trip, because `Math.max` of nothing is -Infinity.
 */
const layover = (trip?: Trip) =>
  Math.max(0, ...(trip?.ListOfFlight.map(({ Layover }) => minutesOf(Layover ?? '')) ?? []));
/**
 * Cuts the time from an ISO date text: "2027-03-15T08:30:00" gives "08:30:00". The fixed width
 * lets times be sorted and compared as plain text.
 */
const clock = (text?: string) => text?.slice(11, 19) ?? '';
/**
 * Turns a missing value into an empty list, so that the fare adds no option and matches no
 * specific choice.
 */
const some = (value?: string) => (value ? [value] : []);

/** Code for nonstop, one stop, or more. The code 1 is not used. */
const stopCode = ({ trips }: Fare) =>
  ['0', '2', '3'][Math.min(2, Math.max(...trips.map((trip) => trip.stops)))]!;
/**
 * The keys must stay the same as the codes that `stopCode` returns.
 */
const stopNames: Record<string, string> = { 0: 'Non Stop', 2: '1 Stop', 3: '2+ Stops' };
const placeName = (code: string) => findAirport(code)?.city ?? code;

/**
 * Filters that allow several values, by the selection's field, each with the label of a value and the values of a fare.
 */
const lists = {
  NewStops: { text: (code: string) => stopNames[code]!, values: (fare: Fare) => [stopCode(fare)] },
  Airlines: {
    text: (code: string) => airlines[code]!.name,
    // An airline outside the table gives no option, which is why `text` can look up the name
    // without a fallback.
    values: ({ airlineCode }: Fare) => (airlineCode in airlines ? [airlineCode] : []),
  },
  Alliances: {
    text: (code: string) => alliances[code]!.name,
    values: ({ airlineCode }: Fare) => some(allianceOf(airlineCode)),
  },
  DepartAirports: { text: placeName, values: (fare: Fare) => some(start(outbound(fare))?.DepartureAirport) },
  DepLandAirports: { text: placeName, values: (fare: Fare) => some(end(outbound(fare))?.ArrivalAirport) },
  ReturnAirports: {
    text: placeName,
    // Without a return trip the list is empty, so choosing a return airport removes one-way fares.
    values: (fare: Fare) => some(start(inbound(fare))?.DepartureAirport),
  },
  RetLandAirports: {
    text: placeName,
    values: (fare: Fare) => some(end(inbound(fare))?.ArrivalAirport),
  },
  LayOverLocations: { text: placeName, values: (fare: Fare) => stopovers(outbound(fare)) },
  ReturnLayOverLocations: { text: placeName, values: (fare: Fare) => stopovers(inbound(fare)) },
};
/**
 * Derived from the keys of `lists`. A filter added there also becomes a field of the selection, of
 * `noSelection` and of the options, but it needs an entry in `listFilters` before
 * `changeSelection` can set it.
 */
type ListField = keyof typeof lists;
const listFields = Object.keys(lists) as ListField[];

/**
 * The keys become the range names once "Min" or "Max" is put before them, so renaming one also
 * changes the output of `boundsOf`. The time is empty for a fare without that trip.
 */
const times = {
  DepartTime: (fare: Fare) => clock(start(outbound(fare))?.departDate),
  DepLandTime: (fare: Fare) => clock(end(outbound(fare))?.arrivalDate),
  ReturnTime: (fare: Fare) => clock(start(inbound(fare))?.departDate),
  RetLandTime: (fare: Fare) => clock(end(inbound(fare))?.arrivalDate),
};
type TimeField = keyof typeof times;
const timeFields = Object.keys(times) as TimeField[];

/**
 * Each of these has only an upper limit, so its range is a single number under the same name.
 */
const longest = {
  TotalDepartDuration: (fare: Fare) => minutesOf(outbound(fare).travelTime),
  TotalReturnDuration: (fare: Fare) => minutesOf(inbound(fare)?.travelTime ?? ''),
  MaxDepartLayoverTime: (fare: Fare) => layover(outbound(fare)),
  MaxReturnLayoverTime: (fare: Fare) => layover(inbound(fare)),
};
type LongestField = keyof typeof longest;
const longestFields = Object.keys(longest) as LongestField[];

/**
 * The template types spell out the names of the time ranges, such as `MinDepartTime` and
 * `MaxDepartTime`.
 */
type Bounds = { MinPrice: number; MaxPrice: number } & Record<`Min${TimeField}` | `Max${TimeField}`, string> &
  Record<LongestField, number>;

/**
 * Computes the full ranges. Fares at 120, 95 and 300 give a `MinPrice` of 95 and a `MaxPrice` of
 * 300.
 */
function boundsOf(fares: Fare[]): Bounds {
  const prices = fares.map((fare) => fare.PriceDetails.DisplayPrice);
  const clocks = timeFields.flatMap((field) => {
    // Empty times must go before sorting. They would come first and become the minimum whenever
    // one fare has no return.
    const found = fares.map(times[field]).filter(Boolean).sort();
    return [
      [`Min${field}`, found[0] ?? '00:00:00'],
      [`Max${field}`, found.at(-1) ?? '23:59:00'],
    ];
  });
  // An empty list of fares gives prices and durations of 0 and the whole day as time range,
  // instead of the infinities that `Math.min` and `Math.max` return for no arguments.
  return {
    MinPrice: prices.length ? Math.min(...prices) : 0,
    MaxPrice: prices.length ? Math.max(...prices) : 0,
    ...Object.fromEntries(clocks),
    ...Object.fromEntries(longestFields.map((field) => [field, Math.max(0, ...fares.map(longest[field]))])),
  };
}

/**
 * Collects the distinct values of one filter over the fares. Two fares with the same code at 300
 * and 250 become one option with `Price` 250 and `Count` 2.
 */
function optionsOf(fares: Fare[], field: ListField): Option[] {
  const { text, values } = lists[field];
  const found = new Map<string, Option>();
  for (const fare of fares) {
    const price = fare.PriceDetails.DisplayPrice;
    // The set counts a fare once for a value, even if it stops twice at the same airport.
    for (const Code of new Set(values(fare))) {
      const { Price, Count } = found.get(Code) ?? { Price: price, Count: 0 };
      found.set(Code, { Code, Text: text(Code), Price: Math.min(Price, price), Count: Count + 1 });
    }
  }
  // Stops are listed in the order of their codes, from nonstop upwards. The other filters list the
  // cheapest option first.
  return [...found.values()].sort((a, b) =>
    field === 'NewStops' ? a.Code.localeCompare(b.Code) : a.Price - b.Price,
  );
}

/** Returns the options that the other filters leave, and always the selected ones, so that they can be deselected. */
function optionsLeft(fares: Fare[], selection: FlightSelection, field: ListField): Option[] {
  // The field's own choice is lifted here. Otherwise choosing one airline would remove the other
  // airlines from the list, and no second one could be added.
  const left = optionsOf(filterFares(fares, { ...selection, [field]: 'all' }), field);
  const chosen = selection[field].split(/[,$]/);
  // Walking through the options of all fares keeps their order stable while other filters change.
  // An option that is left has the price and count of the filtered fares, a selected one that is
  // not left has those of all fares, and the empty array drops the rest.
  return optionsOf(fares, field).flatMap(
    (option) => left.find(({ Code }) => Code === option.Code) ?? (chosen.includes(option.Code) ? option : []),
  );
}

/**
 * Returns the filters for the given fares: the options that the selection leaves, and the full ranges of prices, times
 * and durations.
 */
export function defaultFilter(fares: Fare[], selection = noSelection()) {
  // The airline options go out under the name `AirlineCodes`, while the selection itself uses
  // `Airlines`.
  const { Airlines, ...options } = Object.fromEntries(
    listFields.map((field) => [field, optionsLeft(fares, selection, field)]),
  ) as Record<ListField, Option[]>;
  return { ...options, AirlineCodes: Airlines, ...boundsOf(fares) };
}

/** The selected filters. `changedRanges` holds only the ranges that the traveller has changed. The others follow the fares. */
export type FlightSelection = Record<ListField, string> & {
  /**
   * Compared as a whole with each flight of the fare. Empty means no restriction.
   */
  FlightNumber: string;
  /**
   * If true, the return must land at the airport where the trip began.
   */
  sameDepartAirport: boolean;
  /**
   * If true, the return must leave from the airport where the outbound trip landed.
   */
  sameReturnAirport: boolean;
  ShowAlternateDate: boolean;
  ShowAlternateNearbyAirport: boolean;
  /**
   * Has no influence on which fares pass, and is the one choice that a reset keeps.
   */
  selectedTab: string;
  changedRanges: Partial<Bounds>;
};

export const noSelection = (selectedTab = 'recommender'): FlightSelection => ({
  ...(Object.fromEntries(listFields.map((field) => [field, 'all'])) as Record<ListField, string>),
  FlightNumber: '',
  sameDepartAirport: false,
  sameReturnAirport: false,
  ShowAlternateDate: true,
  ShowAlternateNearbyAirport: true,
  selectedTab,
  changedRanges: {},
});

/**
 * From the filter type given to `changeSelection` to the field it sets. The types are matched
 * exactly, including case.
 */
const listFilters: Record<string, ListField> = {
  stop: 'NewStops',
  airline: 'Airlines',
  alliancesfilter: 'Alliances',
  outbounddepart: 'DepartAirports',
  outboundarrival: 'DepLandAirports',
  outboundlayover: 'LayOverLocations',
  inbounddepart: 'ReturnAirports',
  inboundreturn: 'RetLandAirports',
  inboundlayover: 'ReturnLayOverLocations',
};
/** Fields of each range, and the flag that marks the range as changed. */
const ranges: Record<string, { fields: (keyof Bounds)[]; flag: string }> = {
  price: { fields: ['MinPrice', 'MaxPrice'], flag: 'PriceApplied' },
  departtimefilter: { fields: ['MinDepartTime', 'MaxDepartTime'], flag: 'DepartTimeApplied' },
  departlandtimefilter: { fields: ['MinDepLandTime', 'MaxDepLandTime'], flag: 'DepLandTimeApplied' },
  returnttimefilter: { fields: ['MinReturnTime', 'MaxReturnTime'], flag: 'ReturnTimeApplied' },
  returnlandtimefilter: { fields: ['MinRetLandTime', 'MaxRetLandTime'], flag: 'RetLandTimeApplied' },
  departdurationfilter: { fields: ['TotalDepartDuration'], flag: 'TotalDepartDurationApplied' },
  returndurationfilter: { fields: ['TotalReturnDuration'], flag: 'TotalReturnDurationApplied' },
  departlayoverfilter: { fields: ['MaxDepartLayoverTime'], flag: 'MaxDepartLayoverTimeApplied' },
  returnlayoverfilter: { fields: ['MaxReturnLayoverTime'], flag: 'ReturnLayoverTimeApplied' },
};

/**
 * Accepts a boolean as well as text in any case, such as "True". Anything else, including a
 * missing value, is false.
 */
const flag = (value: unknown) => String(value).toLowerCase() === 'true';
/**
 * Completes "08:30" to "08:30:00", the form of the fares' times. As text, "08:30:00" is greater
 * than "08:30", so without the seconds a flight at exactly the maximum would be left out.
 */
const withSeconds = (value: unknown) =>
  typeof value === 'string' && /^\d\d:\d\d$/.test(value) ? `${value}:00` : value;

/** Returns undefined if the filter is unknown. */
export function changeSelection(
  selection: FlightSelection,
  type: string,
  values: unknown[],
): FlightSelection | undefined {
  const [first] = values;
  const list = listFilters[type];
  // Several choices arrive in one text, separated by commas or dollar signs, and replace the
  // earlier choice. A missing or empty value lifts the filter.
  if (list) return { ...selection, [list]: String(first || 'all') };
  const range = ranges[type];
  if (range) {
    // A maximum duration is sent as the second value, after a 0.
    const rangeValues = range.fields.length === 1 ? values.slice(1) : values;
    const moved = range.fields.map((field, index) => [field, withSeconds(rangeValues[index])]);
    // Merged into the earlier changes, so that moving the price keeps a time range that was set
    // before.
    return { ...selection, changedRanges: { ...selection.changedRanges, ...Object.fromEntries(moved) } };
  }
  if (type === 'flightnumber') return { ...selection, FlightNumber: String(first ?? '') };
  if (type === 'sameairports') {
    return { ...selection, sameDepartAirport: flag(first), sameReturnAirport: flag(first) };
  }
  if (type === 'showalternate') return { ...selection, ShowAlternateDate: flag(first) };
  if (type === 'shownearbyairport') return { ...selection, ShowAlternateNearbyAirport: flag(first) };
  // Clears the filters but leaves the traveller on the same tab.
  if (type === 'reset') return noSelection(selection.selectedTab);
  return type === '' ? selection : undefined;
}

/** Returns the selection in the app's format: with all ranges, and a flag on each that differs from the full range. */
export function selectedFilter({ changedRanges, ...chosen }: FlightSelection, fares: Fare[]) {
  const fullBounds = boundsOf(fares);
  const bounds = { ...fullBounds, ...changedRanges };
  // Compares values instead of checking for a change, so a range moved back to its full extent
  // counts as untouched. If the fares cost 95 to 300, a maximum of 250 marks `price` as touched
  // and sets `PriceApplied`.
  const touched = Object.entries(ranges).map(([type, { fields, flag: name }]) => {
    return { type, name, isTouched: fields.some((field) => bounds[field] !== fullBounds[field]) };
  });
  return {
    isDynamic: true,
    isTouched: Object.fromEntries(touched.map(({ type, isTouched }) => [type, isTouched])),
    ...chosen,
    ...bounds,
    ...Object.fromEntries(touched.map(({ name, isTouched }) => [name, isTouched])),
    MinDepartLayoverTime: 0,
    MinReturnLayoverTime: 0,
    ShowFlexibleChange: false,
    ShowFlexibleCancellation: false,
    Supplier: 'all',
    Engine: 'all',
    AlternateDepartDate: '',
    AlternateReturnDate: '',
    Page: 1,
  };
}

/**
 * Both limits are inclusive, and an undefined limit is open. Times are compared as text, which
 * relies on their fixed width.
 */
const isWithin = (value: string | number, least?: string | number, most?: string | number) =>
  (least === undefined || value >= least) && (most === undefined || value <= most);

/**
 * A fare must pass all the filters, but within one list a single matching value is enough. Only
 * changed ranges restrict anything. A fare without a return has an empty return time, which lies
 * below any minimum, so a changed return time range removes it.
 */
export function filterFares(fares: Fare[], selection: FlightSelection): Fare[] {
  const { changedRanges, FlightNumber } = selection;
  return fares.filter((fare) => {
    const [leaves, lands] = [start(outbound(fare))?.DepartureAirport, end(outbound(fare))?.ArrivalAirport];
    // Both are undefined without a return, and the same-airport conditions then let the fare pass.
    const [leavesAgain, home] = [start(inbound(fare))?.DepartureAirport, end(inbound(fare))?.ArrivalAirport];
    return (
      listFields.every((field) => {
        const chosen = selection[field].split(/[,$]/);
        return chosen.includes('all') || lists[field].values(fare).some((value) => chosen.includes(value));
      }) &&
      isWithin(fare.PriceDetails.DisplayPrice, changedRanges.MinPrice, changedRanges.MaxPrice) &&
      timeFields.every((field) =>
        isWithin(times[field](fare), changedRanges[`Min${field}`], changedRanges[`Max${field}`]),
      ) &&
      longestFields.every((field) => isWithin(longest[field](fare), 0, changedRanges[field])) &&
      (!FlightNumber ||
        fare.trips.some(({ ListOfFlight }) =>
          ListOfFlight.some((one) => one.FlightNumber === FlightNumber),
        )) &&
      (!selection.sameDepartAirport || !home || home === leaves) &&
      (!selection.sameReturnAirport || !leavesAgain || leavesAgain === lands) &&
      (selection.ShowAlternateDate || !fare.IsAlternateDate) &&
      (selection.ShowAlternateNearbyAirport || !fare.IsNearByAirport)
    );
  });
}
