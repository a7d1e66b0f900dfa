import { connectServices } from '../../../test/standIn';
import { pause, until } from '../../../test/waiting';
import { nativeStore } from '../app/nativeStore';
import { airHistory } from '../config/airHistory';
import { creatFSDReducer } from '../store/searchForm/appForm';
import { initListing } from './search/initListing';

export const ROUND_TRIP =
  'd1=LAX&r1=JFK&dt1=11/15/2099&d2=JFK&r2=LAX&dt2=11/22/2099&tripType=ROUNDTRIP&ad=1&se=0&ch=0&infs=0&infl=0&cl=ECONOMY';

export const listingStore = () => nativeStore(null, { flightSearchDetails: creatFSDReducer }).store;
export type ListingStore = ReturnType<typeof listingStore>;

/** Opens the results page and waits until the stand-in services have finished the search. */
export async function openListing(options: Parameters<typeof connectServices>[0] = {}) {
  const services = connectServices(options);
  const store = listingStore();
  airHistory.push(`/air/listing?${ROUND_TRIP}`);
  // Not awaited: the completion flag in the store, polled below, tells when the search is done.
  void store.dispatch(initListing(airHistory.location.search, false, true));
  await until(() => store.getState().airListing.listing.isSearchCompleted);
  // Waits for the first requests of the page.
  await pause();
  // A function rather than a value, so that a test reads the current state after each further
  // dispatch.
  const listing = () => store.getState().airListing;
  return { services, store, listing, contracts: () => listing().contractList.contracts };
}
