import { useEffect, useMemo, useRef, useState } from 'react';
import { latestOnly } from '../../../common/async/latestOnly';
import { toLocalClock } from '../../../common/time/moments';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../kit/animateLayout';
import { getLocationsFromConfirmation, type TaxiLocation } from '../../domain/booking/tripSummaries';
import { dispatchTrips } from '../../domain/state/tripsState';
import { getPassengersFromConfirmation } from '../../domain/travellers/passengerLists';
import { JourneyMode, TaxiMode } from '../../domain/vocabulary/taxi';
import { getAutoSuggestLocation } from '../../services/taxi/taxiActions';
import type { TaxiSheetProps } from '../booking/bookingParts';
import type { Moment, MomentState, Place, Side, SideState, TaxiForm } from './taxiRecords';
import {
  getPickUpDateTimeAfterArrival,
  getPickUpDateTimeBeforeDeparture,
  pastPickUp,
  pickerModes,
  toPickerDates,
  travelerValidator,
} from './taxiRules';
import { taxiSearchOf } from './taxiSearch';

const noPlace: SideState = { visible: false, activeLocation: null, needSearchResults: false };
const placeEvents: Record<Side, string> = {
  pickUp: EventNames.AIRPORT_TAXI_PICKUP_LOCATION_SELECT,
  dropOff: EventNames.AIRPORT_TAXI_DROPOFF_LOCATION_SELECT,
};
const momentEvents: Record<Moment, string> = {
  pickUpDate: EventNames.AIRPORT_TAXI_PICKUP_DATE_SELECT,
  pickUpTime: EventNames.AIRPORT_TAXI_PICKUP_TIME_SELECT,
  returnDate: EventNames.AIRPORT_TAXI_RETURN_PICKUP_DATE_SELECT,
  returnTime: EventNames.AIRPORT_TAXI_RETURN_PICKUP_TIME_SELECT,
};
function emptyForm(): TaxiForm {
  const now: MomentState = { visible: false, clock: toLocalClock(new Date()) };
  return {
    sides: { pickUp: noPlace, dropOff: noPlace },
    moments: { pickUpDate: now, pickUpTime: now, returnDate: now, returnTime: now },
    mode: TaxiMode.ONE_WAY,
    travelerError: null,
  };
}

type Booking = Pick<TaxiSheetProps, 'guid' | 'pGuid' | 'confirmationTrip' | 'onTaxiSearch'>;

