/** A host with a store of its own tells there whether its Trips app is switched on. */
type HostState = { globalSettingsReducer?: { selfServEnabled?: boolean } };

export const isSelfServeOn = (state: object): boolean =>
  Boolean((state as HostState).globalSettingsReducer?.selfServEnabled);
