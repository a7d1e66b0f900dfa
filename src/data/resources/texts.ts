import type { enUs } from './en-us';

type English = typeof enUs;

/** The texts of a group that differ from American English. A key that English does not have is a type error. */
export type GroupTexts<Group extends keyof English> = { [Text in keyof English[Group]]?: string };

export type TextOverrides = { [Group in keyof English]?: GroupTexts<Group> };