/** State of the search for a taxi, filled in from the booked flight. */
export function useTaxiForm({ guid, pGuid, confirmationTrip, onTaxiSearch }: Booking) {
  const [form, setForm] = useState(emptyForm);
  const lookUp = useRef(latestOnly()).current;
  const airports = useMemo(
    () => getLocationsFromConfirmation(confirmationTrip, guid),
    [confirmationTrip, guid],
  );

  const airport = airports.find(({ id }) => id === form.airportId);

  const log = (event: string, values: object) => {
    const record = { guid, ...values };
    logEvent(event, record, record);
  };
  const setSide = (side: Side, change: Partial<SideState>) =>
    setForm((was) => ({ ...was, sides: { ...was.sides, [side]: { ...was.sides[side], ...change } } }));
  const setMoment = (moment: Moment, change: Partial<MomentState>) =>
    setForm((was) => ({
      ...was,
      moments: { ...was.moments, [moment]: { ...was.moments[moment], ...change } },
    }));

  const onSelectLocation = (side: Side, location: Place) => {
    log(placeEvents[side], { location });
    setSide(side, {
      text: location.place_name,
      code: undefined,
      visible: false,
      activeLocation: location,
      needSearchResults: true,
    });
  };
  const chooseMoment = (moment: Moment, clock: Date, isChosen = true) => {
    log(momentEvents[moment], { [pickerModes[moment]]: toPickerDates(clock)[pickerModes[moment]] });
    setMoment(moment, { clock, visible: false, isChosen });
  };
  const setPickUp = (clock: Date | undefined) => {
    if (!clock) return;
    chooseMoment('pickUpDate', clock);
    chooseMoment('pickUpTime', clock);
  };

  /** Sets an airport as one end of the ride. The traveller enters the other end. */
  const onSelectTaxiLocation = (airport: TaxiLocation) => {
    log(EventNames.AIRPORT_TAXI_LOCATION_RADIO_PRESS, { taxiLocation: airport });
    const isArrival = airport.mode === JourneyMode.PICKUP;
    const [side, other]: Side[] = isArrival ? ['pickUp', 'dropOff'] : ['dropOff', 'pickUp'];
    setForm((was) => ({ ...was, airportId: airport.id }));
    // The name is enough until the other data of the airport is loaded.
    const found: Place = { place_name: airport.name };
    setSide(side!, { ...noPlace, text: airport.name, code: airport.code, activeLocation: found });
    setPickUp(
      isArrival
        ? getPickUpDateTimeAfterArrival(airport.arrivalDateTime)
        : getPickUpDateTimeBeforeDeparture(airport.departureDateTime),
    );
    setSide(other!, { text: undefined, code: undefined, ...noPlace });
    const { isLatest } = lookUp.start();
    dispatchTrips(
      getAutoSuggestLocation({ searchText: airport.code }, ({ response }) => {
        // The traveller may have chosen the other airport, or another place, in the meantime.
        if (!isLatest()) return;
        const location = { ...response?.Location?.[0], ...found };
        log(placeEvents[side!], { location });
        // The traveller may be typing in the search for a place, so the text stays as it is.
        setSide(side!, { activeLocation: location });
      }),
    );
    animateLayout();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: fills in the form once for each loaded booking
  useEffect(() => {
    const [departure] = airports;
    if (!departure) return;
    onSelectTaxiLocation(departure);
    const pickUp = getPickUpDateTimeBeforeDeparture(departure.departureDateTime);
    if (pickUp) {
      setPickUp(pickUp);
      chooseMoment('returnDate', pickUp, false);
      chooseMoment('returnTime', new Date(new Date(pickUp).setUTCHours(0, 0)));
    }
    const travelers = getPassengersFromConfirmation(confirmationTrip, guid).length;
    setForm((was) => ({ ...was, travelers }));
  }, [confirmationTrip, guid]);
  useEffect(() => lookUp.cancel, [lookUp]);

  return {
    form,
    airports,
    airport: airport?.code,
    pastPickUp: pastPickUp(form, airport?.code),
    onSelectTaxiLocation,
    openPlaces: (side: Side) => setSide(side, { visible: true, needSearchResults: true }),
    /** If no new place was chosen, the field shows the current one again. */
    closePlaces: (side: Side) => {
      const { activeLocation, text } = form.sides[side];
      setSide(side, {
        visible: false,
        needSearchResults: false,
        text: activeLocation ? activeLocation.place_name : text,
      });
    },
    setPlaceText: (side: Side, text: string) => setSide(side, { text }),
    choosePlace: (side: Side, place: Place) => {
      if ((airport?.mode === JourneyMode.PICKUP) === (side === 'pickUp')) lookUp.cancel();
      onSelectLocation(side, place);
    },
    openMoment: (moment: Moment) => setMoment(moment, { visible: true }),
    closeMoment: (moment: Moment) => setMoment(moment, { visible: false }),
    /** Handles a value from the phone's picker, which uses the phone's clock. */
    onSelectMoment: (moment: Moment, picked: Date) => chooseMoment(moment, toLocalClock(picked)),
    onToggleMode: () => {
      log(EventNames.AIRPORT_TAXI_ROUND_TRIP_CHECKBOX_PRESS, { existingMode: form.mode });
      const mode = form.mode === TaxiMode.ONE_WAY ? TaxiMode.ROUND_TRIP : TaxiMode.ONE_WAY;
      setForm((was) => ({ ...was, mode }));
      animateLayout();
    },
    onTravelerChange: (_id: string | undefined, text: string) => {
      animateLayout();
      setForm((was) => ({ ...was, travelers: text, travelerError: travelerValidator(text) }));
    },
    onSearchPress: () => {
      // Re-renders the form, which then shows the error.
      if (pastPickUp(form, airport?.code)) return setForm({ ...form });
      const search = taxiSearchOf(form, { guid, pGuid, confirmationTrip });
      logEvent(EventNames.AIRPORT_TAXI_SEARCH_BUTTON_PRESS, search, search);
      onTaxiSearch?.(search);
    },
  };
}

export type TaxiFormHandlers = ReturnType<typeof useTaxiForm>;
