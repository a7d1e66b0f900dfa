import merge from 'lodash/merge';

/**
 * In a file of its own, so that lodash runs only when there is something to merge. Unlike a named import, a default
 * import runs as soon as its file does.
 */
export const mergeRecords = (...records: (object | undefined)[]): object => merge({}, ...records);
