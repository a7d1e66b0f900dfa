/** Maps airline codes to the frequent-flyer numbers on file, as the screens show them. */
export function getFrequentFlyerMap(numbers?: string | null): Record<string, string | undefined> {
  if (!numbers) return {};
  return Object.fromEntries(
    numbers.split(',').map((entry) => {
      const [code = '', number] = entry.split('-');
      return [code, number];
    }),
  );
}

/** Like `getFrequentFlyerMap`, but keeps hyphens within a number. The airline needs the whole number. */
export const fullFrequentFlyerNumbers = (numbers?: string | null): Record<string, string | undefined> =>
  Object.fromEntries(
    (numbers ?? '').split(',').map((entry) => {
      const [code = '', ...number] = entry.trim().split('-');
      return [code, number.join('-')];
    }),
  );
