/** Does nothing. Injected into the flight app's web pages by default. */
export const INJECTED_JAVASCRIPT = '(function() {})();';

/** Serialises a value as JSON for use inside a `<script>`. Escapes "<", so that no text can close the script. */
const inScript = (value: unknown): string => JSON.stringify(value ?? null).replace(/</g, '\\u003c');

/**
 * Fills the placeholders of an HTML template, such as "#AMOUNT#", with JSON values. Placeholders may stand only inside
 * the template's scripts, so no value is ever parsed as markup.
 */
export const fillPage = (template: string, values: Readonly<Record<string, unknown>>): string =>
  template.replace(/#([A-Z_]+)#/g, (_, name: string) => inScript(values[name]));
