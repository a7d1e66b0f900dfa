/*
 * Compares the current and the better brand for each ticket of a trip, feature by feature, and
 * ends with a single button that upgrades them together or removes the upgrade. The ways, the
 * upgraded state and the price per person come from one hook, and presses go back through its
 * change function, so the component holds no state. The first way has a special role: it decides
 * whether the block appears at all, supplies the price and carries the column headings.
 */
import { StyleSheet, Text, View } from 'react-native';
import { toCamelCase } from '../../../../common/text/toCamelCase';
import { themed, useColors } from '../../../../common/ui/colors';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import type { WayUpgrade } from '../../../store/payment/records';
import { Currency } from '../../../ui/Currency';
import { Sign } from '../../../ui/fareBrands/FeatureList';
import type { FeatureSign } from '../../../ui/fareBrands/features';
import { CheckoutBlock } from '../../CheckoutBlock';
import { useUpgrades } from './useUpgrades';
import { WayLine } from './WayLine';

/**
 * Translates the class names in the feature data into signs. The keys are matched letter by
 * letter. A missing or unknown class name gives undefined, which the Partial type makes visible to
 * the compiler.
 */
const SIGNS: Partial<Record<string, FeatureSign>> = {
  'd-check': 'included',
  'd-doller': 'extra',
  'd-cross': 'missing',
};
const texts = () => globalThis.iLn.PaymentResources;
/**
 * Puts a name into sentence case: "SEAT CHOICE" becomes "Seat choice". This also lowers the
 * letters of abbreviations after the first character. A missing name gives an empty string.
 */
const sentence = (text = '') => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/**
 * Only the first way gets the departure title and the column headings; each later one is titled as
 * a return. The columns still line up below each other because all rows share the same flex
 * shares.
 */
function Way({ way, isFirst }: { way: WayUpgrade; isFirst: boolean }) {
  const styles = sheet(useColors());
  const { CurrentChoice, AAUAMainCabin, DepartureFlight, ReturningFlight } = texts();
  // A later way may arrive without features, since the table checks only the first. It then shows
  // just its flight and brand names.
  const features = way.AttributesList ?? [];
  return (
    <View style={styles.way}>
      <Text role="heading" style={styles.title}>
        {isFirst ? DepartureFlight : ReturningFlight}
      </Text>
      <WayLine
        logo={way.AirlineCode}
        airline={way.AirlineName}
        from={way.DepartureCode}
        to={way.ArrivalCode}
      />
      <View>
        {isFirst && (
          <View style={styles.row}>
            <View style={styles.label} />
            <Text style={[styles.current, styles.head]}>{CurrentChoice}</Text>
            <Text style={[styles.better, styles.head]}>{AAUAMainCabin}</Text>
          </View>
        )}
        <View style={styles.row}>
          <View style={styles.label} />
          <View style={[styles.current, styles.shaded]}>
            <Text style={styles.brand}>{toCamelCase(way.CurrentBrandName)}</Text>
          </View>
          <View style={styles.better}>
            <Text style={styles.brand}>{toCamelCase(way.UpgradedBrandName)}</Text>
          </View>
        </View>
        {features.map(({ DescriptionName, BasicClassName = '', MainClassName = '' }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two features may have the same name
          <View key={`${index}${DescriptionName}`} style={[styles.row, index > 0 && styles.line]}>
            <View style={styles.label}>
              <Text style={styles.text}>{sentence(DescriptionName)}</Text>
            </View>
            <View style={[styles.current, styles.shaded, styles.sign]}>
              <Sign sign={SIGNS[BasicClassName]} />
            </View>
            <View style={[styles.better, styles.sign]}>
              <Sign sign={SIGNS[MainClassName]} />
            </View>
          </View>
        ))}
        <View style={styles.end} />
      </View>
    </View>
  );
}

