/**
 * Global values of the host, the app and the page. Read a value only when it is needed, since the host changes values
 * while the app runs.
 */
export type * from './appGlobals';
export type * from './hostGlobals';
export type * from './pageGlobals';
