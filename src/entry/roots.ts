import type { ComponentType } from 'react';
import { App } from '../flight/app/App';
import { HomeSearch } from '../flight/widget/HomeSearch';

/** The components that a host mounts, each by its name. A root's code runs when it is first mounted. */
export const roots: Readonly<Record<string, () => ComponentType>> = {
  App: () => App,
  Widget: () => HomeSearch,
};
