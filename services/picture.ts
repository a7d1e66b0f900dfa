/*
 * Draws SVG images as text, choosing one from the path it is asked for. picture tests the folder
 * first, then the file name, and falls through to an airline badge or, for any other name, a
 * landscape view. Cars, companies, badges and views take their hue from a generator seeded with
 * the name, so no colour has to be stored. The loading animations and the undisclosed airline's
 * badge are built once, when the module loads.
 */
import { airlines } from './data/airlines';
import { seeded } from './seeded';

const svg = (size: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size}" width="${size.split(' ')[0]}" height="${size.split(' ')[1]}">${content}</svg>`;

const wheel = (x: number) =>
  `<circle cx="${x}" cy="98" r="19" fill="#22262e"/><circle cx="${x}" cy="98" r="9" fill="#cfd6e0"/>`;

function car(name: string): string {
  const hue = seeded(name).between(0, 359);
  // Long bodies move the roof's rear edge from 205 to 232: the roof line grows from 80 to 107 and
  // the rear glass from 47 to 74, while the wheels stay put.
  const rearX = ['suv', 'minivan'].includes(name) ? 232 : 205;
  const body = `M14 96V72q0-12 14-15l34-6 30-28q6-5 15-5h${rearX - 125}q8 0 12 7l18 26 26 6q11 3 11 14v25z`;
  const glass = `M76 51l23-22q4-4 10-4h23v26zM140 25h${rearX - 158}l17 26H140z`;
  return svg(
    '260 120',
    `<path d="${body}" fill="hsl(${hue} 55% 52%)"/><path d="${glass}" fill="#dbe9f6"/>${wheel(62)}${wheel(206)}`,
  );
}

const company = (name: string) =>
  svg(
    '120 40',
    `<rect width="120" height="40" rx="6" fill="hsl(${seeded(name).between(0, 359)} 60% 32%)"/><text x="60" y="26" font-family="system-ui,sans-serif" font-weight="700" font-size="17" fill="#fff" text-anchor="middle">${name}</text>`,
  );

/** Loading animation: a band of light that moves behind a text. */
const light = svg(
  '390 44',
  '<linearGradient id="l"><stop stop-color="#5b8def" stop-opacity="0"/><stop offset=".5" stop-color="#5b8def" stop-opacity=".4"/><stop offset="1" stop-color="#5b8def" stop-opacity="0"/></linearGradient><rect width="200" height="44" fill="url(#l)"><animate attributeName="x" from="-200" to="390" dur="1.5s" repeatCount="indefinite"/></rect>',
);

/**
 * Drawn around 0,0 with the nose to the right, so it can be placed by a translation and turned
 * along a motion path.
 */
const PLANE = 'M-3-15h4L9-2h9q4 0 4 2t-4 2H9L1 15h-4L1 2h-9l-4 5h-3l2-7-2-7h3l4 5h9z';

/** A plane flying in circles, shown during the flight search. */
const plane = svg(
  '100 100',
  `<circle cx="50" cy="50" r="36" fill="none" stroke="#5b8def" stroke-opacity=".35" stroke-width="3" stroke-dasharray="3 6"/><path d="${PLANE}" fill="#5b8def"><animateMotion path="M50 14a36 36 0 1 1-.1 0" dur="3s" rotate="auto" repeatCount="indefinite"/></path>`,
);

/** Badge for an airline that is not disclosed. */
const anyAirline = svg(
  '40 40',
  `<rect width="40" height="40" rx="8" fill="#5b6b8c"/><path d="${PLANE}" transform="translate(18 20) scale(.75)" fill="#fff"/>`,
);

/**
 * Returns a stand-in for an image of the agency's content network: an airline's badge, a rental car, its company, a
 * loading animation, or a soft-coloured view.
 */
export function picture(path: string): string {
  const name = path
    .split('/')
    .pop()!
    .replace(/\.\w+$/, '');
  if (path.includes('/cars/')) return car(name);
  if (path.includes('/carcompanies/')) return company(name);
  // Must come before the next test, which would also match these names and return the band of
  // light.
  if (/^loader[-_](ztr|kq)/.test(name)) return plane;
  if (/loader/i.test(name)) return light;
  if (name === 'gen') return anyAirline;
  // Upper case makes aa.png and AA.png give the same badge and colour.
  const code = name.toUpperCase();
  const hue = seeded(code).between(0, 359);
  if (code in airlines) {
    return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><rect width="40" height="40" rx="8" fill="hsl(${hue} 60% 38%)"/><text x="20" y="26" font-family="system-ui,sans-serif" font-weight="700" font-size="16" fill="#fff" text-anchor="middle">${code}</text></svg>`;
  }
  // The lower colour is 40 degrees further round the wheel, wrapped at 360: hue 340 gives 20.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 200" preserveAspectRatio="xMidYMid slice"><defs><linearGradient id="g" x2="0" y2="1"><stop stop-color="hsl(${hue} 70% 78%)"/><stop offset="1" stop-color="hsl(${(hue + 40) % 360} 65% 60%)"/></linearGradient></defs><rect width="320" height="200" fill="url(#g)"/><circle cx="240" cy="60" r="24" fill="#fff" opacity=".7"/><path d="M0 160 70 100l50 40 60-70 140 110v20H0z" fill="#fff" opacity=".35"/></svg>`;
}
