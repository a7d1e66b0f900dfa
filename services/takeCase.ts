import type { Case } from './cases';
import type { ServiceRequest, ServiceState } from './router';

export type Asking = Pick<ServiceRequest, 'cases' | 'cookies'> & { body: object };

/** Cases that a page load has already used up. The host's page sets a cookie with a new id on each load. */
const spentWords = (state: ServiceState) => state.map<string[]>('spentWords');

const text = ({ name, value }: Case) => `${name}=${value}`;

/**
 * Returns the next requested case with one of these names, and marks it as used. Cases with the value "always" are
 * never used up.
 */
export function takeCase(
  names: readonly string[],
  { cases, cookies }: Asking,
  state: ServiceState,
): Case | undefined {
  const visit = cookies.visit ?? '';
  const spent = [...(spentWords(state).get(visit) ?? [])];
  const left = cases.filter((one) => {
    const index = spent.indexOf(text(one));
    if (index < 0) return true;
    spent.splice(index, 1);
    return false;
  });
  const word = left.find(({ name }) => names.includes(name));
  if (word && word.value !== 'always') {
    spentWords(state).set(visit, [...(spentWords(state).get(visit) ?? []), text(word)]);
  }
  return word;
}

/** Some callers send the value as text. */
export const isOn = (value: unknown) => value === true || String(value).toLowerCase() === 'true';
