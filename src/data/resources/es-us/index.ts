import type { TextOverrides } from '../texts';
import { HomeResources } from './HomeResources';
import { WidgetResources } from './WidgetResources';

export const esUs: TextOverrides = { WidgetResources, HomeResources };
