import { normalize } from '../../../../common/ui/normalize';
import { lineDrawing } from '../../../../kit/controls/controlDrawings';

const Calendar = lineDrawing('M5 5H19V20H5ZM5 10H19M8.5 3V6.5M15.5 3V6.5', '#63767E', 1.6);
export const CalendarIcon = () => <Calendar height={normalize(20)} width={normalize(20)} />;

const Search = lineDrawing(
  'M10.5 4a6.5 6.5 0 1 1 0 13a6.5 6.5 0 0 1 0-13M15.5 15.5L20.5 20.5',
  '#63767E',
  1.8,
);
export const InputSearchIcon = ({ height = 22, width = 22 }: { height?: number; width?: number }) => (
  <Search height={normalize(height)} width={normalize(width)} />
);
