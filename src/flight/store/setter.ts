/** Returns an action creator for one value, such as `const showLoader = setter<boolean>(T.SHOW_LOADER)`. */
export const setter =
  <Value>(type: string) =>
  (payload: Value) => ({ type, payload });
