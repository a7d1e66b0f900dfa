import * as ads from '../events/ads';
import * as experiments from '../events/assignToTest';
import * as tracking from '../events/tracking';
import * as dates from './dateTexts';
import * as portal from './portal';
import * as prices from './prices';

/** Everything that the search widgets share beside their services, in one record. */
export const widgetUtils = { ...dates, ...prices, ...portal, ...experiments, ...tracking, ...ads };
