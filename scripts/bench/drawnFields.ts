import type { ComponentType } from 'react';
import { drawn, shown, type } from './screen';

/** How many fields of a Trips form are drawn for a letter in one of them. */
export async function fieldsDrawnFor(show: () => Promise<void> | void, input: string): Promise<number> {
  const { createElement } = require('react');
  // Its users read it there each time that they draw.
  const module = require('../../src/trips/screens/kit/form/TripsFormField');
  const Field: ComponentType<object> = module.FormField;
  const fields = new Set<unknown>();
  module.FormField = (given: { testID?: string }) => {
    fields.add(given.testID);
    return createElement(Field, given);
  };
  await show();
  const element = (await shown(input)) as HTMLInputElement;
  element.focus();
  type(element, 'A');
  await new Promise((rest) => setTimeout(rest, 1000));
  fields.clear();
  type(element, 'Ad');
  await drawn();
  // What waits for a pause in the typing counts too.
  await new Promise((rest) => setTimeout(rest, 500));
  return fields.size;
}
