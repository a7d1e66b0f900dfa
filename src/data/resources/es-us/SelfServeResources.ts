import type { GroupTexts } from '../texts';
import { selfServeAlerts } from './SelfServeAlerts';
import { selfServeAncillaries } from './SelfServeAncillaries';
import { selfServeBaggage } from './SelfServeBaggage';
import { selfServeKit } from './SelfServeKit';
import { selfServePayments } from './SelfServePayments';

export const SelfServeResources: GroupTexts<'SelfServeResources'> = {
  ...selfServeKit,
  ...selfServeAlerts,
  ...selfServeBaggage,
  ...selfServePayments,
  ...selfServeAncillaries,
};
