/** State of a host that provides its own store. It says whether the Trips app is enabled. */
type HostState = { globalSettingsReducer?: { selfServEnabled?: boolean } };

export const isSelfServeOn = (state: object): boolean =>
  Boolean((state as HostState).globalSettingsReducer?.selfServEnabled);
