import type { ReactNode } from 'react';
import Svg, { Path } from 'react-native-svg';
import { normalizeHeight, normalizeWidth } from '../../common/ui/normalize';

/** Sizes are in design units. The icons are hidden from screen readers, since the text beside each says the same. */
type DrawingProps = { width?: number; height?: number; color?: string };

const drawing =
  (size: readonly [width: number, height: number], field: string, draw: (color: string) => ReactNode) =>
  ({ width = size[0], height = size[1], color = '#51555E' }: DrawingProps) => (
    <Svg
      width={normalizeWidth(width)}
      height={normalizeHeight(height)}
      viewBox={field}
      fill="none"
      aria-hidden
    >
      {draw(color)}
    </Svg>
  );

const line = { strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const CAR =
  'M3 16.5V12.5L5.2 7.6A2 2 0 0 1 7 6.4H17A2 2 0 0 1 18.8 7.6L21 12.5V16.5M3 16.5H21M4 12H20M4.5 16.5V18.5M19.5 16.5V18.5M6.5 14.2H8M16 14.2H17.5';

export const TickIcon = drawing([12, 12], '0 0 12 12', (color) => (
  <Path d="M1.5 6.5L4.5 9.5L10.5 3" stroke={color} {...line} strokeWidth={1.6} />
));

export const PersonIcon = drawing([12, 14], '0 0 12 14', (color) => (
  <Path d="M6 .8a2.9 2.9 0 1 1 0 5.8a2.9 2.9 0 0 1 0-5.8M.6 13.2a5.4 5.4 0 0 1 10.8 0Z" fill={color} />
));

export const CarLuggageIcon = drawing([12.63, 12], '0 0 12.63 12', (color) => (
  <Path
    fillRule="evenodd"
    d="M4 2.4V1.2A1.2 1.2 0 0 1 5.2 0H7.4A1.2 1.2 0 0 1 8.6 1.2V2.4H11.4A1.2 1.2 0 0 1 12.6 3.6V10.8A1.2 1.2 0 0 1 11.4 12H1.2A1.2 1.2 0 0 1 0 10.8V3.6A1.2 1.2 0 0 1 1.2 2.4ZM5.2 2.4H7.4V1.2H5.2Z"
    fill={color}
  />
));

export const CarSoldoutIcon = drawing([36, 30], '0 0 24 20', (color) => (
  <>
    <Path d={CAR} stroke={color} {...line} strokeWidth={1.4} transform="translate(0 -2)" />
    <Path d="M3 1L21 19" stroke={color} {...line} />
  </>
));
