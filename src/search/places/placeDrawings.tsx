import type { ColorValue } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const airport =
  'M21 16v-2l-8-5V3.5a1.5 1.5 0 0 0-3 0V9l-8 5v2l8-2.5V19l-2 1.5V22l3.5-1 3.5 1v-1.5L13 19v-5.5z';

const drawings = {
  airport,
  allAirports:
    'M12 1.5a10.5 10.5 0 1 0 0 21 10.5 10.5 0 0 0 0-21zm0 1.8a8.7 8.7 0 1 1 0 17.4 8.7 8.7 0 0 1 0-17.4zM17.6 14.3v-1.2l-4.8-3V6.6a.9.9 0 0 0-1.8 0v3.5l-4.8 3v1.2l4.8-1.5v3.3l-1.2.9v.9l2.1-.6 2.1.6V17l-1.2-.9v-3.3z',
  city: 'M14 10V4l-3-2-3 2v3H3v14h18V10zM7 19H5v-2h2zm0-4H5v-2h2zm0-4H5V9h2zm5 8h-2v-2h2zm0-4h-2v-2h2zm0-4h-2V9h2zm0-4h-2V5h2zm7 12h-2v-2h2zm0-4h-2v-2h2z',
  landmark:
    'M12 2a7 7 0 0 0-7 7c0 5 7 13 7 13s7-8 7-13a7 7 0 0 0-7-7zm0 4.5a2.5 2.5 0 1 1 0 5 2.5 2.5 0 0 1 0-5z',
  nearMe: 'M21 3L3 10.5v1l6.8 2.7L12.5 21h1z',
  anywhere:
    'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zm6.9 6h-3a15 15 0 0 0-1.3-3.5A8 8 0 0 1 18.9 8zM12 4c.8 1.2 1.5 2.5 1.9 4h-3.8c.4-1.5 1.1-2.8 1.9-4zM4.3 14a8 8 0 0 1 0-4h3.3a17 17 0 0 0 0 4zm.8 2h3c.3 1.3.7 2.4 1.3 3.5A8 8 0 0 1 5.1 16zm3-8h-3a8 8 0 0 1 4.3-3.5A15 15 0 0 0 8.1 8zM12 20c-.8-1.2-1.5-2.5-1.9-4h3.8c-.4 1.5-1.1 2.8-1.9 4zm2.3-6H9.7a15 15 0 0 1 0-4h4.6a15 15 0 0 1 0 4zm.3 5.5c.6-1.1 1-2.2 1.3-3.5h3a8 8 0 0 1-4.3 3.5zm1.8-5.5a17 17 0 0 0 0-4h3.3a8 8 0 0 1 0 4z',
  airline:
    'M2.5 19h19v2h-19zM22 9.6a1.5 1.5 0 0 0-1.8-1L14.9 10 8 3.6l-1.9.5 4.1 7.2-5 1.3-1.9-1.5-1.5.4 2.6 4.5L21 11.5c.8-.2 1.3-1.1 1-1.9z',
  childLocation: 'M19 15l-6 6-1.4-1.4 3.6-3.6H5V4h2v10h8.2l-3.6-3.6L13 9z',
  origin: 'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zm0 4a6 6 0 1 1 0 12 6 6 0 0 1 0-12z',
  destination:
    'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zm0 4a6 6 0 1 1 0 12 6 6 0 0 1 0-12zm0 3a3 3 0 1 0 0 6 3 3 0 0 0 0-6z',
} as const;

export type DrawingName = keyof typeof drawings;

type DrawingProps = { name: DrawingName; color?: ColorValue; size?: number };

export const Drawing = ({ name, color, size = 20 }: DrawingProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Path d={drawings[name]} fill={color} fillRule="evenodd" />
  </Svg>
);
