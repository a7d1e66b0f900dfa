/** Makes the action that sets what its type stands for: `const showLoader = setter<boolean>(T.SHOW_LOADER)`. */
export const setter =
  <Value>(type: string) =>
  (payload: Value) => ({ type, payload });
