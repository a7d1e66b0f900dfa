import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { type DrawingProps, lineDrawing } from '../../../kit/controls/controlDrawings';
import { FlightTripType } from '../../domain/vocabulary/bookingKinds';

const GRAY = '#6E7A9A';
const OneWayDrawing = lineDrawing('M3 12H21M15 6L21 12L15 18', GRAY);
const RoundTripDrawing = lineDrawing('M3 8H21M16 3L21 8M21 16H3M8 21L3 16', GRAY);
/** Flatter, to fit between the names of two cities. */
const ListedRoundTripDrawing = lineDrawing('M3 9H21L17 5M21 15H3L7 19', GRAY);

type TripIconProps = DrawingProps & { flightTripType?: number; listing?: boolean };

/** Icon of a one-way or a round trip. */
export function TripIcon({
  flightTripType = FlightTripType.NONE,
  height = 18,
  width = 18,
  listing = false,
  ...rest
}: TripIconProps) {
  const RoundTrip = listing ? ListedRoundTripDrawing : RoundTripDrawing;
  const Drawing = flightTripType === FlightTripType.ROUND_TRIP ? RoundTrip : OneWayDrawing;
  return <Drawing height={normalizeHeight(height)} width={normalizeWidth(width)} {...rest} />;
}
