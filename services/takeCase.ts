import type { Case } from './cases';
import type { ServiceRequest, ServiceState } from './router';

export type Asking = Pick<ServiceRequest, 'cases' | 'cookies'> & { body: object };

/** Cases that a page load has already used up. `middleware.ts` sets a cookie with a new id on each load. */
const usedCases = (state: ServiceState) => state.map<string[]>('spentWords');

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
  const spent = [...(usedCases(state).get(visit) ?? [])];
  const left = cases.filter((one) => {
    const index = spent.indexOf(text(one));
    if (index < 0) return true;
    spent.splice(index, 1);
    return false;
  });
  const found = left.find(({ name }) => names.includes(name));
  if (found && found.value !== 'always') {
    usedCases(state).set(visit, [...(usedCases(state).get(visit) ?? []), text(found)]);
  }
  return found;
}

/** Some callers send the value as text. */
export const isOn = (value: unknown) => value === true || String(value).toLowerCase() === 'true';
