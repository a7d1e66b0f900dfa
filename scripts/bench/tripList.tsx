import type { TripListItem } from '../../src/trips/domain/records/tripListItem';
import { mount } from './fareList';
import { longestWaitOf, nextPaint, waitForElement } from './screen';

const COUNT = 60;

/**
 * Loads the app like its host and signs in a traveller with the trips that the case names. Returns the session token.
 */
export async function signIn(trips = `trips=${COUNT}`): Promise<string> {
  // biome-ignore lint/suspicious/noDocumentCookie: sets one plain test cookie, which the stand-in services read
  document.cookie = `case=${trips}`;
  require('../../host/beforeLoad').prepareGlobals();
  require('../../host/hostObjects').publishHostObjects();
  require('../../index');
  await require('../../host/session').signIn('sam.rivera@mail.example', 'demo');
  return require('../../host/hostState').hostState().sessionToken;
}

/** Renders only the texts of a trip card. */
function PlainRow({ item }: { item: TripListItem }) {
  const { Text, View } = require('react-native');
  const { tripFacts } = require('../../src/trips/screens/list/card/tripFacts');
  const { dates, name, route, ends = [] } = tripFacts(item, 'UPCOMING');
  const texts = [item.TransactionId, dates, name, route?.from, route?.to];
  for (const { label, place, when } of ends) texts.push(label, place, when);
  return (
    <View>
      {texts.filter(Boolean).map((text, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the texts never change their order
        <Text key={index}>{text}</Text>
      ))}
    </View>
  );
}

async function showTexts(token: string): Promise<void> {
  const { FlatList } = require('react-native');
  const answer = await fetch(`/kestrova/api/v1/trips/upcoming?Type=0&PageSize=${COUNT}&PageNumber=1`, {
    method: 'POST',
    headers: { 'X-SessionToken': token, 'X-AuthType': '1' },
  });
  const { Trips } = await answer.json();
  mount(() => (
    <FlatList
      data={Trips}
      renderItem={PlainRow}
      keyExtractor={({ TransactionGUID }: TripListItem) => TransactionGUID}
      style={{ flex: 1 }}
      testID="trip-list-flatlist"
    />
  ));
}

export function showCards(): void {
  const { AppRegistry } = require('react-native');
  const { hostStore } = require('../../host/hostStore');
  localStorage.setItem('modal_shown', '"bench"');
  AppRegistry.runApplication('Trips', {
    initialProps: { selfServShown: true, parentStore: hostStore },
    rootTag: document.getElementById('root'),
  });
}

/**
 * Returns the longest gap between two frames, in ms, while the list scrolls to the last of 60 trips, which load page by
 * page.
 */
export async function longestWaitForTrips(kind: 'cards' | 'texts'): Promise<number> {
  const token = await signIn();
  if (kind === 'cards') showCards();
  else await showTexts(token);
  const list = await waitForElement('[data-testid=trip-list-flatlist]');
  await nextPaint();
  await new Promise((rest) => setTimeout(rest, 1000));
  const longest = await longestWaitOf(list, 90);
  if (list.scrollHeight < COUNT * 60) throw new Error(`the list does not show all ${COUNT} trips`);
  return longest;
}
