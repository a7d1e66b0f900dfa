/*
 * Takes the place of the flight results, so that the pages around them still have what they rely
 * on. On opening, and again for each new `search`, it reports a user touch to the store, saves the
 * query string and fetches the criteria of the search. The criteria feed the title and
 * `InActivityPopUp`. The fare alert's visibility is held here, opened by the link and changed by
 * the popup through the setter.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { RouteProps } from '../src/flight/app/airRoutes';
import { Login } from '../src/flight/app/signIn/Login';
import { InActivityPopUp } from '../src/flight/app/timeout/InActivityPopUp';
import { airStorage } from '../src/flight/config/airStorage';
import type { Criteria } from '../src/flight/store/types';
import { look } from './look';

async function findCriteria(search: string): Promise<Criteria | undefined> {
  // The search is identified by its `sid` alone. Without one in the URL, `get` returns null and
  // the request carries null.
  const sid = new URLSearchParams(search).get('sid');
  const answer = await fetch('/airsearchapi/listing/listing', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ sid }),
  });
  // An answer without `Data` gives undefined, which leaves the title empty. A body that is not
  // JSON rejects, and the caller logs it.
  return (await answer.json()).Data?.criteria;
}

/** What the pages around the listing need of it: the search, the way to sign in, and the watch over idle pages. */
export function ListingStandIn({ location: { search } }: RouteProps) {
  const dispatch = useDispatch();
  const [criteria, setCriteria] = useState<Criteria>();
  const [showFareAlert, setShowFareAlert] = useState(false);
  useEffect(() => {
    dispatch({ type: 'UPDATE_USER_TOUCH', payload: Date.now() });
    // Not awaited, so the request below starts without waiting for the storage.
    void airStorage.saveInLocalStorage('listing_deeplink', search);
    findCriteria(search).then(setCriteria, (error) => console.warn('host: no listing:', error.message));
  }, [dispatch, search]);

  const colors = look();
  // Collects the origins, to which the title adds the destination of the last flight. A round trip
  // with flights LHR to JFK and JFK to LHR reads "Flights LHR – JFK – LHR".
  const places = criteria?.flights.map((flight) => flight.originAirportCode);
  return (
    <View style={[styles.page, { backgroundColor: colors.page }]}>
      <Login currPage="Listing" />
      <Text style={[styles.title, { color: colors.text }]}>
        {places && `Flights ${[...places, criteria?.flights.at(-1)?.destinationAirportCode].join(' – ')}`}
      </Text>
      <Text style={{ color: colors.soft }}>The results are not part of this build.</Text>
      <Text
        style={[styles.link, { color: colors.accent }]}
        onPress={() => setShowFareAlert(true)}
        accessibilityRole="button"
      >
        Fare alert
      </Text>
      <InActivityPopUp
        criteria={criteria}
        isListing
        showFareAlertPopup={showFareAlert}
        toggleFareAlertPopup={setShowFareAlert}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 16, paddingTop: 60, gap: 8 },
  title: { fontSize: 22, fontWeight: '700' },
  link: { fontSize: 16, paddingVertical: 12 },
});
