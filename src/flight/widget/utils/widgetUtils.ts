import * as ads from '../analytics/ads';
import * as experiments from '../analytics/experiments';
import * as tracking from '../analytics/tracking';
import * as dates from './dates';
import * as portal from './portal';
import * as prices from './prices';

/** Everything that the search widgets share beside their services, in one record. */
export const widgetUtils = { ...dates, ...prices, ...portal, ...experiments, ...tracking, ...ads };
