export const TaxiMode = { ONE_WAY: 'one_way', ROUND_TRIP: 'round_trip' } as const;

/** What the taxi does at the airport. */
export const JourneyMode = { PICKUP: 'PICKUP', DROPOFF: 'DROPOFF' } as const;

export const AdditionalBillingInfoCode = { english: 'english', ride_tracking: 'ride_tracking' } as const;

/** Choices of 1 to 10 travellers. The ids are one lower than the values, except that of 10 travellers. */
export const TravellersAllowed: readonly { id: string; value: number }[] = Array.from(
  { length: 10 },
  (_, index) => ({ id: index < 9 ? `traveller0${index}` : 'traveller10', value: index + 1 }),
);
