import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { InfoDrawing, lineDrawing } from '../../../kit/controls/controlDrawings';
import { useKitColors } from '../../../kit/theme/look';
import { brandIcon } from './brandIcon';

type Size = { height?: number; width?: number };

export const SeatIcon = brandIcon('M7 3H11L13 13H18V17H9.5L7 3M9 17V21M17 17V21M7 21H19M12 9H16', {
  height: 25,
  width: 23,
});
export const BagIcon = brandIcon('M5 8H19V20H5ZM9 8V4H15V8M9 12V16M15 12V16M7.5 20V21.5M16.5 20V21.5', {
  height: 25,
  width: 23,
});
export const InsuranceIcon = brandIcon(
  'M12 3L20 6V11.5C20 16.3 16.7 19.7 12 21C7.3 19.7 4 16.3 4 11.5V6ZM8.5 12L11 14.5L15.5 9.5',
  { height: 23, width: 20, testID: 'insurance-icon' },
);
export const BoardingPassIcon = brandIcon(
  'M3 6H21V10A2 2 0 0 0 21 14V18H3V14A2 2 0 0 0 3 10ZM15 6V8M15 11V13M15 16V18M6.5 12H11.5',
  { height: 24, width: 24, testID: 'boarding-pass-icon' },
);
export const HEADSET =
  'M4 14V12A8 8 0 0 1 20 12V14M4 13H7V18H4ZM17 13H20V18H17ZM18.5 18C18.5 20 16.5 21 13 21';
export const TravelAssistClassicIcon = brandIcon(HEADSET, { height: 25, width: 23 });
export const LoungeIcon = brandIcon('M6 11V6H18V11M4 11H6V15H18V11H20V18H4ZM6 18V20M18 18V20', {
  height: 23,
  width: 23,
  testID: 'lounge-icon',
});

const Next = lineDrawing('M8 4L16 12L8 20', '#006EE3', 3);

/** Arrow for an entry that opens another page or sheet. */
export function NextIcon({ height = 13, width = 8, strokeColor }: Size & { strokeColor?: string }) {
  const { Primary } = useKitColors();
  return (
    <Next height={normalizeHeight(height)} width={normalizeWidth(width)} color={strokeColor ?? Primary} />
  );
}

/** Letter "i" in a circle. */
export const INFO = 'M12 3A9 9 0 1 0 12 21A9 9 0 1 0 12 3M12 11V16.5M12 7.5V7.6';
const InfoOutline = lineDrawing(INFO, '#51555E', 1.75);

type InfoIconProps = Size & { fill?: string; useOutlineIcon?: boolean };

export function InfoIcon({ height = 12, width = 12, fill, useOutlineIcon = true }: InfoIconProps) {
  const size = { height: normalizeHeight(height), width: normalizeWidth(width) };
  return useOutlineIcon ? (
    <InfoOutline {...size} color={fill} testID="info-icon" />
  ) : (
    <InfoDrawing {...size} testID="info-icon-fill" />
  );
}
