/** In a browser the Tab key would find the fields of a hidden page. */
export const keepUnreachable = (view: unknown): void => {
  if (view instanceof HTMLElement) view.inert = true;
};
