import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { PaxBaggageOptions } from '../../domain/baggage/bagsByTraveller';
import { getPurchasesAndRecommendatiosAllowed } from '../../domain/state/tripsSelectors';
import { getPaxTypeStr } from '../../domain/vocabulary/passengerTypes';
import { useTripsSelector } from '../../shell/store/hooks';
import { BaggageOptions } from './BaggageOptions';
import { PurchasedBaggageOptions } from './PurchasedBaggageOptions';
import type { BagOffer } from './useBagChoice';

type TravelerBlockProps = Omit<PaxBaggageOptions, 'id'> & { offer: BagOffer };

function TravelerBlock({ passenger, offer, ...bags }: TravelerBlockProps) {
  const styles = sheet(useKitColors());
  const isAllowed = useTripsSelector(getPurchasesAndRecommendatiosAllowed);
  const { FirstName, LastName, PaxType, PaxOrder } = passenger;
  const name = [FirstName, LastName].filter(Boolean).join(' ');
  const paxType = getPaxTypeStr(PaxType);
  const { carryOnBaggageDetails: carryOn, checkedBaggageDetails: checked } = bags;
  const hasCarryOn = bags.purchasedCarryOnBaggageDetails.options.length > 0;
  const hasChecked = bags.purchasedCheckedBaggageDetails.options.length > 0;
  const common = { offer, paxOrder: PaxOrder, name };
  return (
    <View style={styles.block}>
      <View style={styles.head} accessible accessibilityRole="header">
        <ResponsiveText style={styles.name}>{name}</ResponsiveText>
        {Boolean(paxType) && <ResponsiveText style={styles.paxType}>{`(${paxType})`}</ResponsiveText>}
      </View>
      <View style={styles.body}>
        {(hasCarryOn || hasChecked) && <PurchasedBaggageOptions {...bags} />}
        {isAllowed && (
          <>
            <BaggageOptions
              {...common}
              type={carryOn.type}
              title={hasCarryOn ? carryOn.titleWhenSomePurchased : carryOn.title}
              options={carryOn.options}
              showDivider={hasCarryOn || hasChecked}
            />
            <BaggageOptions
              {...common}
              type={checked.type}
              title={hasChecked ? checked.titleWhenSomePurchased : checked.title}
              options={checked.options}
              showDivider={carryOn.options.length > 0}
            />
          </>
        )}
      </View>
    </View>
  );
}

/** Passengers who have bags on a flight, or can buy some. */
export const PassengerList = ({ list, offer }: { list: readonly PaxBaggageOptions[]; offer: BagOffer }) => (
  <View style={{ gap: normalizeHeight(16) }} testID="passenger-list">
    {list.map(({ id, ...entry }) => (
      <TravelerBlock key={id} {...entry} offer={offer} />
    ))}
  </View>
);

const sheet = kitThemed(({ Border, Gray2, Text }) =>
  StyleSheet.create({
    block: { borderWidth: 1, borderRadius: 8, borderColor: Border, overflow: 'hidden' },
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(6),
      paddingHorizontal: normalizeWidth(12),
      paddingVertical: normalizeHeight(8),
      backgroundColor: Gray2,
    },
    name: { flexShrink: 1, fontSize: 14, fontWeight: '700', color: Text.Highlight },
    paxType: { fontSize: 12, color: Text.TertiaryHeading },
    body: { gap: normalizeHeight(12), padding: normalizeWidth(12) },
  }),
);
