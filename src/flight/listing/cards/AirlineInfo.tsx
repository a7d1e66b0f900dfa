import { StyleSheet, Text, View } from 'react-native';
import { AirlineLogo } from '../../../common/ui/AirlineLogo';
import { useColors } from '../../../common/ui/colors';
import { useIsCrowded } from '../../../common/ui/useIsCrowded';
import type { AirlineNames } from '../../store/types';
import { listingStyles } from './listingStyles';

type AirlineInfoProps = {
  isOpaque: boolean;
  airlineCode: string;
  airlineMapping: AirlineNames;
  /** True if some flights of the trip are from other airlines. */
  IsMultiAirline?: boolean;
};

export const AirlineInfo = (props: AirlineInfoProps) => {
  const colors = useColors();
  return (
    <View style={styles.row}>
      <AirlineLogo code={props.airlineCode} style={listingStyles.contractAirline} />
      <View style={styles.names}>
        <Text style={[styles.name, { color: colors.text }]} numberOfLines={useIsCrowded() ? undefined : 2}>
          {props.isOpaque
            ? globalThis.iLn.HomeResources.SuperSaverFare
            : props.airlineMapping[props.airlineCode]}
        </Text>
        {props.IsMultiAirline && (
          <Text style={[styles.others, { color: colors.textSoft }]}>
            {`(${globalThis.iLn.ListingResources.withOthers})`}
          </Text>
        )}
      </View>
    </View>
  );
};

export default AirlineInfo;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 24, flexShrink: 1, flexGrow: 1 },
  names: { marginLeft: 8, flexShrink: 1 },
  name: { fontSize: 14 },
  others: { fontSize: 12 },
});
