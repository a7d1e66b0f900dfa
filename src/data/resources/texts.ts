import type { enUs } from './en-us';

type English = typeof enUs;

/** Texts of one group that differ from American English; a key that English lacks is a type error. */
export type GroupTexts<Group extends keyof English> = { [Text in keyof English[Group]]?: string };

/** Texts of a culture or a portal, over those below it. */
export type TextOverrides = { [Group in keyof English]?: GroupTexts<Group> };
