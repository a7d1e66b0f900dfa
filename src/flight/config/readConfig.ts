import isPlainObject from 'lodash/isPlainObject';
import isString from 'lodash/isString';
import pickBy from 'lodash/pickBy';
import { withoutNulls } from '../../common/withoutNulls';
import { TEXT_GROUPS } from '../../data/resources';
import type { ILn } from '../../data/resources/en-us';
import { type AgencySettings, commonSettings, type TorvikSetting } from '../../data/settings';
import { buildSettings, buildTexts, lazyGroups, withOwnSettings } from './configData';

// What the configuration service sends counts, but it knows only what the agency has put there. A group that is missing, or
// is something else, stays as it was shipped.

type Groups = Record<string, object | undefined> & { meta?: { hash: string } };

/** The groups of a set, unless it has none that the app knows. */
function readGroups(data: unknown, known: string[]): Groups | undefined {
  const groups = pickBy(data as Groups, isPlainObject) as Groups;
  return known.some((name) => groups[name]) ? groups : undefined;
}

/** Readers look for codes in texts and lists: whatever else stands in the place of one is missing. */
const isReadable = (value: unknown, shipped: unknown) =>
  isString(value) || (Array.isArray(shipped) ? Array.isArray(value) : !isString(shipped));

function readGroup(sent: object, shipped: Readonly<Record<string, unknown>>): object {
  const group = withoutNulls(sent, Object.keys(pickBy(shipped, isString)));
  return pickBy<unknown>({ ...group }, (value, name) => isReadable(value, shipped[name]));
}

/** Settings as they were sent: what is missing in a group is switched off, unless only the app knows of it. */
export function readSettings(data: unknown, device: string, portal: number): TorvikSetting | undefined {
  const groups = readGroups(data, Object.keys(commonSettings));
  const shipped = buildSettings(device, portal);
  const make = (name: keyof AgencySettings) =>
    groups?.[name] ? readGroup(groups[name], commonSettings[name]) : shipped[name];
  return groups && withOwnSettings(make, groups.meta);
}

/** Texts as they were sent, over the shipped ones of the same language and portal. */
export function readTexts(data: unknown, culture: string, portal: number): ILn | undefined {
  const groups = readGroups(data, TEXT_GROUPS);
  const shipped = buildTexts(culture, portal);
  const make = (name: string) => ({ ...shipped[name as keyof ILn], ...pickBy(groups?.[name], isString) });
  return groups && lazyGroups(TEXT_GROUPS, make, groups.meta);
}
