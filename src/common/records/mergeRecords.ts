import merge from 'lodash/merge';

/**
 * In a file of its own, so that lodash runs only when there is something to merge. In the app, a module runs when one
 * of its named imports is first used, but a default import runs together with the file that imports it.
 */
export const mergeRecords = (...records: (object | undefined)[]): object => merge({}, ...records);
