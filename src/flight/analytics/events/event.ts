import type { EventRecord } from '../../../platform/globals';

export const event = (Category: string, Action: string, Label?: string): EventRecord =>
  Label === undefined ? { Category, Action } : { Category, Action, Label };
