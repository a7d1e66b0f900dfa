import { createContext, useContext } from 'react';
import { useRefresh } from '../mountedRoots';
import { oncePerRecord } from '../oncePerRecord';
import { entryOf, type SkinName } from '../skins';
import { brandSkins } from '../tables/brandSkins';

type Entry = Partial<Record<'color' | 'backgroundColor' | 'borderColor', string>>;
/** A colour has one home: a row of the brand's skin, or the table below. */
type Source =
  | readonly [row: keyof typeof brandSkins, property: keyof Entry]
  | { readonly light: string; readonly dark: string };

/** Colours by what they are for. Every text can be read on `card`, and on the ground that bears its name. */
const tokens = {
  /** Behind the cards of a page. */
  page: ['bodyBgColor', 'backgroundColor'],
  /** Behind a page without cards. */
  plainPage: ['blackBG', 'backgroundColor'],
  /** Cards and sheets. */
  card: ['darkGrayBG', 'backgroundColor'],
  /** What lies on a card and should stand out from it in the dark. */
  raised: ['darkGrayBG2', 'backgroundColor'],
  text: ['textPrimary', 'color'],
  /** What stands out from `text`, such as a title or a sum. */
  textStrong: ['whiteColor', 'color'],
  textSoft: ['textSecondary', 'color'],
  /** What explains the text beside it. */
  textNote: ['textLightGray', 'color'],
  /** Placeholders and side notes. */
  textFaint: { light: '#666666', dark: '#A6A6A6' },
  link: ['textLinkColor', 'color'],
  /** The same on `page` and on tinted grounds. */
  linkOnTint: ['linkOnTint', 'color'],
  /** What is chosen, under `onAccent`. */
  accent: ['buttonCtaSecondary', 'backgroundColor'],
  onAccent: { light: '#ffffff', dark: '#04080F' },
  /** The button that leads on; its text takes `actionText`. */
  action: ['orangeButtonBgColor', 'backgroundColor'],
  onAction: { light: '#ffffff', dark: '#ffffff' },
  /** Lines between things. */
  border: ['whiteBorder', 'borderColor'],
  /** Where a sheet begins over a page that is as dark as itself. */
  sheetEdge: { light: 'transparent', dark: '#666666' },
  /** Around what can be pressed or filled in. */
  controlBorder: { light: '#767b8e', dark: '#8c8c8c' },
  error: ['errorText', 'color'],
  errorGround: ['affirmErrorMsg', 'backgroundColor'],
  success: { light: '#007a04', dark: '#4cc24f' },
  successGround: { light: '#e6f7ee', dark: '#292929' },
  warning: { light: '#7f5f01', dark: '#feca34' },
  warningGround: ['advisoryBlock', 'backgroundColor'],
  info: { light: '#00557f', dark: '#99dbff' },
  infoGround: ['blueBackground', 'backgroundColor'],
  /** The bar at the top of a page, and the phone's own above it. */
  header: ['headerBgColor', 'backgroundColor'],
  /** The bar with the way back below it, and the head of a sheet that sells something. */
  bar: ['headerBackBgColor', 'backgroundColor'],
  /** A switch that is on. */
  switchedOn: ['toggleSwitchColor', 'color'],
  /** What points pay, and their sign. */
  points: ['redemptionColor', 'color'],
  pointsSign: ['rewardsFlatIconColor', 'color'],
  /** Over the page while a sheet is open. */
  backdrop: { light: 'rgba(0, 0, 0, 0.6)', dark: 'rgba(0, 0, 0, 0.6)' },
  /** Where something is still loading, and the light that runs over it. */
  skeleton: { light: '#dfe3ec', dark: '#292929' },
  skeletonShine: { light: '#eef1f7', dark: '#3a3a3a' },
} as const satisfies Record<string, Source>;

export type Colors = { readonly [Token in keyof typeof tokens]: string };
/** Rows of the brand's skin that are asked for here. */
export type RowOfColor = Extract<(typeof tokens)[keyof Colors], readonly unknown[]>[0];

const colorOf = (source: Source, skin: SkinName): string =>
  'light' in source
    ? source[skin === 'dark' ? 'dark' : 'light']
    : ((entryOf(brandSkins[source[0]], skin) as Entry)[source[1]] ?? '');

const made: Partial<Record<SkinName, Colors>> = {};

/** The colours of a skin, always the same record for the same skin. */
export function colorsOf(skin: SkinName): Colors {
  made[skin] ??= Object.fromEntries(
    Object.entries(tokens).map(([token, source]) => [token, colorOf(source, skin)]),
  ) as Colors;
  return made[skin];
}

/** White can be read on the orange of `action` from this size on, and in bold. */
export const actionText = {
  fontSize: 18.7,
  lineHeight: 23,
  fontWeight: 'bold',
  textAlign: 'center',
} as const;

const ColorsContext = createContext<Colors | undefined>(undefined);

/** Each root gives its current colours to what it draws; another skin then redraws who uses them. */
export const ColorsProvider = ColorsContext.Provider;

export function useColors(): Colors {
  useRefresh();
  return useContext(ColorsContext) ?? colorsOf('main');
}

/** A style sheet that follows the skin: `const styles = sheet(useColors())`. */
export const themed: <Styles>(make: (colors: Colors) => Styles) => (colors: Colors) => Styles = oncePerRecord;
