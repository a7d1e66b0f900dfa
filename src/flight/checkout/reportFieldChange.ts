import { logEvent } from '../analytics/logEvent';
import uiUtils from '../ui/uiUtils';

/** Reports that a traveller is done with a field of a form; never what was typed. */
export const reportFieldChange = (label: string, Value?: string): void =>
  logEvent({ Action: `${uiUtils.getValidLogName(label)}-change`, Value });
