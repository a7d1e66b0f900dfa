/**
 * What host, app and page share on the global object, one file for each that sets it. It is read at the moment of use,
 * since the host changes it while the app runs.
 */
export type * from './appGlobals';
export type * from './hostGlobals';
export type * from './pageGlobals';
