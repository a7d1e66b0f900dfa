import { StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { useAppSelector } from '../../../store/hooks';
import { selectEachWay, selectListing } from '../../../store/listing/listingSelectors';
import { selectUser } from '../../../store/session';
import type { AirlineNames, Criteria } from '../../../store/types';
import { Contract } from '../../cards/Contract';

type SelectedTripProps = {
  airlines: AirlineNames | null;
  criteria: Criteria | null;
  resetEachWay(): void;
};

/** The flight that was chosen first, shown above the choice of the other one. */
export function SelectedTrip({ airlines, criteria, resetEachWay }: SelectedTripProps) {
  const colors = useColors();
  const { selectedTrip, isEachWaySelected } = useAppSelector(selectEachWay);
  const { DefaultValueOpaqueType } = useAppSelector(selectListing);
  const userDetails = useAppSelector(selectUser);
  if (!selectedTrip) return null;

  const { ListingResources, PaymentResources } = globalThis.iLn;
  const { IsDepartTripSelected } = selectedTrip;
  return (
    <>
      <Contract
        resources={ListingResources}
        contract={selectedTrip}
        tripType={criteria?.tripType}
        airlineNames={airlines}
        isPayment={false}
        isSelectedTrip
        isEachWaySelected={isEachWaySelected}
        defaultOpaqueType={DefaultValueOpaqueType}
        userDetails={userDetails}
        selectedTripOnEachway
        onEachWayTap={resetEachWay}
        paxCount={criteria?.numTravelers.Total}
      />
      <View style={styles.prompt}>
        <Text style={[styles.text, { color: colors.text }]} accessibilityRole="header">
          {`${ListingResources.SelectYour} `}
          {IsDepartTripSelected ? PaymentResources.ReturnFlight : PaymentResources.DepartFlight}
        </Text>
      </View>
    </>
  );
}

export default SelectedTrip;

const styles = StyleSheet.create({
  prompt: { paddingHorizontal: 12, paddingVertical: 10 },
  text: { fontSize: 16, fontWeight: 'bold' },
});
