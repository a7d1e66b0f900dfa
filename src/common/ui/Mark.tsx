import Svg, { Path } from 'react-native-svg';

/** Stroke paths on a 24 by 24 grid. */
const lines = {
  cross: 'M6 6L18 18M18 6L6 18',
  tick: 'M5 12.5L10 17.5L19 7',
  down: 'M6 9L12 15L18 9',
  info: 'M12 11V17M12 7V7.5M12 2.5A9.5 9.5 0 1 0 12 21.5A9.5 9.5 0 1 0 12 2.5',
  warning: 'M12 9.5V14.5M12 17.5V18M12 3L2 21H22Z',
} as const;

export type MarkName = keyof typeof lines;

type MarkProps = { name: MarkName; color: string; size?: number; weight?: number };

/**
 * The few icons that shared components need. Hidden from screen readers, so the text or label around an icon must say
 * what it means.
 */
export const Mark = ({ name, color, size = 24, weight = 2 }: MarkProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Path
      d={lines[name]}
      stroke={color}
      strokeWidth={weight}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </Svg>
);
