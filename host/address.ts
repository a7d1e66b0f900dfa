/** Settings in the page's URL, so that a link can open the app in any state. */
export type PageAddress = {
  portal?: string;
  culture?: string;
  currency?: string;
  theme?: string;
  user?: string;
  /** Cases for the stand-in services, by name. See `services/cases.ts`. */
  case?: string;
  idiom?: string;
  tab?: string;
  /** "alone" runs the Trips app without a host, so that it handles signing in and out itself. */
  trips?: string;
  /** "app" shows the search form of the flight app (`App`) on the home screen instead of `Widget`. */
  home?: string;
  /**
   * Outcomes of the phone's wallets, one per attempt: "closed,failed,unnamed,paid". Without them the phone has no
   * wallets.
   */
  wallet?: string;
  /** A location of the flight app to open at once. */
  open?: string;
  /** Variations of experiments: "name:variation,name:variation". */
  exp?: string;
};

export const pageAddress: PageAddress = Object.fromEntries(new URLSearchParams(window.location.search));

export const experiments: Record<string, string> = Object.fromEntries(
  (pageAddress.exp ?? '')
    .split(',')
    .filter(Boolean)
    .map((entry) => entry.split(/:(.*)/).slice(0, 2) as [string, string]),
);
