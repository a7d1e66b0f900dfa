import isPlainObject from 'lodash/isPlainObject';
import isString from 'lodash/isString';
import pickBy from 'lodash/pickBy';
import { withoutNulls } from '../../common/http/withoutNulls';
import { TEXT_GROUPS } from '../../data/resources';
import type { ILn } from '../../data/resources/en-us';
import { type AgencySettings, commonSettings, type TorvikSetting } from '../../data/settings';
import { buildSettings, buildTexts, lazyGroups, withOwnSettings } from './configData';

// The configuration service overrides what was shipped, but only knows what the agency has entered. A missing or
// malformed group stays as it was shipped.

type Groups = Record<string, object | undefined> & { meta?: { hash: string } };

/** Returns the groups of a set, or undefined if the app knows none of them. */
function readGroups(data: unknown, known: string[]): Groups | undefined {
  const groups = pickBy(data as Groups, isPlainObject) as Groups;
  return known.some((name) => groups[name]) ? groups : undefined;
}

/**
 * True if readers can use the value. They look for codes in texts and lists, so anything else in their place counts as
 * missing.
 */
const isReadable = (value: unknown, shipped: unknown) =>
  isString(value) || (Array.isArray(shipped) ? Array.isArray(value) : !isString(shipped));

function readGroup(sent: object, shipped: Readonly<Record<string, unknown>>): object {
  const group = withoutNulls(sent, Object.keys(pickBy(shipped, isString)));
  return pickBy<unknown>({ ...group }, (value, name) => isReadable(value, shipped[name]));
}

/**
 * Returns the settings as they were sent. A setting that is missing from a group is switched off, except for those in
 * `ownSettings`.
 */
export function readSettings(data: unknown, device: string, portal: number): TorvikSetting | undefined {
  const groups = readGroups(data, Object.keys(commonSettings));
  const shipped = buildSettings(device, portal);
  const make = (name: keyof AgencySettings) =>
    groups?.[name] ? readGroup(groups[name], commonSettings[name]) : shipped[name];
  return groups && withOwnSettings(make, groups.meta);
}

/** Returns the texts as they were sent, on top of the shipped ones for the same language and portal. */
export function readTexts(data: unknown, culture: string, portal: number): ILn | undefined {
  const groups = readGroups(data, TEXT_GROUPS);
  const shipped = buildTexts(culture, portal);
  const make = (name: string) => ({ ...shipped[name as keyof ILn], ...pickBy(groups?.[name], isString) });
  return groups && lazyGroups(TEXT_GROUPS, make, groups.meta);
}
