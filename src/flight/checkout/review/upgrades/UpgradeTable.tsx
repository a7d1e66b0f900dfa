import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Carousel } from '../../../../common/ui/Carousel';
import { themed, useColors } from '../../../../common/ui/colors';
import { useAppSelector } from '../../../store/hooks';
import { selectContract, selectPayment, selectPriceDetails } from '../../../store/payment/paymentSelectors';
import type { BrandFeature } from '../../../store/payment/records';
import { Sign } from '../../../ui/fareBrands/FeatureList';
import {
  type FeatureWriter,
  groupFeatures,
  isFoldable,
  readFeature,
  type SignTable,
} from '../../../ui/fareBrands/features';
import { upperFirst } from '../../../ui/PageLink';
import { CheckoutBlock } from '../../CheckoutBlock';
import { BrandCard, CurrentCard } from './BrandCard';
import { ADVANTAGES_AT_FIRST, SIGNS } from './upgradeRules';
import { useUpgrades } from './useUpgrades';
import { WayLine } from './WayLine';

const ONE_WAY = 1;

const texts = () => globalThis.iLn.PaymentResources;

/** Shows which way of the trip can be upgraded. If both can, shows the outbound one. */
function UpgradableWay() {
  const contract = useAppSelector(selectContract);
  const { criteria, DefaultValueOpaqueType } = useAppSelector(selectPayment);
  const trips = contract?.trips ?? [];
  const isUpgradable = (trip: (typeof trips)[number] | undefined) =>
    trip?.ListOfFlight.some(({ IsFlightUpgradable }) => IsFlightUpgradable) ?? false;
  const isOutboundUpgradable = isUpgradable(trips[0]);
  const flights = (isOutboundUpgradable ? trips[0] : trips.at(-1))?.ListOfFlight ?? [];
  const [first] = flights;
  if (!first || criteria?.tripType === ONE_WAY || !(isOutboundUpgradable || isUpgradable(trips.at(-1))))
    return null;
  return (
    <WayLine
      logo={contract?.OpaqueType === DefaultValueOpaqueType ? first.AirlineCode : 'gen'}
      title={upperFirst(isOutboundUpgradable ? texts().DepartFlight : texts().ReturnFlight)}
      airline={first.AirlineName}
      from={first.DepartureAirport}
      to={flights.at(-1)!.ArrivalAirport}
    />
  );
}

/** Formats the features of all cards, and collects their remarks as numbered notes. */
function useWriters(): { notes: string[]; write: FeatureWriter; writeCurrent: FeatureWriter } {
  const { ListingAvgPriceWithoutAncillary: price } = useAppSelector(selectPriceDetails).flightPrice;
  const { symbol, ratio } = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const notes: string[] = [];
  const write: FeatureWriter = (description) => {
    const { text, remark } = readFeature(description);
    return {
      text: text.replace('group a boarding', 'group A boarding'),
      note: remark === undefined ? undefined : notes.push(remark),
    };
  };
  return {
    notes,
    write,
    writeCurrent: (description) => {
      const { text, note } = write(description);
      const isLink = description.includes('<a');
      return {
        text: isLink ? text : text.replace('#curren#', () => symbol + Math.floor(price * ratio)),
        note,
      };
    },
  };
}

export function UpsellTable({ isCapture = false }: { isCapture?: boolean }) {
  const { upsellInfo, isFareUpgraded, isEachWay, perPerson, change } = useUpgrades();
  const chosenOrder = useAppSelector((state) => selectPayment(state).brandOrder);
  const [isOpen, setOpen] = useState(false);
  const { notes, write, writeCurrent } = useWriters();
  const styles = sheet(useColors());
  const brands = upsellInfo?.FareFamilies ?? [];
  const [next] = brands;
  if (!upsellInfo || upsellInfo.ClientUpsellDetails?.length) return null;
  if (!next || next.DisplayPrice === 0 || !next.Attributes?.length) return null;

  const featuresOf = (list: BrandFeature[] | null | undefined, signs: SignTable, writer: FeatureWriter) => ({
    groups: groupFeatures(
      list ?? [],
      signs,
      isOpen ? Number.POSITIVE_INFINITY : ADVANTAGES_AT_FIRST.table,
      writer,
    ),
    isFoldable: isFoldable(list ?? [], ADVANTAGES_AT_FIRST.table),
    isOpen,
    onToggle: () => setOpen(!isOpen),
  });
  const { DefaultCabin, DefaultCabinAttribute } = upsellInfo;
  const cards = [
    <CurrentCard
      key="current"
      name={DefaultCabin}
      isFareUpgraded={isFareUpgraded}
      features={featuresOf(DefaultCabinAttribute, SIGNS.present, writeCurrent)}
      onSelect={() => change(0, false, 0)}
    />,
    ...brands.map((brand) => (
      <BrandCard
        key={brand.BrandOrder}
        brand={brand}
        isChosen={isFareUpgraded && brand.BrandOrder === chosenOrder}
        isEachWay={isEachWay}
        perPerson={perPerson}
        features={featuresOf(brand.Attributes, SIGNS.better, write)}
        onUpgrade={() => change(1, false, brand.BrandOrder, brand.fareFamily)}
      />
    )),
  ];
  const chosen = brands.findIndex(({ BrandOrder }) => BrandOrder === chosenOrder) + 1;
  const { UpgradeYourFlight, GoAheadAndUpgrade2, AvailableForAdditionalFee, PreviousBrand, NextBrand } =
    texts();
  return (
    <CheckoutBlock title={UpgradeYourFlight} style={styles.block} testID="upsellTable">
      <View style={styles.intro}>
        <Text style={styles.text}>{GoAheadAndUpgrade2}</Text>
        {!isEachWay && <UpgradableWay />}
      </View>
      {isCapture ? (
        cards[chosen]
      ) : (
        <Carousel
          label={UpgradeYourFlight}
          pages={cards.map((content) => ({ key: String(content.key), content }))}
          page={chosen}
          buttons={{ previous: PreviousBrand, next: NextBrand }}
        />
      )}
      <View style={styles.notes}>
        <View style={styles.legend}>
          <View aria-hidden>
            <Sign sign="extra" />
          </View>
          <Text style={styles.note}>{AvailableForAdditionalFee}</Text>
        </View>
        {notes.map((note, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: notes are identified by their number
          <Text key={`${index + 1}${note}`} style={styles.note}>
            {`${index + 1}. ${note}`}
          </Text>
        ))}
      </View>
    </CheckoutBlock>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    block: { paddingVertical: 12, gap: 12 },
    intro: { paddingHorizontal: 12, gap: 10 },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
    notes: { paddingHorizontal: 12, gap: 4 },
    legend: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    note: { fontSize: 12, lineHeight: 17, color: colors.textSoft },
  }),
);
