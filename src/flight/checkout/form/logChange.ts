import { logEvent } from '../../analytics/logEvent';
import uiUtils from '../../ui/uiUtils';

/** Reports that a traveller is done with a field; never what it holds. */
export const logChange = (label: string): void =>
  logEvent({ Action: `${uiUtils.getValidLogName(label)}-change` });
