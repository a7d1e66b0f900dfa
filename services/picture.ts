import { airlines } from './data/airlines';
import { seeded } from './seeded';

/** Stands in for the pictures of the agency's content network: an airline's badge, or a view in soft colours. */
export function picture(path: string): string {
  const name = path
    .split('/')
    .pop()!
    .replace(/\.\w+$/, '');
  const code = name.toUpperCase();
  const hue = seeded(code).between(0, 359);
  if (code in airlines) {
    return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><rect width="40" height="40" rx="8" fill="hsl(${hue} 60% 38%)"/><text x="20" y="26" font-family="system-ui,sans-serif" font-weight="700" font-size="16" fill="#fff" text-anchor="middle">${code}</text></svg>`;
  }
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 200" preserveAspectRatio="xMidYMid slice"><defs><linearGradient id="g" x2="0" y2="1"><stop stop-color="hsl(${hue} 70% 78%)"/><stop offset="1" stop-color="hsl(${(hue + 40) % 360} 65% 60%)"/></linearGradient></defs><rect width="320" height="200" fill="url(#g)"/><circle cx="240" cy="60" r="24" fill="#fff" opacity=".7"/><path d="M0 160 70 100l50 40 60-70 140 110v20H0z" fill="#fff" opacity=".35"/></svg>`;
}
