import { StyleSheet, Text, View } from 'react-native';
import { parameterizedString } from '../../../../common/text/placeholders';
import { withColon } from '../../../../common/text/withColon';
import { useColors } from '../../../../common/ui/colors';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import { useAppSelector, useAppStore } from '../../../store/hooks';
import { selectRedemptionPoints } from '../../../store/userActivity';
import { RewardsIcon } from '../../../ui/fareDrawings';
import { FARE } from '../points/payableWithPoints';
import { priceState } from '../priceState';
import { getPointForAmount } from './extraRowRules';
import { SumRow, sheet } from './PriceRow';
import type { PricePanel } from './usePricePanel';

const texts = () => globalThis.iLn.PaymentResources;

/** Amount of the fare paid by points, with a button to take the points back. */
export function PointsDiscountRow({ panel }: { panel: PricePanel }) {
  const colors = useColors();
  const shared = sheet(colors);
  const wallet = useAppSelector(selectRedemptionPoints);
  const { getState } = useAppStore();
  const amount = panel.prices.irPrice.redeemAmount?.[FARE];
  if (!panel.isSignedIn || !amount) return null;
  const color = colors.points;
  const { KestrovaPoints, fees, PointsRedeemed, PointsBeforeUpgrade } = texts();
  const previousPoints = priceState(getState).pointsBeforeBrandChange;
  const label = (
    <View>
      <View style={shared.inLine}>
        <RewardsIcon color={color} />
        <Text style={[shared.text, { color }]}>
          {`${withColon(KestrovaPoints)} `}
          <Text style={styles.small}>{fees}</Text>
        </Text>
        {!panel.isCcdOnApps && (
          <PressArea
            style={styles.remove}
            hitSlop={10}
            onPress={() => panel.removeRedeemPoint('REMOVE', FARE, panel.allowedRedeemAmt)}
            accessibilityLabel={texts().RemovePointsLabel}
          >
            <Mark name="cross" size={16} color={color} />
          </PressArea>
        )}
      </View>
      <Text style={[styles.small, { color }]}>
        {`(${getPointForAmount(wallet, FARE, amount) ?? ''} ${PointsRedeemed})`}
      </Text>
      {previousPoints?.isSameFare() && amount > previousPoints.amount && (
        <Text style={[styles.small, { color }]}>
          {parameterizedString(PointsBeforeUpgrade, getPointForAmount(wallet, FARE, previousPoints.amount))}
        </Text>
      )}
    </View>
  );
  return <SumRow label={label} value={amount} color={color} isDeduction />;
}

export function PointsEarnedRow({ panel }: { panel: PricePanel }) {
  const colors = useColors();
  const shared = sheet(colors);
  const earned = useAppSelector((state) => state.userActivity.pointsEarnAfterBooking) ?? 0;
  if (!panel.isSignedIn || !(earned > 0)) return null;
  return (
    <View style={[shared.row, styles.earned]}>
      <RewardsIcon color={colors.points} />
      <Text style={[shared.text, styles.fill]}>{texts().KestrovaPointsEarnBooking}</Text>
      <Text style={[shared.text, shared.bold]}>{parameterizedString(texts().PointsShort, earned)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  small: { fontSize: 11, lineHeight: 16 },
  remove: { minWidth: 24, minHeight: 24, alignItems: 'center', justifyContent: 'center' },
  earned: { borderBottomWidth: 1, borderBottomColor: '#8c8c8c' },
  fill: { flex: 1 },
});
