/** Run in every page that the app shows. It leaves the page as it is. */
export const INJECTED_JAVASCRIPT = '(function() {})();';

/** JSON that can stand in a script: no text in it ends the script. */
const inScript = (value: unknown): string => JSON.stringify(value ?? null).replace(/</g, '\\u003c');

/**
 * Makes a page in which a script from outside runs. The template's own scripts name the values, "#AMOUNT#", and put them
 * into the page: none is ever read as markup.
 */
export const fillPage = (template: string, values: Readonly<Record<string, unknown>>): string =>
  template.replace(/#([A-Z_]+)#/g, (_, name: string) => inScript(values[name]));
