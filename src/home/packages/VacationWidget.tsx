/*
 * Lets the traveller choose a kind of package and shows the form for it. Flights with a hotel or a
 * car share one widget with its own search, while a hotel with a car joins two forms under one
 * search button. The chosen kind and the car switch are kept at the top and start from the last
 * stored search. In the joined package, a refused search marks both forms, and the errors are
 * worked out again on each render while both marks remain.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { logEvent, logGA4Event } from '../../search/events/adapter';
import { SearchButton } from '../../search/fields/SearchButton';
import { SegmentedTabs } from '../../search/fields/SegmentedTabs';
import { ValidationErrors } from '../../search/fields/ValidationErrors';
import { hotelCarSearch } from '../../search/links/productSearches';
import { useCarForm } from '../car/useCarForm';
import { FormPage, searchText, ToggleRow } from '../fields/FormFields';
import { newestSearch } from '../fields/lastSearch';
import { useCollapsing } from '../fields/useCollapsing';
import { searchHotelCar, validVacationSearch } from './hotelCarPackage';
import type { PackageKind } from './packageRules';
import { usePackageStayForm } from './usePackageStayForm';
import { VacationCarWidget } from './VacationCarWidget';
import { VacationFlightHotelWidget } from './VacationFlightHotelWidget';
import { VacationHotelWidget } from './VacationHotelWidget';

type PackageProps = { show?: boolean; resentTopVal?: boolean };

// Analytics uses one name for both packages with a car.
const kinds = [
  { kind: 'FH', textKey: 'FlightHotel', GAAction: 'flighthotel' },
  { kind: 'FC', textKey: 'FlightCar', GAAction: 'hotelcar' },
  { kind: 'HC', textKey: 'HotelCar', GAAction: 'hotelcar' },
] as const;

type TripTypeProps = { tripType: PackageKind; updateTripType(kind: PackageKind): void };

function TripType({ tripType, updateTripType }: TripTypeProps) {
  const texts = widgetTexts();
  // Tabs, texts and selected index all come from `kinds` in the same order, so a tab index is also
  // an index there. Index 1 logs FlightCar_vacationTAB_clicked and the action hotelcar, then
  // selects 'FC'.
  const press = (index: number) => () => {
    const { kind, textKey, GAAction } = kinds[index]!;
    logEvent({ Category: 'vacation', Action: `${textKey}_vacationTAB_clicked` });
    logGA4Event({ Category: 'changedto', Action: GAAction });
    updateTripType(kind);
  };
  return (
    <View style={styles.kinds}>
      <SegmentedTabs
        label={texts.KindOfPackage ?? ''}
        values={kinds.map(({ textKey }) => texts[textKey] ?? '')}
        selectedIndex={kinds.findIndex(({ kind }) => kind === tripType)}
        onTabPress={press}
      />
    </View>
  );
}

type HotelCarProps = PackageProps & {
  /** The traveller enters separate places and dates for the car. */
  showCars: boolean;
  toggleCar(): void;
};

/**
 * Owns both forms, so that one button can check and send them together. `showCars` lives in the
 * parent and so outlasts a switch to another kind of package.
 */
function HotelCarPackage({ resentTopVal, showCars, toggleCar }: HotelCarProps) {
  const texts = widgetTexts();
  const collapsing = useCollapsing();
  const stay = usePackageStayForm();
  const car = useCarForm();
  // With the car section switched off, undefined takes the place of its state. The checks and the
  // search then ignore values that the hidden form may still hold.
  const parts = [stay.state, showCars ? car.state : undefined] as const;
  // Marks the car form even when its section is hidden, because the errors show only while both
  // forms are marked.
  const setRefused = (isRefused: boolean) => {
    for (const { on } of [stay, car]) on.update({ isRefused });
  };
  // searchHotelCar does the checking and opens the page itself; the form only has to react to a
  // refusal.
  const search = () => {
    if (!searchHotelCar(...parts)) setRefused(true);
  };
  // A change in either section hides the errors.
  const errors = stay.state.isRefused && car.state.isRefused ? validVacationSearch(...parts) : [];
  return (
    <>
      <ValidationErrors isModal errors={errors} clearErrors={() => setRefused(false)} />
      <VacationHotelWidget stay={stay} collapsing={collapsing} resentTopVal={resentTopVal} />
      {!collapsing.IsWidgetCollapsible && (
        <>
          <ToggleRow text={texts.ChangeRentalCarDate} isOn={showCars} onToggle={toggleCar} />
          <VacationCarWidget car={car} show={showCars} resentTopVal={resentTopVal} />
          <SearchButton text={searchText(texts.HotelCar)} onPress={search} />
        </>
      )}
    </>
  );
}

/** Opens with the kind of package that was searched last. */
export function VacationWidget({ show, resentTopVal }: PackageProps) {
  const [tripType, setTripType] = useState<PackageKind>('FH');
  const [showCars, setShowCars] = useState(false);
  // Runs once after mounting. Until the storage has been read, the form shows flight and hotel
  // without separate car details.
  useEffect(() => {
    void newestSearch(hotelCarSearch.key).then((last) => {
      // With no stored search or an unknown kind there is no match, and both states keep their
      // initial values.
      const match = kinds.find(({ kind }) => kind === last?.tripType);
      if (!match) return;
      // Keep a kind that the traveller has chosen in the meantime.
      setTripType((current) => (current === 'FH' ? match.kind : current));
      setShowCars(Boolean(last?.showCars));
    });
  }, []);
  // 'FH' and 'FC' render the same component in the same position, so React keeps its state when
  // the traveller switches between them. Only `tripType` changes, and the widget has to adapt to
  // it. Switching to or from 'HC' mounts a different component.
  return (
    <FormPage show={show}>
      <TripType tripType={tripType} updateTripType={setTripType} />
      {tripType === 'HC' ? (
        <HotelCarPackage
          resentTopVal={resentTopVal}
          showCars={showCars}
          toggleCar={() => setShowCars(!showCars)}
        />
      ) : (
        <VacationFlightHotelWidget tripType={tripType} resentTopVal={resentTopVal} />
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  // Compensates for the invisible space around the tabs, which enlarges their touch area.
  kinds: { marginHorizontal: -4, marginBottom: 18 },
});
