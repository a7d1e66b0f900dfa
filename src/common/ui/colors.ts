import { createContext, useContext } from 'react';
import { useRefresh } from '../mountedRoots';
import { oncePerRecord } from '../oncePerRecord';
import { entryOf, type SkinName } from '../skins';
import { brandSkins } from '../tables/brandSkins';

type Entry = Partial<Record<'color' | 'backgroundColor' | 'borderColor', string>>;

/** What a row of the brand's skin says, so that a colour has one home. */
const row = (name: keyof typeof brandSkins, property: keyof Entry) => (skin: SkinName) =>
  (entryOf(brandSkins[name], skin) as Entry)[property] ?? '';
const plain = (light: string, dark: string) => (skin: SkinName) => (skin === 'dark' ? dark : light);

/** Colours by what they are for. Every text can be read on `card`, and on the ground that bears its name. */
const tokens = {
  /** Behind the cards of a page. */
  page: row('bodyBgColor', 'backgroundColor'),
  /** Cards and sheets. */
  card: row('darkGrayBG', 'backgroundColor'),
  /** What lies on a card and should stand out from it in the dark. */
  raised: row('darkGrayBG2', 'backgroundColor'),
  text: row('textPrimary', 'color'),
  textSoft: row('textSecondary', 'color'),
  /** Placeholders and side notes. */
  textFaint: plain('#666666', '#A6A6A6'),
  link: row('textLinkColor', 'color'),
  /** What is chosen, under `onAccent`. */
  accent: row('buttonCtaSecondary', 'backgroundColor'),
  onAccent: plain('#ffffff', '#04080F'),
  /** The button that leads on; its text takes `actionText`. */
  action: row('orangeButtonBgColor', 'backgroundColor'),
  onAction: plain('#ffffff', '#ffffff'),
  /** Lines between things. */
  border: row('whiteBorder', 'borderColor'),
  /** Where a sheet begins over a page that is as dark as itself. */
  sheetEdge: plain('transparent', '#666666'),
  /** Around what can be pressed or filled in. */
  controlBorder: plain('#767b8e', '#8c8c8c'),
  error: row('errorText', 'color'),
  errorGround: row('affirmErrorMsg', 'backgroundColor'),
  success: plain('#007a04', '#4cc24f'),
  successGround: plain('#e6f7ee', '#292929'),
  warning: plain('#7f5f01', '#feca34'),
  warningGround: row('advisoryBlock', 'backgroundColor'),
  info: plain('#00557f', '#99dbff'),
  infoGround: row('blueBackground', 'backgroundColor'),
  /** The bar at the top of a page, and the phone's own above it. */
  header: row('headerBgColor', 'backgroundColor'),
  /** A switch that is on. */
  switchedOn: row('toggleSwitchColor', 'color'),
  /** What points pay, and their sign. */
  points: row('redemptionColor', 'color'),
  pointsSign: row('rewardsFlatIconColor', 'color'),
  /** Over the page while a sheet is open. */
  backdrop: plain('rgba(0, 0, 0, 0.6)', 'rgba(0, 0, 0, 0.6)'),
  /** Where something is still loading, and the light that runs over it. */
  skeleton: plain('#dfe3ec', '#292929'),
  skeletonShine: plain('#eef1f7', '#3a3a3a'),
} satisfies Record<string, (skin: SkinName) => string>;

export type Colors = { readonly [Token in keyof typeof tokens]: string };

const made: Partial<Record<SkinName, Colors>> = {};

/** The colours of a skin, always the same record for the same skin. */
export function colorsOf(skin: SkinName): Colors {
  made[skin] ??= Object.fromEntries(
    Object.entries(tokens).map(([token, color]) => [token, color(skin)]),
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
