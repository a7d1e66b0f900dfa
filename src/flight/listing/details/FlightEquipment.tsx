import { StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../common/ui/colors';

type FlightEquipmentProps = { equipment?: string; isAirportChange?: boolean };

export const isTrain = (equipment?: string) => equipment === 'TRN' || equipment === 'TRS';
export const isBus = (equipment?: string) => equipment === 'BUS';

export function DetailNotice({ text, isBold, id }: { text: string; isBold?: boolean; id?: string }) {
  const colors = useColors();
  return (
    <View style={[styles.notice, { backgroundColor: colors.warningGround }]} testID={id && `${id}-view`}>
      <Text style={[styles.text, isBold && styles.bold, { color: colors.text }]} testID={id && `${id}-text`}>
        {text}
      </Text>
    </View>
  );
}

/** Warns that a part of the trip is by train or bus, or that the next flight leaves from another airport. */
export function FlightEquipment({ equipment, isAirportChange }: FlightEquipmentProps) {
  const texts = globalThis.iLn.ListingResources;
  if (isTrain(equipment)) return <DetailNotice id="train-service" text={texts.ListingTrainServiceMessage} />;
  if (isBus(equipment)) return <DetailNotice id="bus-service" text={texts.ListingBusServiceMessage} />;
  return isAirportChange ? <DetailNotice id="airport-change" text={texts.AirportChangeMsg} isBold /> : null;
}

export default FlightEquipment;

const styles = StyleSheet.create({
  notice: {
    alignSelf: 'flex-start',
    borderRadius: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    marginTop: 6,
  },
  text: { fontSize: 12, lineHeight: 16 },
  bold: { fontWeight: 'bold' },
});
