import type { ComponentType } from 'react';
import { nextPaint, type, waitForElement } from './screen';

/** Returns how many fields of a Trips form re-render when a letter is typed into one of them. */
export async function countRenderedFields(show: () => Promise<void> | void, input: string): Promise<number> {
  const { createElement } = require('react');
  // Replacing the export works because its users read it from the module on every render.
  const module = require('../../src/trips/screens/kit/form/TripsFormField');
  const Field: ComponentType<object> = module.FormField;
  const fields = new Set<unknown>();
  module.FormField = (given: { testID?: string }) => {
    fields.add(given.testID);
    return createElement(Field, given);
  };
  await show();
  const element = (await waitForElement(input)) as HTMLInputElement;
  element.focus();
  type(element, 'A');
  await new Promise((rest) => setTimeout(rest, 1000));
  fields.clear();
  type(element, 'Ad');
  await nextPaint();
  // Includes fields that re-render only once typing pauses.
  await new Promise((rest) => setTimeout(rest, 500));
  return fields.size;
}
