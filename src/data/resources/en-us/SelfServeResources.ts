import { selfServeAddOns } from './SelfServeAddOns';
import { selfServeAlerts } from './SelfServeAlerts';
import { selfServeAncillaries } from './SelfServeAncillaries';
import { selfServeBaggage } from './SelfServeBaggage';
import { selfServeBooking } from './SelfServeBooking';
import { Resources as cardFormTexts } from './SelfServeCardForm';
import { selfServeCart } from './SelfServeCart';
import { selfServeDetails } from './SelfServeDetails';
import { selfServeKit } from './SelfServeKit';
import { selfServePayments } from './SelfServePayments';
import { selfServeSeats } from './SelfServeSeats';
import { selfServeServices } from './SelfServeServices';
import { selfServeShell } from './SelfServeShell';
import { selfServeTripCard } from './SelfServeTripCard';
import { selfServeTripList } from './SelfServeTripList';
import { selfServeTripNotes } from './SelfServeTripNotes';

export const SelfServeResources = {
  ...selfServeKit,
  ...selfServeShell,
  ...selfServeTripList,
  ...selfServeTripCard,
  ...selfServeAlerts,
  ...selfServeBaggage,
  ...selfServePayments,
  ...selfServeAncillaries,
  ...selfServeAddOns,
  ...selfServeServices,
  ...selfServeSeats,
  ...selfServeCart,
  ...cardFormTexts,
  ...selfServeDetails,
  ...selfServeBooking,
  ...selfServeTripNotes,
};
