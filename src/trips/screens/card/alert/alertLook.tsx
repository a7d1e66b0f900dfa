import { lineDrawing, shapeDrawing } from '../../../../kit/controls/controlDrawings';
import { Colors } from '../../../../kit/theme/palette';
import { getTheme } from '../../../../kit/theme/theme';
import type { AlertType } from '../../../domain/vocabulary/alertKinds';

const AlertDrawing = shapeDrawing(
  'M12 2a10 10 0 1 1 0 20a10 10 0 0 1 0-20M10.9 6.5v7h2.2v-7ZM10.9 15.3v2.2h2.2v-2.2Z',
  '#B01010',
);
const WarningDrawing = shapeDrawing(
  'M12 2.5L23 21.5H1ZM10.9 9v6h2.2V9ZM10.9 16.6v2.2h2.2v-2.2Z',
  Colors.Text.Warning2,
);
const SuccessDrawing = lineDrawing(
  'M12 3A9 9 0 1 0 12 21A9 9 0 1 0 12 3M8 12.3L11 15.3L16.3 9.3',
  '#008A04',
  2.25,
);

/**
 * Returns the icon and colours of an alert. The booking's own card and the lists use different backgrounds. Without a
 * `ground`, the alert strip keeps its own background.
 */
export function alertLook(alertType?: AlertType, isOnBookingCard = false) {
  const { Text, Alert, AlertWarning, AlertSuccess } = getTheme().Colors;
  const groundFor = (brand: string, listed?: string) => (isOnBookingCard ? brand : listed);
  const kind = isOnBookingCard && alertType === 'DANGER' ? 'ALERT' : alertType;
  switch (kind) {
    case 'ALERT':
      return {
        Drawing: AlertDrawing,
        ground: groundFor(Alert, 'rgba(254, 236, 229, 1)'),
        color: Text.Alert2,
      };
    case 'WARNING':
      return {
        Drawing: WarningDrawing,
        ground: groundFor(AlertWarning, 'rgba(255, 239, 192, 1)'),
        color: Text.Warning2,
      };
    case 'SUCCESS':
      return {
        Drawing: SuccessDrawing,
        ground: groundFor(AlertSuccess, 'rgba(212, 242, 212, 1)'),
        color: Text.AlertSuccess,
      };
    default:
      return { ground: groundFor('#FFEDE5'), color: Text.Alert };
  }
}
