import { oncePerRecord } from '../../common/records/oncePerRecord';
import { type Colors, colorsOf } from '../../common/ui/colors';
import { useRefresh } from '../../common/ui/mountedRoots';
import { createSkin, type SkinName, type SkinSet } from '../../common/ui/skins';
import { widgetSkinRows } from './widgetSkinRows';

type MainOnly = 'svggraycolor' | 'closeIconV3' | 'closeBg' | 'clearButtonDisabledContainerTopPos';
export type WidgetSkinStyles = SkinSet<typeof widgetSkinRows, MainOnly | 'clearBtn'>;

/**
 * Current styles of the search widgets, independent of those of the flight screens. In components, use `useFormSkin()`.
 */
export let skinStyles: WidgetSkinStyles;
let skinName: SkinName;

/** Rows that components must not use: inside the search forms, `useColors()` returns these colours. */
type RowOfColor =
  | 'bodyBackgroundColor'
  | 'inputValue'
  | 'placeholderStyle'
  | 'textLinkColor'
  | 'bottomBorder'
  | 'searchButtonContainer';

/**
 * Returns the styles of the search forms that depend on the brand or the theme. Plain colours come from `useColors()`.
 */
export function useFormSkin(): Omit<WidgetSkinStyles, RowOfColor> {
  useRefresh();
  return skinStyles;
}

export type FormSkin = ReturnType<typeof useFormSkin>;

const colorsWith = oncePerRecord(
  (skin: WidgetSkinStyles): Colors => ({
    ...colorsOf(skinName),
    card: skin.bodyBackgroundColor.backgroundColor as string,
    text: skin.inputValue.color as string,
    textSoft: skin.placeholderStyle.color as string,
    link: skin.textLinkColor.color as string,
    border: skin.bottomBorder.borderBottomColor as string,
  }),
);

/**
 * Returns the colours of the search forms by purpose. Colours that the forms do not define are those of the flight
 * screens.
 */
export const searchColors = (): Colors => colorsWith(skinStyles);

export const updatePortalStyles = createSkin<typeof widgetSkinRows, MainOnly | 'clearBtn'>(
  widgetSkinRows,
  (set, name) => {
    skinStyles = set;
    skinName = name;
  },
  {
    main: {
      svggraycolor: { color: '#8C8C8C' },
      closeIconV3: { color: '#767b8e', transform: [{ scale: 0.75 }, { translateX: 3 }, { translateY: 2 }] },
      closeBg: { backgroundColor: 'rgba(127,127,127,.2)', borderRadius: 50 },
      clearButtonDisabledContainerTopPos: { borderColor: '#d8d9df', color: '#000' },
    },
    dark: { clearBtn: { backgroundColor: '#292929' } },
  },
);
