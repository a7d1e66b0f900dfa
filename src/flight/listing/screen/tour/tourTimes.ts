export type TourTimes = {
  /** Duration of the opening screen in ms, which stays about a second longer. 0 for no opening screen. */
  loader: number;
  /** How long each step waits for the traveller, in ms. Undefined if the step never advances by itself. */
  steps: (number | undefined)[];
};

const CODE = /lcm[@\d]/;
const DEFAULT_STEP_MS = 5000;

/**
 * Returns the times of the tour from a code in the settings, such as "lcm@3000@4000@4000@5000". Without a valid code
 * there is no tour.
 */
export function tourTimes(): TourTimes | undefined {
  const { Codes } = globalThis.torvikSetting?.VersionSettings ?? {};
  const codes: string[] = Array.isArray(Codes) ? Codes : String(Codes ?? '').split('##');
  const parts = codes.find((code) => CODE.test(code))?.split('@');
  if (!parts || parts.length < 3) return undefined;
  const [loader = 0, ...steps] = parts.slice(1).map((part) => Number.parseInt(part, 10));
  const movesOn = parts.length >= 5;
  return {
    loader: Number.isNaN(loader) ? 0 : loader,
    steps: [0, 1, 2].map((step) => {
      const time = steps[step];
      if (!movesOn) return undefined;
      return time === undefined || Number.isNaN(time) ? DEFAULT_STEP_MS : time + 1000;
    }),
  };
}
