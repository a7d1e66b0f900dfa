import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { addDays, todayStamp } from '../../common/time/dates';
import { useColors } from '../../common/ui/colors';
import { updateFlightSearchDetailsAction } from '../../search/form/flightForm';
import { ModifySearch } from '../listing/screen/header/ModifySearch';
import type { FlightState } from '../store';
import type { FlightSearchDetails } from '../store/types';

const flight = (origin: string, destination: string, days: number) => ({
  origin,
  originText: origin,
  destination,
  destinationText: destination,
  date: addDays(todayStamp(), days),
});

const defaultSearch = () =>
  ({
    segments: [flight('LAS', 'LAX', 10), flight('LAX', 'LAS', 15)],
    travelers: { adults: 1, seniors: 0, child: 0, infantsOnLap: 0, infantsOnSeat: 0, childAge: [] },
    serviceClass: 1,
    tripType: 'ROUNDTRIP',
    prefferedAirline: null,
    isDirectFlight: false,
    isFlexibleDate: false,
    isDomesticSearch: true,
    enableSearchWidgetUMNR: true,
  }) as unknown as FlightSearchDetails;

const isEmpty = ({ segments }: FlightSearchDetails) =>
  segments.every((segment) => !segment.originText && !segment.destinationText && !segment.date);

/** Start page of the flight app: the search form with its last values. */
export function Home() {
  const colors = useColors();
  const { getState, dispatch } = useStore<FlightState>();
  // Runs before the first render, because the form below reads the store while it mounts.
  useState(() => {
    const isUnused = isEmpty(getState().flightSearchDetails);
    if (isUnused) dispatch(updateFlightSearchDetailsAction(defaultSearch()));
  });
  return (
    <View style={[styles.page, { backgroundColor: colors.card }]}>
      <ModifySearch currPage="Home" />
    </View>
  );
}

export default Home;

const styles = StyleSheet.create({ page: { flex: 1 } });
