/** Types of filters, as the listing service and the store name them. */
export const FILTER_TYPE = {
  STOPS: 'stop',
  PRICE: 'price',
  AIRLINES: 'airline',
  ALLIANCES: 'alliancesfilter',
  FLIGHT_NUMBER: 'flightnumber',
  RESET: 'reset',
  OUT_BOUND_DEPART: 'outbounddepart',
  OUT_BOUND_ARRIVAL: 'outboundarrival',
  IN_BOUND_DEPART: 'inbounddepart',
  IN_BOUND_RETURN: 'inboundreturn',
  DEPART_LAYOVER_FILTER: 'outboundlayover',
  RETURN_LAYOVER_FILTER: 'inboundlayover',
  DEPART_TIME_FILTER: 'departtimefilter',
  DEPART_LAND_TIME_FILTER: 'departlandtimefilter',
  RETURN_TIME_FILTER: 'returnttimefilter',
  RETURN_LAND_TIME_FILTER: 'returnlandtimefilter',
  DEPART_DURATION_FILTER: 'departdurationfilter',
  DEPART_LAYOVER_DUR_FILTER: 'departlayoverfilter',
  RETURN_DURATION_FILTER: 'returndurationfilter',
  RETURN_LAYOVER_DUR_FILTER: 'returnlayoverfilter',
} as const;

export type FilterType = (typeof FILTER_TYPE)[keyof typeof FILTER_TYPE];

/** Values of the stop filter. They are not the number of stops: "2" means one stop. */
export const STOP_FILTER_VALUE = { ALL: 'all', NON_STOP: '0', ONE_STOP: '2', TWO_PLUS_STOP: '3' } as const;

/** Value that restricts nothing, in every filter with a list. */
export const { ALL } = STOP_FILTER_VALUE;

/** Field of each airport list, in both filter records. */
export const AIRPORT_FIELDS = {
  outbounddepart: 'DepartAirports',
  outboundarrival: 'DepLandAirports',
  inbounddepart: 'ReturnAirports',
  inboundreturn: 'RetLandAirports',
  outboundlayover: 'LayOverLocations',
  inboundlayover: 'ReturnLayOverLocations',
} as const;

export type AirportFilter = keyof typeof AIRPORT_FIELDS;

/** Field of the selection that holds the choice of each list filter. */
export const CHOICE_FIELDS = {
  stop: 'NewStops',
  airline: 'Airlines',
  alliancesfilter: 'Alliances',
  ...AIRPORT_FIELDS,
} as const;

export type ListFilter = keyof typeof CHOICE_FIELDS;

/** Fields with the start and end of each time filter, in both filter records. */
export const TIME_FIELDS = {
  departtimefilter: ['MinDepartTime', 'MaxDepartTime'],
  departlandtimefilter: ['MinDepLandTime', 'MaxDepLandTime'],
  returnttimefilter: ['MinReturnTime', 'MaxReturnTime'],
  returnlandtimefilter: ['MinRetLandTime', 'MaxRetLandTime'],
} as const;

export type TimeFilter = keyof typeof TIME_FIELDS;

/** Field with the maximum of each duration filter, in both filter records. */
export const DURATION_FIELDS = {
  departdurationfilter: 'TotalDepartDuration',
  departlayoverfilter: 'MaxDepartLayoverTime',
  returndurationfilter: 'TotalReturnDuration',
  returnlayoverfilter: 'MaxReturnLayoverTime',
} as const;

export type DurationFilter = keyof typeof DURATION_FIELDS;
