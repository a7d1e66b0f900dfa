import { StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import type { Contract } from '../../store/types';
import type { ContractProps } from './contractProps';
import { subscribedFare } from './contractRules';
import { Info, InfoText } from './Info';
import { listingStyles } from './listingStyles';

type PointsNoticeProps = { contract: Contract; page: ContractProps; isInline?: boolean };

/** Tells members who want to pay with points that this fare takes none. */
export function PointsNotice({ contract, page, isInline }: PointsNoticeProps) {
  const colors = useColors();
  if (page.isPayment || !page.isRedeemSubscribed || !page.redemptionPointData) return null;
  if (subscribedFare(contract, page) !== 0) return null;
  const texts = globalThis.iLn.ListingResources;
  const color = isInline ? colors.link : colors.points;
  return (
    <View style={[listingStyles.contractFooterIR, styles.row]}>
      <Text style={[listingStyles.contractFooterIRText, styles.text, { color: colors.points }]}>
        {texts.RewardsPointsNotApplicable}
      </Text>
      <Info color={color}>
        <InfoText>{texts.RewardsPointsNotApplicableTooltipMessage}</InfoText>
      </Info>
    </View>
  );
}

const styles = StyleSheet.create({ row: { width: '100%' }, text: { fontSize: 12, flexShrink: 1 } });
