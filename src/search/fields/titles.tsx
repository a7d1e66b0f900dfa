import { StyleSheet, Text } from 'react-native';
import { inPhrase } from '../../common/text/language';
import { splitYear } from '../../common/time/moments';

type WidgetTexts = Readonly<Record<string, string | undefined>>;

const isSecondBrand = () => globalThis.brand === 'kq';

/** A place, with its leading airport or city code in bold. */
export function LocationTitle({ location = '' }: { location?: string }) {
  const [, code, name] = /^([A-Z]{3,5})(.*)$/.exec(location) ?? [];
  if (code === undefined) return <Text style={styles.bold}>{location}</Text>;
  return (
    <Text>
      <Text style={styles.bold}>{code}</Text>
      {name}
    </Text>
  );
}

/** A date such as "Mar 07, 2025". The part before the year is bold, except for the second brand. */
export function DateTitle({ dateVal }: { dateVal: string }) {
  const [day, year] = splitYear(dateVal);
  return (
    <Text>
      <Text style={!isSecondBrand() && styles.bold}>{day}</Text>
      {year}
    </Text>
  );
}

export function TimeTitle({ time = '' }: { time?: string }) {
  return <Text style={!isSecondBrand() && styles.bold}>{time}</Text>;
}

type FlightTravelers = {
  serviceClass: number | string;
  classText: string;
  countTravel: number;
  resources?: WidgetTexts;
};

const PREMIUM_ECONOMY = 5;

const singularOrPlural = (count: number, one?: string, many?: string) => inPhrase(count > 1 ? many : one);

/** Returns the text after the number of travellers, such as "Travelers, Coach Class". */
const flightTravelersText = ({ serviceClass, classText, countTravel, resources }: FlightTravelers) => {
  // The name of premium economy is not followed by "Class".
  const suffix = Number(serviceClass) === PREMIUM_ECONOMY ? '' : `${resources?.Class ?? ''} `;
  return `${singularOrPlural(countTravel, resources?.Traveler, resources?.Travelers)}, ${inPhrase(classText)} ${suffix}`;
};

export function TravelerPlaceHolderFlight(props: FlightTravelers) {
  return (
    <Text>
      <Text style={styles.bold}>{props.countTravel}</Text> {flightTravelersText(props)}
    </Text>
  );
}

type RoomTravelers = {
  rooms: readonly unknown[];
  numOfAdults: number;
  numOfChildren: number;
  resources?: WidgetTexts;
};

export function TravelerPlaceHolder({ rooms, numOfAdults, numOfChildren, resources }: RoomTravelers) {
  const travelers = numOfAdults + numOfChildren;
  return (
    <Text>
      <Text style={styles.bold}>{rooms.length} </Text>
      {singularOrPlural(rooms.length, resources?.Room, resources?.HotelTabRooms)},{' '}
      <Text style={styles.bold}>{travelers}</Text>{' '}
      {singularOrPlural(travelers, resources?.Traveler, resources?.Travelers)}
    </Text>
  );
}

const styles = StyleSheet.create({ bold: { fontWeight: 'bold' } });
