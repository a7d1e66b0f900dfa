import { StyleSheet, View } from 'react-native';
import { useIsStill } from '../../../common/ui/stillPage';
import { CarAddonModal } from './CarAddonModal';
import { CarInPathBanner } from './CarInPathBanner';
import { type CarOfferProps, useCarInPath, useHasCars } from './useCarInPath';

/** The offer, and the list behind it. A photographed page has only the offer. */
function Cars(props: CarOfferProps) {
  const isStill = useIsStill();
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
      {!isStill && (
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
