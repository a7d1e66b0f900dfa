import type { Ref } from 'react';
import { ScrollView, View } from 'react-native';
import { withColon } from '../../common/text/withColon';
import { LiveRegion } from '../../common/ui/LiveRegion';
import { Fallback } from '../../kit/pictures/Fallback';
import { ResponsiveText } from '../../kit/text/ResponsiveText';
import { useKitColors } from '../../kit/theme/look';
import type { SearchDetail } from '../carRecords';
import {
  getCarErrorSelector,
  getCarLoaderSelector,
  getCarsSelector,
  getSelectedCurrencySelector,
  getVerifyCarErrorSelector,
  selectIsCarGone,
} from '../store/carSelectors';
import { useCarSelector } from '../store/carStore';
import { CarCard } from './CarCard';
import { CarSoldoutIcon } from './carDrawings';
import carListStyles from './carListStyles';
import { Loader } from './Loader';
import { writeMoment } from './rentalClock';
import { type CarListHandle, type CarListProps, type CarTexts, useCarList } from './useCarList';

type RentalProps = { search: SearchDetail; resources: Partial<CarTexts> };

function Place({ label, place, time }: { label?: string; place?: string; time?: string }) {
  const styles = carListStyles(useKitColors());
  return (
    <ResponsiveText style={styles.carListLocationText}>
      <ResponsiveText style={styles.carListLocationLabel}>{`${withColon(label ?? '')} `}</ResponsiveText>
      {[place, writeMoment(time)].filter(Boolean).join(' | ')}
    </ResponsiveText>
  );
}

function Rental({ search, resources }: RentalProps) {
  const styles = carListStyles(useKitColors());
  const placeOf = (...names: (string | undefined)[]) => names.filter(Boolean).join(' - ');
  const pickUp = placeOf(search.PickUpLocationCode, search.PickUpLocationName);
  const dropOff = placeOf(search.DropOffLocationCode, search.DropOffLocationName);
  return (
    <View style={styles.carListLocationBody}>
      <Place label={resources.PICKUP} place={pickUp} time={search.PickUpDateTime} />
      <Place
        label={resources.dropOff}
        place={dropOff === pickUp ? resources.sameAsPickup : dropOff}
        time={search.DropOffDateTime}
      />
    </View>
  );
}

/** Explains why the last selected car was not added to the trip. */
function NotAdded({ text }: { text?: string }) {
  const colors = useKitColors();
  const styles = carListStyles(colors);
  return (
    <LiveRegion role="alert" style={[styles.row, styles.verifyFailure]} testID="car-not-added">
      <CarSoldoutIcon color={colors.Danger} />
      <ResponsiveText style={styles.verifyFailureText}>{text}</ResponsiveText>
    </LiveRegion>
  );
}

/** Cars that can be added to a trip. Reports the traveller's selection through its callbacks. */
export function CarInPathList({ ref, ...props }: CarListProps & { ref?: Ref<CarListHandle> }) {
  const colors = useKitColors();
  const styles = carListStyles(colors);
  const { selectedCarIndex, unavailableCarIndex, addCar, removeFromCard } = useCarList(props, ref);
  const cars = useCarSelector(getCarsSelector);
  const isLoading = useCarSelector(getCarLoaderSelector);
  const error = useCarSelector(getCarErrorSelector);
  const isNotAdded = Boolean(useCarSelector(getVerifyCarErrorSelector));
  const isGone = useCarSelector(selectIsCarGone);
  // Re-renders when the currency changes, since the cards read it while rendering.
  useCarSelector(getSelectedCurrencySelector);
  const { resources = globalThis.iLn.CarResources, hideComponent = false } = props;
  if (hideComponent) return null;

  if (isLoading) {
    return (
      <View style={[styles.root, styles.fallbackContainer]}>
        <Loader size="small" backgroundColor={colors.Light} />
      </View>
    );
  }
  const { CarsNotAvailable, CarNotAdded } = globalThis.iLn.CarResources;
  if (error || !cars?.CarAvails.length) {
    return (
      <View style={[styles.root, styles.fallbackContainer]}>
        <Fallback
          header={error ? CarsNotAvailable : ''}
          text={error || CarsNotAvailable}
          headerStyle={styles.fallbackText}
          textStyle={styles.fallbackText}
        />
      </View>
    );
  }
  return (
    <View style={styles.root}>
      <View style={styles.carListHeader}>
        {cars.SearchDetail && <Rental search={cars.SearchDetail} resources={resources} />}
        {isNotAdded && <NotAdded text={isGone ? resources.soldoutMsg : CarNotAdded} />}
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.carListBody}
        contentContainerStyle={styles.carListContent}
      >
        {cars.CarAvails.map((car, index) => (
          <View key={car.id ?? car.CarID} style={styles.carListItem}>
            <CarCard
              car={car}
              carIndex={index}
              selectedCarIndex={selectedCarIndex}
              unavailableCarIndex={unavailableCarIndex}
              resources={resources}
              onPress={addCar}
              onRemove={removeFromCard}
            />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}
