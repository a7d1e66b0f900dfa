import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { lineDrawing, shapeDrawing } from '../../../../kit/controls/controlDrawings';
import { useKitColors } from '../../../../kit/theme/look';
import { BrandMessageServiceType } from '../../../domain/baggage/fareBagLines';
import { bagDrawing } from '../../kit/bagDrawings';

const Clock = shapeDrawing('M12 2a10 10 0 1 1 0 20a10 10 0 0 1 0-20M11 6v7l5 3l1-1.7l-4-2.4V6Z', '#313541');
export const ClockIcon = ({ size = 12 }: { size?: number }) => (
  <Clock width={normalize(size)} height={normalize(size)} />
);

const Landing = lineDrawing(
  'M3 20H21M3 9L5 14L18 17.5A2 2 0 0 0 19 13.6L14.5 12.4L11 5L9 4.5L10 11.2L6.5 10.3L5 8.5Z',
  '#313541',
  1.6,
);
export const FlightLandIcon = () => <Landing height={normalizeHeight(24)} width={normalizeWidth(22)} />;

type MarkProps = { height?: number; width?: number; stoke?: string };

const Cross = lineDrawing('M5 5L19 19M19 5L5 19', '#6E7A9A', 2.5);
export const CrossIcon = ({ height = 12, width = 12, stoke }: MarkProps) => (
  <Cross height={normalize(height)} width={normalize(width)} color={stoke} testID="cross-icon" />
);
const Dollar = lineDrawing(
  'M16.5 7.5C15.5 5.5 8 5 8 8.8C8 12.5 17 11 17 15.2C17 19 8.5 18.8 7 16M12 3V21',
  '#6E7A9A',
  2,
);
export const DollarIcon = ({ height = 12, width = 12 }: MarkProps) => (
  <Dollar height={normalize(height)} width={normalize(width)} testID="dollar-icon" />
);
const Tick = lineDrawing('M4 12.5L10 18L20 6.5', '#008A04', 2.5);
const TickIcon = ({ height = 12, width = 12 }: MarkProps) => (
  <Tick height={normalize(height)} width={normalize(width)} testID="tick-icon" />
);

const marks: Readonly<Record<string, typeof CrossIcon>> = {
  [BrandMessageServiceType.CHARGEABLE]: DollarIcon,
  [BrandMessageServiceType.DISPLAYED_BUT_NOT_OFFERED]: CrossIcon,
  [BrandMessageServiceType.NOT_OFFERED]: CrossIcon,
};

/** Shows whether a fare includes a service, sells it or does not offer it. */
export function BrandMessageIcon({ type = '' }: { type?: string }) {
  const Mark = marks[type] ?? TickIcon;
  return <Mark height={11} width={14} />;
}

/** The colour and the mark show whether the fare includes the bag. */
export function TripsTabBaggageIcon({ type, isIncluded }: { type: string; isIncluded?: boolean }) {
  const { Success, Danger2, Gray } = useKitColors();
  const bag = bagDrawing(type);
  if (!bag) return null;
  const color = isIncluded === undefined ? Gray : isIncluded ? Success : Danger2;
  return (
    <Svg width={normalize(16)} height={normalize(16)} viewBox="0 0 24 24" aria-hidden testID={bag.testID}>
      <Path d={bag.path} fill={color} fillRule="evenodd" />
      <Path
        d={isIncluded ? 'M8 14L11 17L16 11' : 'M9 11L15 17M15 11L9 17'}
        stroke="#FFFFFF"
        strokeWidth={2}
        strokeLinecap="round"
        fill="none"
      />
    </Svg>
  );
}

export const DashedLine = () => <View style={styles.dashed} />;

const styles = StyleSheet.create({
  dashed: {
    height: 0,
    marginHorizontal: normalizeWidth(12),
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#B1B3BE',
  },
});
