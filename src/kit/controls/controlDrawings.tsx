import Svg, { Path } from 'react-native-svg';

/** Props of a drawing on a square of 24 units. Screen readers ignore the drawing and read the control around it. */
export type DrawingProps = { width?: number; height?: number; color?: string; testID?: string };

export const lineDrawing =
  (path: string, standardColor: string, weight = 2) =>
  ({ width = 24, height = 24, color = standardColor, testID }: DrawingProps) => (
    <Svg width={width} height={height} viewBox="0 0 24 24" fill="none" aria-hidden testID={testID}>
      <Path d={path} stroke={color} strokeWidth={weight} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  );

export const shapeDrawing =
  (path: string, standardColor: string) =>
  ({ width = 24, height = 24, color = standardColor, testID }: DrawingProps) => (
    <Svg width={width} height={height} viewBox="0 0 24 24" aria-hidden testID={testID}>
      <Path d={path} fill={color} fillRule="evenodd" />
    </Svg>
  );

const CROSS = 'M6 6L18 18M18 6L6 18';

export const BackDrawing = lineDrawing('M20 12H4M11 5L4 12L11 19', '#1B1B1B');
export const PreviousDrawing = lineDrawing('M15 5L8 12L15 19', '#63767E', 3);
export const MoreVertDrawing = shapeDrawing(
  'M12 4a2 2 0 1 1 0 4a2 2 0 0 1 0-4M12 10a2 2 0 1 1 0 4a2 2 0 0 1 0-4M12 16a2 2 0 1 1 0 4a2 2 0 0 1 0-4',
  '#1B1B1B',
);
export const PrimaryCloseDrawing = lineDrawing(CROSS, '#1B1B1B', 2.5);
export const SecondaryCloseDrawing = lineDrawing(CROSS, '#1B1B1B', 1.5);
export const DefaultCloseDrawing = lineDrawing(CROSS, '#63767E');
export const ROUND_CLOSE = 'M12 3a9 9 0 1 1 0 18a9 9 0 0 1 0-18M9 9L15 15M15 9L9 15';
export const RoundCloseDrawing = lineDrawing(ROUND_CLOSE, '#63767E', 1.5);
export const InfoDrawing = shapeDrawing(
  'M12 2a10 10 0 1 1 0 20a10 10 0 0 1 0-20M10.8 10.5v7h2.4v-7ZM10.8 6.5v2.4h2.4V6.5Z',
  '#6E7A9A',
);

const HELP =
  'M12 3a9 9 0 1 1 0 18a9 9 0 0 1 0-18M9.5 9.7a2.5 2.5 0 1 1 3.6 2.2c-.8.4-1.1.9-1.1 1.8M12 16.8v.01';
export const HelpDrawing = lineDrawing(HELP, '#FFFFFF', 1.75);
export const GrayHelpDrawing = lineDrawing(HELP, '#6E7A9A', 1.75);

/** A cloud that lost its connection. */
export const FallbackDrawing = () => (
  <Svg width={96} height={72} viewBox="0 0 96 72" fill="none" aria-hidden>
    <Path
      d="M28 56h42a15 15 0 0 0 2-29.9A24 24 0 0 0 26 29a14 14 0 0 0 2 27Z"
      fill="#E7EFFF"
      stroke="#A6B2CC"
      strokeWidth={2}
    />
    <Path d="M40 34l16 14M56 34L40 48" stroke="#A6B2CC" strokeWidth={3} strokeLinecap="round" />
  </Svg>
);
