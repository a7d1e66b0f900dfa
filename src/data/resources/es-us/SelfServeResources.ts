import type { GroupTexts } from '../texts';
import { selfServeAlerts } from './SelfServeAlerts';
import { selfServeAncillaries } from './SelfServeAncillaries';
import { selfServeBaggage } from './SelfServeBaggage';
import { selfServeDetails } from './SelfServeDetails';
import { selfServeKit } from './SelfServeKit';
import { selfServePayments } from './SelfServePayments';
import { selfServeServices } from './SelfServeServices';
import { selfServeShell } from './SelfServeShell';
import { selfServeTripList } from './SelfServeTripList';
import { selfServeTripNotes } from './SelfServeTripNotes';

export const SelfServeResources: GroupTexts<'SelfServeResources'> = {
  ...selfServeKit,
  ...selfServeShell,
  ...selfServeTripList,
  ...selfServeAlerts,
  ...selfServeBaggage,
  ...selfServePayments,
  ...selfServeAncillaries,
  ...selfServeServices,
  ...selfServeDetails,
  ...selfServeTripNotes,
};