/** Offers to upgrade a fare that consists of several single tickets. All of them are upgraded for one price. */
export function BrevassaUpsellTable() {
  const { upsellInfo, isFareUpgraded, isEachWay, perPerson, change } = useUpgrades();
  const colors = useColors();
  const styles = sheet(colors);
  const ways = upsellInfo?.ClientUpsellDetails ?? [];
  const [first] = ways;
  // Without ways, or without features on the first one, there is nothing to compare and the block
  // disappears. The check has to stay below the hooks, which React needs to run in the same order
  // on every render.
  if (!first?.AttributesList?.length) return null;

  const { ChosenSign, UpgradeFlight, UpgradeFor, UpgradedFor, EachWay, PerPerson, Remove } = texts();
  // A plain function that returns elements, used for both the offer and the confirmation so that
  // they quote the same price. It reads only the first way's UpgradePrice and does not add up the
  // ways. The colour is a parameter because the text sits on the accent button in one case and on
  // the page in the other.
  const offer = (text: string, color: string) => (
    <View style={styles.price}>
      <Text style={[styles.offer, { color }]}>{`${text} +`}</Text>
      <Currency
        amount={perPerson(first.UpgradePrice)}
        currencySize={16}
        currencySupSize={12}
        currencyBold
        currencyColor={color}
      />
      <Text style={[styles.offer, { color }]}>{` ${isEachWay ? `${EachWay} ` : ''}${PerPerson}`}</Text>
    </View>
  );
  // Each way's key joins its two airport codes, so an outward and a return flight differ: "AAABBB"
  // and "BBBAAA". The upgraded state swaps the button for a confirmation with a remove action. The
  // two calls of change differ only in their first and last arguments, 1 to upgrade and 0 to
  // remove.
  return (
    <CheckoutBlock title={UpgradeFlight} style={styles.block} testID="brevassaUpsellTable">
      {ways.map((way, index) => (
        <Way key={`${way.DepartureCode}${way.ArrivalCode}`} way={way} isFirst={index === 0} />
      ))}
      {isFareUpgraded ? (
        <View>
          <View style={styles.bought}>
            <View role="img" aria-label={ChosenSign}>
              <Mark name="tick" size={18} color={colors.success} />
            </View>
            {offer(UpgradedFor, colors.success)}
          </View>
          <PressArea onPress={() => change(0, false, 0)} accessibilityLabel={Remove} style={styles.remove}>
            <Mark name="cross" size={16} color={colors.link} />
            <Text style={styles.removeText}>{Remove}</Text>
          </PressArea>
        </View>
      ) : (
        <PressArea onPress={() => change(1, false, 1)} style={styles.upgrade}>
          {offer(UpgradeFor, colors.onAccent)}
        </PressArea>
      )}
    </CheckoutBlock>
  );
}

/**
 * The columns take 1.5, 1.1 and 0.8 shares, 3.4 in all. The closing line starts where the label
 * column ends, at 1.5 / 3.4 = 44.1% of the width, so that margin must be worked out again whenever
 * a share changes.
 */
const sheet = themed((colors) => {
  // Centred row layout that is spread into several styles; it is separate from the style of the
  // same name, which draws a border. The const assertion keeps the values as literals, which the
  // style types require.
  const line = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' } as const;
  return StyleSheet.create({
    block: { padding: 12, gap: 16 },
    way: { gap: 8 },
    title: { fontSize: 15, fontWeight: 'bold', color: colors.text },
    row: { flexDirection: 'row', alignItems: 'stretch' },
    line: { borderTopWidth: 1, borderTopColor: colors.border },
    end: { marginLeft: '44.1%', borderBottomWidth: 1, borderBottomColor: colors.border },
    label: { flex: 1.5 },
    current: { flex: 1.1 },
    better: { flex: 0.8 },
    shaded: { backgroundColor: colors.infoGround },
    head: { fontSize: 12, lineHeight: 16, paddingBottom: 4, textAlign: 'center', color: colors.textSoft },
    brand: {
      fontSize: 13,
      lineHeight: 18,
      padding: 6,
      fontWeight: 'bold',
      textAlign: 'center',
      color: colors.text,
    },
    text: { fontSize: 13, lineHeight: 18, paddingVertical: 8, paddingRight: 8, color: colors.text },
    sign: { alignItems: 'center', justifyContent: 'center' },
    upgrade: { ...line, minHeight: 44, padding: 8, borderRadius: 4, backgroundColor: colors.accent },
    price: {
      flexShrink: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      justifyContent: 'center',
    },
    offer: { fontSize: 16, fontWeight: 'bold' },
    bought: { ...line, columnGap: 4 },
    remove: { ...line, minHeight: 44, gap: 4 },
    removeText: { fontSize: 14, fontWeight: 'bold', color: colors.link },
  });
});
