import * as ads from '../events/ads';
import * as experiments from '../events/assignToTest';
import * as tracking from '../events/tracking';
import { getDateMonthYear, getMonDateYear } from './dateTexts';
import * as portal from './portal';
import * as prices from './prices';
import * as dates from './siteDateTexts';

export const widgetUtils = {
  getDateMonthYear,
  getMonDateYear,
  ...dates,
  ...prices,
  ...portal,
  ...experiments,
  ...tracking,
  ...ads,
};
