import merge from 'lodash/merge';

/** Stands apart from `deepMerge` so that the library runs when there is something to merge: a default import runs at once. */
export const mergeRecords = (...records: (object | undefined)[]): object => merge({}, ...records);
