import { createSkin, type SkinSet } from '../../../common/skins';
import { widgetSkinRows } from './widgetSkinRows';

type MainOnly = 'svggraycolor' | 'closeIconV3' | 'closeBg' | 'clearButtonDisabledContainerTopPos';
export type WidgetSkinStyles = SkinSet<typeof widgetSkinRows, MainOnly | 'clearBtn'>;

/** The search widgets' current set, chosen apart from the flight screens' one. Read it while drawing. */
export let skinStyles: WidgetSkinStyles;

export const updatePortalStyles = createSkin<typeof widgetSkinRows, MainOnly | 'clearBtn'>(
  widgetSkinRows,
  (set) => {
    skinStyles = set;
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
