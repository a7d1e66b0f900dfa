/*
 * Gathers the helper modules under one import path, both as named exports and as grouped objects.
 * The groups are written out by hand, so a helper added to a re-exported module is available by
 * name but joins a group only when listed here.
 */
import { toCamelCase } from '../../../common/text/toCamelCase';
import {
  getDataFromLocalStorage,
  getDataFromSessionStorage,
  isLocalStorageSupported,
  removeFromLocalStorage,
  removeFromSessionStorage,
  saveInLocalStorage,
  saveInSessionStorage,
} from './browserStorage';
import { debounce } from './debounce';
import { ValidationErrors } from './errorList';
import { loadScriptAsync } from './page';
import { getTotalMins, parseMins, parseSvrDate, parseUTCDate } from './serverDates';
import { getOffset, openURLInNewWindow, parseQueryParams } from './sitePage';
import { mapObject } from './text';
import { getZoomBasedOnPointCount } from './zoom';

export * from './browserStorage';
export * from './debounce';
export * from './errorList';
export * from './page';
export * from './serverDates';
export * from './sitePage';
export * from './text';
export * from './zoom';

/**
 * `checkMouseEventAfterTouch` is not in this group and is reached by its named export.
 */
export const commonHelpers = {
  loadScriptAsync,
  getOffset,
  parseMins,
  getTotalMins,
  toCamelCase,
  parseSvrDate,
  parseUTCDate,
  mapObject,
  isLocalStorageSupported,
  getDataFromLocalStorage,
  saveInLocalStorage,
  removeFromLocalStorage,
  getDataFromSessionStorage,
  saveInSessionStorage,
  removeFromSessionStorage,
  ValidationErrors,
  openURLInNewWindow,
  debounce,
  parseQueryParams,
};

/**
 * This is a shallow copy, so replacing a member of one group leaves the other unchanged.
 */
export const helpers = { ...commonHelpers, getZoomBasedOnPointCount };
