import type { Case } from './cases';
import type { ServiceRequest, ServiceState } from './router';

export type Asking = Pick<ServiceRequest, 'cases' | 'cookies'> & { body: object };

/** What a page load has already been given of its awkward cases; the host's page marks each load with a cookie. */
const spentWords = (state: ServiceState) => state.map<string[]>('spentWords');

const text = ({ name, value }: Case) => `${name}=${value}`;

/**
 * The next awkward case of those names that has not happened yet, which with this has. A case with the value
 * "always" happens again and again.
 */
export function takeWord(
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

/** Whether a switch in a request is on. Some callers send it as text. */
export const isOn = (value: unknown) => value === true || String(value).toLowerCase() === 'true';
