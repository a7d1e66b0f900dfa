import { TripType } from '../../domain/vocabulary/bookingKinds';
import { Id } from '../elementIds';

type Texts = typeof globalThis.iLn.SelfServeResources;

/** In display order. The first list is selected when the app opens. */
export const listTabs = [
  { id: Id.UPCOMING_TRIP_LIST, type: TripType.UPCOMING, title: ({ Upcoming }: Texts) => Upcoming },
  { id: Id.COMPLETED_TRIP_LIST, type: TripType.COMPLETED, title: ({ Completed }: Texts) => Completed },
  { id: Id.CANCELLED_TRIP_LIST, type: TripType.CANCELLED, title: ({ Cancelled }: Texts) => Cancelled },
] as const;
