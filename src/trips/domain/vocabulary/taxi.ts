export const TaxiMode = { ONE_WAY: 'one_way', ROUND_TRIP: 'round_trip' } as const;

/** What the taxi does at an airport. */
export const JourneyMode = { PICKUP: 'PICKUP', DROPOFF: 'DROPOFF' } as const;

export const AdditionalBillingInfoCode = { english: 'english', ride_tracking: 'ride_tracking' } as const;

/** 1 to 10. The ids count from 0, but that of 10 bears its value. */
export const TravellersAllowed: readonly { id: string; value: number }[] = Array.from(
  { length: 10 },
  (_, index) => ({ id: index < 9 ? `traveller0${index}` : 'traveller10', value: index + 1 }),
);
