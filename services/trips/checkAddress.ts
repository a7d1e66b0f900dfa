import type { ServiceRequest } from '../router';

/**
 * Complains about URLs with wrongly encoded values: a raw "%" or "&", a raw "+" in an e-mail address, or values that
 * were encoded twice. A raw "#" cuts off the rest of the URL, which is noticed when the parameter that always comes
 * last (`last`) is missing.
 */
export function checkAddress(
  { search, query, complain }: Pick<ServiceRequest, 'search' | 'query' | 'complain'>,
  last?: string,
): void {
  if (/%(?![\da-f]{2})/i.test(search)) complain('a value in the address holds a raw "%"');
  for (const pair of search.split('&')) {
    if (pair && !/^[\w.-]+=/.test(pair)) complain(`a raw "&" cuts a value in the address before "${pair}"`);
  }
  for (const [name, value] of Object.entries(query)) {
    if (/%[\da-f]{2}/i.test(value)) complain(`${name} is encoded twice: "${value}"`);
    if (/^email/i.test(name) && value.includes(' ')) complain(`a raw "+" in ${name} arrives as "${value}"`);
  }
  const names = Object.keys(query).map((name) => name.toLowerCase());
  if (last && !names.includes(last)) complain(`the address ends early: it has no ${last}`);
}
