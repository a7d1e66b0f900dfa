/** Airline code → number, as the screens show the numbers on file. */
export function getFrequentFlyerMap(numbers?: string | null): Record<string, string | undefined> {
  if (!numbers) return {};
  return Object.fromEntries(
    numbers.split(',').map((entry) => {
      const [code = '', number] = entry.split('-');
      return [code, number];
    }),
  );
}

/** The same with every number whole, hyphens included: so it has to go back to the airline. */
export const wholeNumbers = (numbers?: string | null): Record<string, string | undefined> =>
  Object.fromEntries(
    (numbers ?? '').split(',').map((entry) => {
      const [code = '', ...number] = entry.trim().split('-');
      return [code, number.join('-')];
    }),
  );
