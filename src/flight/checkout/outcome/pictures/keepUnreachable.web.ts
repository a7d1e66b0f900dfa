/** Makes a hidden page inert. Otherwise the Tab key would reach its fields in a browser. */
export const keepUnreachable = (view: unknown): void => {
  if (view instanceof HTMLElement) view.inert = true;
};
