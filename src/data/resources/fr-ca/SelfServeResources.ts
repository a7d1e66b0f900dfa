import type { GroupTexts } from '../texts';
import { selfServeAlerts } from './SelfServeAlerts';
import { selfServeBaggage } from './SelfServeBaggage';
import { selfServeKit } from './SelfServeKit';

export const SelfServeResources: GroupTexts<'SelfServeResources'> = {
  ...selfServeKit,
  ...selfServeAlerts,
  ...selfServeBaggage,
};
