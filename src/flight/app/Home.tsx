import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { addDays, todayStamp } from '../../common/dates';
import { service } from '../config/appServices';
import type { FlightSearchDetails } from '../store/types';
import { skinStyles } from '../ui/skins/airSkin';
import { updateFlightSearchDetailsAction } from './actions';
import type { RouteProps } from './airRoutes';

const flight = (origin: string, destination: string, days: number) => ({
  origin,
  originText: origin,
  destination,
  destinationText: destination,
  date: addDays(todayStamp(), days),
});

/** The search that the form starts with. Its dates count from the day on which the app was loaded. */
const defaultSearch = {
  segments: [flight('LAS', 'LAX', 10), flight('LAX', 'LAS', 15)],
  travelers: { adults: 1, seniors: 0, child: 0, infantsOnLap: 0, infantsOnSeat: 0, childAge: [] },
  serviceClass: 1,
  tripType: 'ROUNDTRIP',
  prefferedAirline: null,
  isDirectFlight: false,
  isFlexibleDate: false,
  isDomesticSearch: true,
  enableSearchWidgetUMNR: true,
} as unknown as FlightSearchDetails;

type HomeProps = Pick<RouteProps, 'history'> & {
  updateFlightSearchDetails: (search: FlightSearchDetails) => void;
};

/** Where the flight app lands when it has nothing else to show: the search form. */
export function Home({ history, updateFlightSearchDetails }: HomeProps) {
  // Before the first draw, since the form below reads the store while it mounts.
  useState(() => updateFlightSearchDetails(defaultSearch));
  const ModifySearch = service('ModifySearch');
  return (
    <View style={[styles.page, skinStyles.darkGrayBG]}>
      <ModifySearch history={history} currPage="Home" />
    </View>
  );
}

export const HomeRoute = connect(null, { updateFlightSearchDetails: updateFlightSearchDetailsAction })(Home);
export default HomeRoute;

const styles = StyleSheet.create({ page: { flex: 1 } });
