import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { lineDrawing, shapeDrawing } from '../../../kit/controls/controlDrawings';

type IconProps = { height?: number; width?: number; color?: string; testID?: string };

const Person = shapeDrawing(
  'M12 3a4.2 4.2 0 1 1 0 8.4a4.2 4.2 0 0 1 0-8.4M4 21c0-4.7 3.4-7.6 8-7.6s8 2.9 8 7.6Z',
  '#6C757D',
);
export const PersonIcon = ({ height = 12, width = 12, ...rest }: IconProps) => (
  <Person height={normalize(height)} width={normalize(width)} {...rest} />
);

const Gears = lineDrawing('M5 4V20M12 4V20M19 4V12H5', '#6C757D', 2.2);
export const AutomaticIcon = ({ height = 15.85, width = 14.9, ...rest }: IconProps) => (
  <Gears height={normalizeHeight(height)} width={normalizeWidth(width)} {...rest} />
);

const Speed = lineDrawing('M3.5 18A9.5 9.5 0 1 1 20.5 18M12 14L16 8.5', '#6C757D', 2.2);
export const MilesIcon = ({ height = 12.1, width = 16.09, testID = 'miles-icon', ...rest }: IconProps) => (
  <Speed height={normalizeHeight(height)} width={normalizeWidth(width)} testID={testID} {...rest} />
);

const Snow = lineDrawing(
  'M12 3V21M4.2 7.5L19.8 16.5M4.2 16.5L19.8 7.5M9.5 4.5L12 7L14.5 4.5M9.5 19.5L12 17L14.5 19.5',
  '#6C757D',
  1.8,
);
export const SnowIcon = ({ height = 15, width = 15, ...rest }: IconProps) => (
  <Snow height={normalizeHeight(height)} width={normalizeWidth(width)} {...rest} />
);
