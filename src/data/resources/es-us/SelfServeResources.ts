import type { GroupTexts } from '../texts';
import { selfServeAddOns } from './SelfServeAddOns';
import { selfServeAlerts } from './SelfServeAlerts';
import { selfServeBaggage } from './SelfServeBaggage';
import { selfServeBoardingPass } from './SelfServeBoardingPass';
import { selfServeBooking } from './SelfServeBooking';
import { selfServeCart } from './SelfServeCart';
import { selfServeChat } from './SelfServeChat';
import { selfServeDetails } from './SelfServeDetails';
import { selfServeEachAddOn } from './SelfServeEachAddOn';
import { selfServeHomeCard } from './SelfServeHomeCard';
import { selfServeKit } from './SelfServeKit';
import { selfServeLounge } from './SelfServeLounge';
import { selfServeOffers } from './SelfServeOffers';
import { cardFormTexts, paymentDoubtTexts } from './SelfServePayment';
import { selfServeReceipt } from './SelfServeReceipt';
import { selfServeSeats } from './SelfServeSeats';
import { selfServeShell } from './SelfServeShell';
import { selfServeSignIn } from './SelfServeSignIn';
import { selfServeTaxi } from './SelfServeTaxi';
import { selfServeTours } from './SelfServeTours';
import { selfServeTravellers } from './SelfServeTravellers';
import { selfServeTripCard } from './SelfServeTripCard';
import { selfServeTripList } from './SelfServeTripList';
import { selfServeTripNotes } from './SelfServeTripNotes';

export const SelfServeResources: GroupTexts<'SelfServeResources'> = {
  ...selfServeKit,
  ...selfServeShell,
  ...selfServeTripList,
  ...selfServeTripCard,
  ...selfServeAlerts,
  ...selfServeBaggage,
  ...selfServeLounge,
  ...selfServeReceipt,
  ...selfServeEachAddOn,
  ...selfServeAddOns,
  ...selfServeSeats,
  ...selfServeCart,
  ...cardFormTexts,
  ...paymentDoubtTexts,
  ...selfServeChat,
  ...selfServeDetails,
  ...selfServeBoardingPass,
  ...selfServeBooking,
  ...selfServeOffers,
  ...selfServeSignIn,
  ...selfServeTaxi,
  ...selfServeTours,
  ...selfServeTravellers,
  ...selfServeTripNotes,
  ...selfServeHomeCard,
};
