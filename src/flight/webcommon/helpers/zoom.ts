export function getZoomBasedOnPointCount(count: number, zoom: number): number | undefined {
  if (count <= 40) return zoom + 1;
  if (count <= 200) return zoom + 2;
  return count > 200 ? zoom + 3 : undefined;
}
