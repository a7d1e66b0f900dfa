import { selfServeAlerts } from './SelfServeAlerts';
import { selfServeBaggage } from './SelfServeBaggage';
import { selfServeKit } from './SelfServeKit';

export const SelfServeResources = { ...selfServeKit, ...selfServeAlerts, ...selfServeBaggage };
