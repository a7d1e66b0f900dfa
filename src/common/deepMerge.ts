import merge from 'lodash/merge';

/**
 * A new record made of several, later over earlier. Lists merge by position, null replaces, an absent value does
 * not. Nothing in the result is shared with the given records.
 */
export const deepMerge = <Result extends object>(...layers: (object | undefined)[]): Result =>
  merge({}, ...layers);
