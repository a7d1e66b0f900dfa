import { StyleSheet, View } from 'react-native';
import { useIsSnapshot } from '../../../common/ui/snapshotPage';
import { CarAddonModal } from './CarAddonModal';
import { CarInPathBanner } from './CarInPathBanner';
import { type CarOfferProps, useCarInPath, useHasCars } from './useCarInPath';

/** The banner and the list of cars. Screenshots of the page only contain the banner. */
function Cars(props: CarOfferProps) {
  const isSnapshot = useIsSnapshot();
  const offer = useCarInPath(props);
  const { isOpen, setOpen, isCarSelected, showCarInPath } = offer;
  return (
    <>
      {offer.isBannerMounted && (
        <View style={!showCarInPath && styles.hidden}>
          <CarInPathBanner
            itemRef={offer.banner}
            isCarSelected={isCarSelected}
            showCarInPathPopup={isOpen}
            setShowCarInPathPopup={setOpen}
            showCarInPathBanner={showCarInPath}
          />
        </View>
      )}
      {!isSnapshot && (
        <CarAddonModal
          ref={offer.modal}
          isVisible={isOpen}
          setVisible={setOpen}
          isCarSelected={isCarSelected}
          setSelectedCarDetails={props.setSelectedCar}
          removeCarCallback={offer.onRemoveCar}
          carListInitializingCallback={offer.setInitializing}
          setCarListInitialized={offer.setInitialized}
        />
      )}
    </>
  );
}

/** Rental cars on the payment page. */
export function CarInPath(props: CarOfferProps) {
  return useHasCars() ? <Cars {...props} /> : null;
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
