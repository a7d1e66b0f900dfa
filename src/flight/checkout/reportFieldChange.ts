import { logEvent } from '../analytics/logEvent';
import uiUtils from '../ui/uiUtils';

/** Reports that the traveller has completed a form field. Never pass typed text as `Value`. */
export const reportFieldChange = (label: string, Value?: string): void =>
  logEvent({ Action: `${uiUtils.getValidLogName(label)}-change`, Value });
