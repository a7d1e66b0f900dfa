import type { TextOverrides } from '../texts';
import { HomeResources } from './HomeResources';
import { ListingResources } from './ListingResources';
import { ShellResources } from './ShellResources';
import { Widget } from './Widget';
import { WidgetResources } from './WidgetResources';

export const esUs: TextOverrides = {
  Widget,
  WidgetResources,
  HomeResources,
  ListingResources,
  ShellResources,
};
