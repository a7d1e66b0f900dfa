import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { themed, useColors } from '../../../../../common/ui/colors';
import { LiveRegion } from '../../../../../common/ui/LiveRegion';
import { Sheet, SheetHeading } from '../../../../../common/ui/Sheet';
import { Skeleton } from '../../../../../common/ui/Skeleton';
import { selectMidScreen } from '../../../../store/bookingMidScreen';
import { useAppSelector } from '../../../../store/hooks';
import { selectCurrency } from '../../../../store/session';
import { Currency, spokenPrice } from '../../../../ui/Currency';
import { MidScreenButton } from '../MidScreenButton';
import { midScreenStyles } from '../midScreenStyles';
import { LenderWindows } from './LenderWindows';
import { type PriceQuestionProps, usePriceQuestion } from './usePriceQuestion';

const Star = () => (
  <Svg width={20} height={20} viewBox="0 0 24 24" aria-hidden>
    <Path d="M12 2L15 9H22L16.5 13.5L18.5 21L12 16.7L5.5 21L7.5 13.5L2 9H9Z" fill={useColors().pointsSign} />
  </Svg>
);

function Prices({ isKnown }: { isKnown: boolean }) {
  const colors = useColors();
  const styles = sheet(colors);
  const { newPrice, oldPrice, totalRedeemAmount } = useAppSelector(selectMidScreen);
  const { OldFare, NewFare, RewardsRedeemed } = globalThis.iLn.PaymentResources;
  const currency = useAppSelector(selectCurrency);
  const isRedeemed = Number(totalRedeemAmount) > 0;
  return (
    <LiveRegion key={String(isKnown)} role={isKnown ? 'alert' : 'status'} style={styles.prices}>
      <View {...spokenPrice(OldFare, oldPrice ?? 0, currency)} style={[styles.half, styles.left]}>
        <Text style={styles.label}>{OldFare}</Text>
        <Currency
          amount={oldPrice ?? 0}
          currencySize={18}
          currencySupSize={12}
          currencyColor={colors.textSoft}
          currencyStrike
        />
      </View>
      <View style={styles.half}>
        <Text style={styles.label} aria-hidden={isKnown}>
          {NewFare}
        </Text>
        {isKnown ? (
          <View {...spokenPrice(NewFare, newPrice ?? 0, currency)} style={styles.newPrice}>
            <Currency
              amount={newPrice ?? 0}
              currencySize={18}
              currencySupSize={12}
              currencyColor={colors.text}
              currencyBold
            />
            {isRedeemed && <Star />}
          </View>
        ) : (
          <Skeleton width={90} height={22} />
        )}
        {isRedeemed && <Text style={styles.redeemed}>{RewardsRedeemed}</Text>}
      </View>
    </LiveRegion>
  );
}

/** Asks the traveller to accept a price that changed during the booking, or to choose another flight. */
export function ChangePrice({ rebook }: PriceQuestionProps) {
  const styles = midScreenStyles(useColors());
  const { view, isPriceKnown, isWalletOpen, isBusy, payBright, saveScreenAndRebook, refuse } =
    usePriceQuestion({ rebook });
  const texts = globalThis.iLn.PaymentResources;
  return (
    <Sheet
      place="middle"
      title={texts.FareChange}
      header={null}
      visible={!isWalletOpen}
      onRequestClose={refuse}
      testID="changePrice"
    >
      <View ref={view} collapsable={false} style={styles.photographed}>
        <SheetHeading title={texts.FareChange} onClose={refuse} />
        <Prices isKnown={isPriceKnown} />
        <View style={styles.body}>
          <Text style={styles.text}>
            <Text style={styles.bold}>{texts.BrandName}</Text>
            {` ${texts.FareChangeMessage}`}
          </Text>
          <Text style={styles.text}>{texts.FareChangeMessage1.replace(/#|<\/?b>/g, '')}</Text>
          <LenderWindows payBright={payBright} />
          <MidScreenButton
            label={texts.AcceptPrice}
            onPress={saveScreenAndRebook}
            isBusy={isBusy}
            testID="save"
          />
          <MidScreenButton label={texts.SelectNewFlight} onPress={refuse} isSecondary testID="rebook" />
        </View>
      </View>
    </Sheet>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    // A price that needs more than half of the row gets a row of its own.
    prices: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      borderBottomWidth: 1,
      borderBottomColor: colors.border,
    },
    half: {
      flexGrow: 1,
      minWidth: '50%',
      alignItems: 'center',
      gap: 6,
      paddingVertical: 16,
      paddingHorizontal: 8,
    },
    left: { borderRightWidth: 1, borderRightColor: colors.border },
    label: { fontSize: 14, fontWeight: 'bold', color: colors.link, textAlign: 'center' },
    newPrice: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    redeemed: { fontSize: 12, color: colors.textSoft, textAlign: 'center' },
  }),
);
