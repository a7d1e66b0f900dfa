/*
 * Holds the vector drawings of the tab icons. Icons with a single plain shape are built by
 * `shapeDrawing` from path data and a gray; the other two are written out because they need an
 * outline or fixed colours.
 */
import Svg, { Path } from 'react-native-svg';
import { type DrawingProps, shapeDrawing } from '../../../kit/controls/controlDrawings';

const GRAY = '#828FB0';

export const SearchIcon = shapeDrawing(
  'M10.5 3a7.5 7.5 0 1 1-4.6 13.4A7.5 7.5 0 0 1 10.5 3m0 2.2a5.3 5.3 0 1 0 0 10.6a5.3 5.3 0 0 0 0-10.6M16.8 15.2L21.6 20L20 21.6L15.2 16.8Z',
  GRAY,
);
export const TripsIcon = shapeDrawing(
  'M9 3h6a2 2 0 0 1 2 2v2h3a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V9a2 2 0 0 1 2-2h3V5a2 2 0 0 1 2-2M9 5v2h6V5Z',
  GRAY,
);
export const DealsIcon = shapeDrawing(
  'M12.6 2.6H20a1.4 1.4 0 0 1 1.4 1.4v7.4L12 20.8a1.5 1.5 0 0 1-2.1 0L3.2 14.1a1.5 1.5 0 0 1 0-2.1ZM17 5.3a1.7 1.7 0 1 0 0 3.4a1.7 1.7 0 0 0 0-3.4',
  GRAY,
);
export const KestrovaWalletIcon = shapeDrawing(
  'M4 5h14a2 2 0 0 1 2 2v1h-6a4 4 0 0 0 0 8h6v1a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2M14 10h8v4h-8a2 2 0 0 1 0-4',
  GRAY,
);
export const ProfileIcon = shapeDrawing(
  'M12 3a4.5 4.5 0 1 1 0 9a4.5 4.5 0 0 1 0-9M3.5 21c0-4.5 4-7 8.5-7s8.5 2.5 8.5 7Z',
  GRAY,
);

/**
 * The points lie between 2.5 and 21.5. The star's view box runs from 2 to 22 for that reason,
 * which draws it slightly larger than a box of 24 would.
 */
const STAR = 'M12 2.5L14.9 8.6L21.5 9.5L16.7 14.1L17.9 20.7L12 17.5L6.1 20.7L7.3 14.1L2.5 9.5L9.1 8.6Z';

/**
 * The colour changes only the fill, and gray is used if none is given. The outline stays black in
 * every state of the tab.
 */
export const CorvantaIcon = ({ width = 23, height = 22, color = GRAY }: DrawingProps) => (
  <Svg width={width} height={height} viewBox="0 0 24 24" aria-hidden>
    <Path d="M4 12a8 8 0 1 1 8 8H4Z" fill={color} stroke="#000000" />
  </Svg>
);

/** Always gold, whatever the tab's colour. */
export const RewardsIcon = ({ width = 23, height = 22 }: DrawingProps) => (
  <Svg width={width} height={height} viewBox="2 2 20 20" aria-hidden>
    <Path d={STAR} fill="#FFB600" stroke="#E08A00" strokeLinejoin="round" />
  </Svg>
);
