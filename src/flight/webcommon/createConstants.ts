import omit from 'lodash/omit';
import { airConstants } from '../config/options';

type AirConstants = typeof airConstants;
type MayLack = 'options2to11';
type Constants = Omit<AirConstants, MayLack> & Partial<Pick<AirConstants, MayLack>>;

type Edition<Extra extends object> = {
  emailRegex?: RegExp;
  mealOptions?: AirConstants['MEAL_OPTIONS'];
  omit?: readonly MayLack[];
  /** Tables that only this edition has, or that replace common ones. */
  extra?: Extra;
};

/** Creates the constants of one instance of the library: those of the flight app, with the given differences. */
export function createConstants<Extra extends object = object>(
  edition: Edition<Extra> = {},
): Constants & Extra {
  const tables = {
    ...airConstants,
    EMAIL_REGEX: edition.emailRegex ?? airConstants.EMAIL_REGEX,
    MEAL_OPTIONS: edition.mealOptions ?? airConstants.MEAL_OPTIONS,
    ...edition.extra,
  };
  return omit(tables, edition.omit ?? []) as Constants & Extra;
}
