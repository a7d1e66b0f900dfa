/** Whether the Trips app stands inside a host, whose own tabs and sign-in surround it. */
export const isMainApp = (): boolean => Boolean(globalThis.openAgentApp);
