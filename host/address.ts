/** What the page address sets, so that a link opens the app in any state. */
export type PageAddress = {
  portal?: string;
  culture?: string;
  currency?: string;
  theme?: string;
  user?: string;
  /** Awkward cases of the stand-in services, by name. */
  case?: string;
  idiom?: string;
  tab?: string;
  /** "alone" shows the Trips app as it is without a host: it signs travellers in and out by itself. */
  trips?: string;
  /** "app" puts the flight app itself on the home screen, in place of its search widget. */
  home?: string;
  /** What comes of the phone's wallets, one word a try: "closed,failed,unnamed,paid". Without it there are none. */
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
