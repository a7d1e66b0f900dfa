import { createContext, useContext } from 'react';
import { oncePerRecord } from '../records/oncePerRecord';
import { brandSkins } from '../tables/brandSkins';
import { useRefresh } from './mountedRoots';
import { entryOf, type SkinName } from './skins';

type Entry = Partial<Record<'color' | 'backgroundColor' | 'borderColor', string>>;
/** Where a colour is defined: in a row of the brand's skin, or right here. */
type Source =
  | readonly [row: keyof typeof brandSkins, property: keyof Entry]
  | { readonly light: string; readonly dark: string };

/** Colours by purpose. Every text colour is legible on `card` and on the `…Ground` colour of the same name. */
const tokens = {
  /** Background of a page with cards. */
  page: ['bodyBgColor', 'backgroundColor'],
  /** Background of a page without cards. */
  plainPage: ['blackBG', 'backgroundColor'],
  /** Background of cards and sheets. */
  card: ['darkGrayBG', 'backgroundColor'],
  /** Background of elements that should stand out from their card in dark mode. */
  raised: ['darkGrayBG2', 'backgroundColor'],
  text: ['textPrimary', 'color'],
  /** Text that should stand out from `text`, such as a title or a total. */
  textStrong: ['whiteColor', 'color'],
  textSoft: ['textSecondary', 'color'],
  /** Text that explains the text beside it. */
  textNote: ['textLightGray', 'color'],
  /** Placeholders and side notes. */
  textFaint: { light: '#666666', dark: '#A6A6A6' },
  link: ['textLinkColor', 'color'],
  /** Links on `page` and on tinted backgrounds. */
  linkOnTint: ['linkOnTint', 'color'],
  /** Background of selected elements, with `onAccent` for their text. */
  accent: ['buttonCtaSecondary', 'backgroundColor'],
  onAccent: { light: '#ffffff', dark: '#04080F' },
  /** Background of the button that continues to the next step. Its text needs the `actionText` style. */
  action: ['orangeButtonBgColor', 'backgroundColor'],
  onAction: { light: '#ffffff', dark: '#ffffff' },
  /** Dividing lines. */
  border: ['whiteBorder', 'borderColor'],
  /** Edge of a sheet over a page that is as dark as the sheet. */
  sheetEdge: { light: 'transparent', dark: '#666666' },
  /** Border of buttons and input fields. */
  controlBorder: { light: '#767b8e', dark: '#8c8c8c' },
  error: ['errorText', 'color'],
  errorGround: ['affirmErrorMsg', 'backgroundColor'],
  success: { light: '#007a04', dark: '#4cc24f' },
  successGround: { light: '#e6f7ee', dark: '#292929' },
  warning: { light: '#7f5f01', dark: '#feca34' },
  warningGround: ['advisoryBlock', 'backgroundColor'],
  info: { light: '#00557f', dark: '#99dbff' },
  infoGround: ['blueBackground', 'backgroundColor'],
  /** Bar at the top of a page, and the phone's status bar above it. */
  header: ['headerBgColor', 'backgroundColor'],
  /** Bar with the back button below the `header`, and the heading of a sheet that sells something. */
  bar: ['headerBackBgColor', 'backgroundColor'],
  switchedOn: ['toggleSwitchColor', 'color'],
  /** Amounts paid with points, and the icon for points. */
  points: ['redemptionColor', 'color'],
  pointsSign: ['rewardsFlatIconColor', 'color'],
  backdrop: { light: 'rgba(0, 0, 0, 0.6)', dark: 'rgba(0, 0, 0, 0.6)' },
  skeleton: { light: '#dfe3ec', dark: '#292929' },
  skeletonShine: { light: '#eef1f7', dark: '#3a3a3a' },
} as const satisfies Record<string, Source>;

export type Colors = { readonly [Token in keyof typeof tokens]: string };
/** Rows of the brand's skin that are used here. */
export type RowOfColor = Extract<(typeof tokens)[keyof Colors], readonly unknown[]>[0];

const colorOf = (source: Source, skin: SkinName): string =>
  'light' in source
    ? source[skin === 'dark' ? 'dark' : 'light']
    : ((entryOf(brandSkins[source[0]], skin) as Entry)[source[1]] ?? '');

const colorsBySkin: Partial<Record<SkinName, Colors>> = {};

/** Always returns the same object for the same skin. */
export function colorsOf(skin: SkinName): Colors {
  colorsBySkin[skin] ??= Object.fromEntries(
    Object.entries(tokens).map(([token, source]) => [token, colorOf(source, skin)]),
  ) as Colors;
  return colorsBySkin[skin];
}

/** Text style for `action` buttons. White is legible on their orange only in bold and from this size up. */
export const actionText = {
  fontSize: 18.7,
  lineHeight: 23,
  fontWeight: 'bold',
  textAlign: 'center',
} as const;

const ColorsContext = createContext<Colors | undefined>(undefined);

export const ColorsProvider = ColorsContext.Provider;

export function useColors(): Colors {
  useRefresh();
  return useContext(ColorsContext) ?? colorsOf('main');
}

/** Creates a style sheet that follows the skin: `const styles = sheet(useColors())`. */
export const themed: <Styles>(make: (colors: Colors) => Styles) => (colors: Colors) => Styles = oncePerRecord;
