const EARTH_DIAMETER_MILES = 7912;

/** Distance in miles from which a place no longer counts as near. */
const FARTHEST = 50;

export const ToRadian = (degrees: number): number => (degrees * Math.PI) / 180;
export const DiffRadian = (from: number, to: number): number => ToRadian(to) - ToRadian(from);

const isPlace = (latitude: number, longitude: number): boolean =>
  Boolean(latitude && longitude) && Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;

/** Returns the distance in miles with two decimals, or undefined if a place is unknown or the distance is too long. */
export function calculateDistanceByLatLong(
  latitude1: number,
  longitude1: number,
  latitude2: number,
  longitude2: number,
): number | undefined {
  if (!isPlace(latitude1, longitude1) || !isPlace(latitude2, longitude2)) return undefined;
  const half =
    Math.sin(DiffRadian(latitude1, latitude2) / 2) ** 2 +
    Math.cos(ToRadian(latitude1)) *
      Math.cos(ToRadian(latitude2)) *
      Math.sin(DiffRadian(longitude1, longitude2) / 2) ** 2;
  const distance = EARTH_DIAMETER_MILES * Math.asin(Math.min(1, Math.sqrt(half)));
  return distance < FARTHEST ? Number(distance.toFixed(2)) : undefined;
}
