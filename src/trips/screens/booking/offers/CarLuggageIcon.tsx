import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { shapeDrawing } from '../../../../kit/controls/controlDrawings';

const Suitcase = shapeDrawing(
  'M8 6V3.5A1.5 1.5 0 0 1 9.5 2h5A1.5 1.5 0 0 1 16 3.5V6h4.5A1.5 1.5 0 0 1 22 7.5v13a1.5 1.5 0 0 1-1.5 1.5h-17A1.5 1.5 0 0 1 2 20.5v-13A1.5 1.5 0 0 1 3.5 6ZM10 6h4V4h-4Z',
  '#6C757D',
);

export const CarLuggageIcon = ({ height = 12, width = 12.63 }: { height?: number; width?: number }) => (
  <Suitcase height={normalizeHeight(height)} width={normalizeWidth(width)} />
);
