import { listingActionTypes as T } from './listing/listingActionTypes';
import { createReducer, setTo } from './reducers';

export type FlightAmenities = {
  id: string;
  seatType?: string;
  hasSeat?: boolean;
  hasExtraLegRoom?: boolean;
  [more: string]: unknown;
};

/** Amenities by flight id, such as "LAX-JFK-AA-12-20250301-ECON". */
export type AirAmenities = Record<string, FlightAmenities>;

export const airAmenitiesReducer = createReducer<AirAmenities>(
  {},
  {
    [T.FETCH_AMENITIES]: (_state, payload: AirAmenities) =>
      Object.fromEntries(Object.values(payload).map((amenities) => [amenities.id, amenities])),
  },
);

/** State of the social nudge, which nothing fills yet. */
export const initialState: Record<string, never> = {};

export const socialNudgeReducer = createReducer(initialState, {});

export type Advisories = {
  isLoading: boolean;
  advisories: { data?: unknown; page?: unknown };
  errors: unknown;
};

export const advisoriesReducer = createReducer<Advisories>(
  { isLoading: false, advisories: {}, errors: [] },
  {
    [T.ADVISORY_API_RESET]: setTo({ isLoading: true, advisories: {} }),
    [T.ADVISORY_API_REQUEST]: setTo({ isLoading: true }),
    [T.ADVISORY_API_RESPONSE]: (state, { payload }: { payload: Advisories['advisories'] }) => ({
      ...state,
      isLoading: false,
      advisories: payload,
    }),
    // An error action has its errors beside the type, not in a payload.
    [T.ADVISORY_API_ERROR]: (state, { errors }: { errors: unknown }) => ({
      ...state,
      isLoading: false,
      errors,
    }),
  },
  { payloadOf: (action) => action },
);
