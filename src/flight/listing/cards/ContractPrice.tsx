import { StyleSheet, Text, View } from 'react-native';
import { MEXICAN_PORTAL } from '../../../common/tables/portals';
import { useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import type { Contract } from '../../store/types';
import { Currency } from '../../ui/Currency';
import { PriceArrow, RewardsIcon } from '../../ui/fareDrawings';
import { useSkin } from '../../ui/skins/airSkin';
import type { ContractProps } from './contractProps';
import { subscribedFare } from './contractRules';
import { listingStyles } from './listingStyles';

const priceSize = () =>
  globalThis.PORTAL_ID === MEXICAN_PORTAL
    ? { currencySize: 16, currencySupSize: 10 }
    : { currencySize: 20, currencySupSize: 13 };

type PriceProps = { contract: Contract; page: ContractProps; onChoose?: () => void };

/** Price in the colour of points, for a fare that points can partly pay for. */
function LoyaltyPrice({ amount }: { amount: number }) {
  const { points, pointsSign } = useColors();
  return (
    <View style={[listingStyles.contractPriceContainerIR, styles.row]}>
      <Currency amount={amount} currencySize={20} currencySupSize={13} currencyBold currencyColor={points} />
      <RewardsIcon color={pointsSign} style={listingStyles.rewardsIconBasic} />
    </View>
  );
}

/** If the fare can be chosen, the price is the button for that. */
export function ContractPrice({ contract, page, onChoose }: PriceProps) {
  const { isPayment, isRecommended, isSoldOutContract, isUpsellSoldOut, listingAvgPrice = 0 } = page;
  const { link, textSoft } = useColors();
  const grey = useSkin().soldOutPrice.color as string;
  if (page.selectedTripOnEachway) return null;
  const amount = isPayment ? page.totalPriceWithDisount : contract.PriceDetails?.DisplayPrice;
  // The checkout shows the total further down, which is what counts. A fare that was lost may come without a price.
  if (amount === undefined || !Number.isFinite(Number(amount))) return null;
  if (isPayment && subscribedFare(contract, page) > 0) return <LoyaltyPrice amount={amount} />;

  const isGrey = isRecommended && isSoldOutContract;
  const texts = globalThis.iLn.ListingResources;
  const price = (
    <View style={listingStyles.contractPrice}>
      <Currency
        amount={amount}
        {...priceSize()}
        currencyBold
        disableFontScaling
        currencyColor={isGrey ? grey : link}
      />
      {!isPayment && !isSoldOutContract && !isUpsellSoldOut && (
        <PriceArrow color={link} style={listingStyles.contractPriceArrow(globalThis.PORTAL_ID)} />
      )}
    </View>
  );
  return (
    <View style={listingStyles.contractPriceContainer}>
      {onChoose ? (
        <PressArea onPress={onChoose} style={styles.choose} aria-describedby={texts.SelectThisFare}>
          {price}
        </PressArea>
      ) : (
        price
      )}
      {isGrey && listingAvgPrice > 0 && (
        <View style={styles.row}>
          <Text style={[styles.small, { color: textSoft }]}>{`( ${texts.Avg} `}</Text>
          <View style={styles.level}>
            <Currency amount={listingAvgPrice} currencyColor={grey} />
          </View>
          <Text style={[styles.small, { color: textSoft }]}>{' ) '}</Text>
        </View>
      )}
      {page.isEachWaySelected && (
        <Text style={[styles.small, styles.right, { color: link }]}>{texts.Roundtrip}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  // The digits extend below their line.
  choose: { alignItems: 'flex-end', paddingBottom: 4, marginBottom: -4 },
  // A price extends below its own box.
  level: { paddingBottom: 4 },
  small: { fontSize: 12 },
  right: { textAlign: 'right' },
});
