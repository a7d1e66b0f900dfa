import Svg, { Path } from 'react-native-svg';
import type { DayZone } from './dayTimes';

/** SVG paths on a grid of 24 by 24: lines, and filled shapes. */
const drawings: Record<DayZone['icon'], [lines: string, filled: string]> = {
  earlyMorning: ['M2 18H22M6 21.5H18M12 3V6M4.900 6.900L7 9M19.100 6.900L17 9', 'M7 16a5 5 0 0 1 10 0z'],
  morning: [
    'M2 20H22M12 2V5M3.500 11.500H6M18 11.500H20.500M5.700 5.200L7.700 7.200M18.300 5.200L16.300 7.200',
    'M7.800 17.500a5.500 5.500 0 1 1 8.400 0z',
  ],
  afternoon: [
    'M12 1.500V4M12 20V22.500M1.500 12H4M20 12H22.500M4.600 4.600L6.400 6.400M17.600 17.600L19.400 19.400M19.400 4.600L17.600 6.400M6.400 17.600L4.600 19.400',
    'M12 7a5 5 0 1 0 0 10a5 5 0 1 0 0-10z',
  ],
  evening: ['M18.500 3V6M17 4.500H20', 'M20 14.500A8.500 8.500 0 1 1 9.500 4a7 7 0 0 0 10.500 10.500z'],
};

type ZoneDrawingProps = { icon: DayZone['icon']; color: string };

export function ZoneDrawing({ icon, color }: ZoneDrawingProps) {
  const [lines, filled] = drawings[icon];
  return (
    <Svg width={28} height={28} viewBox="0 0 24 24" aria-hidden>
      <Path d={lines} stroke={color} strokeWidth={1.5} strokeLinecap="round" />
      <Path d={filled} fill={color} />
    </Svg>
  );
}
