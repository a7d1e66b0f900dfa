import { useEffect } from 'react';
import { Loader } from '../../../kit/pictures/LoadingScreen';
import { useKitColors } from '../../../kit/theme/look';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import { getIsSeatMapAvailable } from '../../domain/seats/readSeatMap';
import type { TabProps } from '../details/detailsRecords';
import { SeatMap } from './SeatMap';
import { SitTogether } from './SitTogether';
import { useNextFlight } from './useNextFlight';
import { useSitTogether } from './useSitTogether';

/** For a booking without a seat map, the details sheet switches to the list of seats. */
export function SeatMapTabViewV2(props: TabProps) {
  const { trip, tripDetails, confirmationLoader, seatMapResponse, seatMapLoader, changeTabList } = props;
  const colors = useKitColors();
  useNextFlight(tripDetails);
  const offer = useSitTogether(getTransactionGuidFromTrip(trip), seatMapResponse);
  const isSeatMapAvailable = getIsSeatMapAvailable(seatMapResponse);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the seat map has loaded
  useEffect(() => {
    if (!isSeatMapAvailable && !seatMapLoader) changeTabList?.('SEATS', 'SEATS', true, {}, true);
  }, [isSeatMapAvailable, seatMapLoader]);

  if (seatMapLoader || confirmationLoader)
    return <Loader backgroundColor={colors.Light} testID="seat-map-loader" />;
  return (
    <>
      <SeatMap
        {...{ trip, tripDetails, confirmationLoader, seatMapResponse, seatMapLoader }}
        handleCartForSeatmap={props.handleCartForSeatmap}
        setCanCoachmarksBeShown={props.setCanCoachmarksBeShown}
        testID={props.testID}
        showSitTogetherModal={offer.isModalVisible}
      />
      <SitTogether {...offer} />
    </>
  );
}
