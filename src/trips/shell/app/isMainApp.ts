/** Returns whether the Trips app runs inside a host, which has its own tabs and its own sign-in. */
export const isMainApp = (): boolean => Boolean(globalThis.openAgentApp);
