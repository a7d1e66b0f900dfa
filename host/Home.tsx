/*
 * Draws the home screen: a greeting, the search form, the next trip, recent searches and popular
 * places. The user and the recent searches come from the shared host state, while the places are
 * fetched anew each time the screen mounts. Both lists lead to the flight app through
 * `openFlightApp` with a query string for the listing. A section whose data is empty or still
 * loading is left out together with its heading.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { pageAddress } from './address';
import { openFlightApp } from './hostObjects';
import { useHost } from './hostState';
import { hostTheme } from './hostTheme';
import { isRootKnown, MountedRoot } from './MountedRoot';
import { NextTrip } from './NextTrip';
import { Button, Card } from './parts';

type Place = Record<'FromCityCode' | 'ToCityCode' | 'ToCityName' | 'DepartureDate' | 'ReturnDate', string> & {
  CheapestPrice: number;
};

/**
 * Strips the hyphens from a date, so that in `segments` a hyphen only parts the outbound leg from
 * the return leg. Each leg is origin, destination and date run together, and the second swaps the
 * two cities.
 */
const stamp = (day: string) => day.replaceAll('-', '');

/** Builds the search link for the dates that the displayed price applies to. */
const tripTo = ({ FromCityCode: from, ToCityCode: to, ...days }: Place) =>
  `?tripType=2&ad=1&se=0&ch=0&infs=0&infl=0&class=1&airpref=&curr=&segments=${from}${to}${stamp(days.DepartureDate)}-${to}${from}${stamp(days.ReturnDate)}`;

function usePopularPlaces(): Place[] {
  const [places, setPlaces] = useState<Place[]>([]);
  // The requests run one after the other, because the second needs the airport code found by the
  // first. If no airport is found, `from` is undefined and `JSON.stringify` leaves it out of the
  // body.
  useEffect(() => {
    const controller = new AbortController();
    const load = async () => {
      const near = await fetch('/fapiv2/dmsqservice/v1/Air/GetGeoAirportDetail');
      const { airport } = await near.json();
      // If the screen was unmounted during the first request, the signal is already aborted here
      // and this `fetch` rejects at once, so no state is set afterwards.
      const answer = await fetch('/populardestination', {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ from: airport?.airportCode, max_records: 6, portal_id: globalThis.PORTAL_ID }),
        signal: controller.signal,
      });
      if (answer.ok) setPlaces(await answer.json());
    };
    // An abort also ends up in this handler, where it is expected and stays silent. After other
    // failures the list remains empty and the section hidden.
    load().catch(
      (error) =>
        controller.signal.aborted || console.warn('host: failed to load the popular places:', error.message),
    );
    return () => controller.abort();
  }, []);
  return places;
}

function priceText(amount: number): string {
  // The amount is multiplied by `ratio` and rounded to a whole number before grouping. With an
  // amount of 950 and a ratio of 1.3 the result is 1235, shown as the symbol and "1,235". The `\B`
  // in the pattern keeps a comma from appearing before the first digit, as in "123,456".
  const { symbol, ratio } = globalThis.appSettings.selectedCurrency;
  // Formatted by hand, because creating an `Intl` formatter would delay the first frame by a tenth.
  return symbol + String(Math.round(amount * ratio)).replace(/\B(?=(\d{3})+$)/g, ',');
}

function SearchForm() {
  // `Widget` is preferred when both roots are registered, unless the URL asks for `App`. With
  // `home=app` and no `App` registered, the screen has no form at all.
  if (isRootKnown('Widget') && pageAddress.home !== 'app') return <MountedRoot name="Widget" />;
  if (isRootKnown('App')) {
    return <MountedRoot name="App" props={{ isHome: true, isHomeReactNative: true, stackroute: '/' }} />;
  }
  return null;
}

/**
 * Places are keyed by `ToCityCode`, so a city may appear only once in the answer. The same code
 * picks the picture's file name.
 */
export function Home() {
  const { user, recentSearches } = useHost();
  const colors = hostTheme();
  const places = usePopularPlaces();
  return (
    <ScrollView style={{ backgroundColor: colors.page }} contentContainerStyle={styles.page}>
      <LinearGradient colors={colors.sky} style={styles.header}>
        <Text style={styles.brand}>{colors.name}</Text>
        <Text style={styles.greeting}>{user ? `Where to next, ${user.FirstName}?` : 'Where to next?'}</Text>
      </LinearGradient>

      <SearchForm />
      <NextTrip />

      {recentSearches.length > 0 && (
        <View style={styles.section}>
          <Card title="Pick up where you left off">
            {recentSearches.map(({ key, title, search }) => (
              <Button
                key={key}
                label={title}
                onPress={() => openFlightApp({ pathname: '/air/listing', search })}
              />
            ))}
          </Card>
        </View>
      )}

      {places.length > 0 && (
        <View style={styles.section}>
          <Text style={[styles.title, { color: colors.text }]}>Popular right now</Text>
          <View style={styles.places}>
            {places.map((place) => (
              <Pressable
                key={place.ToCityCode}
                accessibilityRole="button"
                onPress={() => openFlightApp({ pathname: '/air/listing', search: tripTo(place) })}
                style={({ pressed }) => [
                  styles.place,
                  { backgroundColor: colors.card },
                  pressed && styles.pressed,
                ]}
              >
                <Image source={{ uri: `/places/${place.ToCityCode}.png` }} style={styles.picture} />
                <Text style={[styles.placeName, { color: colors.text }]}>{place.ToCityName}</Text>
                <Text style={[styles.price, { color: colors.soft }]}>
                  Round trip from {priceText(place.CheapestPrice)}
                </Text>
              </Pressable>
            ))}
          </View>
        </View>
      )}
    </ScrollView>
  );
}

/**
 * A basis of 45% fits two places in a row, as a third would need 135%. `flexGrow` then fills the
 * row, so an odd last place takes the full width.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 24 },
  header: { paddingHorizontal: 20, paddingTop: 28, paddingBottom: 28, gap: 6 },
  brand: { color: '#fff', fontSize: 15, fontWeight: '700', letterSpacing: 0.6, opacity: 0.9 },
  greeting: { color: '#fff', fontSize: 28, fontWeight: '700' },
  section: { paddingHorizontal: 16, paddingTop: 20, gap: 12 },
  title: { fontSize: 19, fontWeight: '700' },
  places: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  place: { flexBasis: '45%', flexGrow: 1, borderRadius: 14, overflow: 'hidden', paddingBottom: 12 },
  pressed: { opacity: 0.75 },
  picture: { height: 96, marginBottom: 10 },
  placeName: { fontSize: 16, fontWeight: '600', paddingHorizontal: 12 },
  price: { fontSize: 13, paddingHorizontal: 12, paddingTop: 2 },
});
