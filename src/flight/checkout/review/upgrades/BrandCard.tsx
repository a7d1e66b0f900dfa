/*
 * Draws the cards on which a traveller compares the fare's own brand with the brands on offer.
 * Both kinds fill the same frame with a heading, a foldable feature list and a foot, so they
 * differ only in price, wording and button. The cards keep no state: whether a brand is chosen and
 * whether the features are open is decided by the caller, and presses go back to it through
 * callbacks.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { toCamelCase } from '../../../../common/text/toCamelCase';
import { themed, useColors } from '../../../../common/ui/colors';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import type { FareBrand } from '../../../store/payment/records';
import { Currency } from '../../../ui/Currency';
import { FeatureList } from '../../../ui/fareBrands/FeatureList';
import type { FeatureGroup } from '../../../ui/fareBrands/features';
import { upsellPopupStyles } from '../../../ui/fareBrands/upsellPopupStyles';
import { priceNote } from './useUpgrades';

/**
 * Passed on whole to the feature list. The open state lives with the caller, so giving several
 * cards the same values makes them fold and unfold together.
 */
export type CardFeatures = {
  groups: FeatureGroup[];
  isFoldable: boolean;
  isOpen: boolean;
  onToggle: () => void;
};

type CardProps = { heading: ReactNode; features: CardFeatures; foot: ReactNode };
const texts = () => globalThis.iLn.PaymentResources;
/**
 * Read once when the module loads, so unlike the colours from useColors it does not change with
 * the theme.
 */
const green = upsellPopupStyles.checkIcon.color;

/**
 * The feature area grows to fill spare height, which pushes the foot to the bottom of the card and
 * keeps the buttons level on cards of equal height. A heading of false draws nothing.
 */
function Card({ heading, features, foot }: CardProps) {
  const styles = sheet(useColors());
  return (
    <View style={styles.card}>
      {heading}
      <View style={styles.features}>
        <FeatureList {...features} colors={{ included: green }} />
      </View>
      {foot}
    </View>
  );
}

type CurrentCardProps = {
  name: string;
  isFareUpgraded: boolean;
  features: CardFeatures;
  onSelect: () => void;
};

/** Card of the brand that the fare came with. */
export function CurrentCard({ name, isFareUpgraded, features, onSelect }: CurrentCardProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const { ChosenSign, CurrentChoice, Select, Selected } = texts();
  // After an upgrade the intro line holds a single space instead of being left out. The line keeps
  // its height, and the brand name does not jump upwards.
  const heading = (
    <View style={styles.heading}>
      <Text style={styles.intro}>{isFareUpgraded ? ' ' : CurrentChoice}</Text>
      <Text role="heading" style={styles.name}>
        {toCamelCase(name)}
      </Text>
    </View>
  );
  // With an upgrade in place this card offers the way back, so it shows a button. Otherwise the
  // brand is already the choice, and the foot is a plain mark with text that cannot be pressed but
  // has the same minimum height.
  const foot = isFareUpgraded ? (
    <PressArea
      onPress={onSelect}
      accessibilityLabel={`${Select} ${toCamelCase(name)}`}
      style={[styles.button, styles.outlined]}
    >
      <Text style={[styles.buttonText, { color: colors.link }]}>{Select}</Text>
    </PressArea>
  ) : (
    <View style={styles.button}>
      <View role="img" aria-label={ChosenSign}>
        <Mark name="tick" size={18} color={colors.success} />
      </View>
      <Text style={[styles.buttonText, { color: colors.success }]}>{Selected}</Text>
    </View>
  );
  return <Card {...{ heading, features, foot }} />;
}

/** Thumbs-up icon. */
const ThumbsUp = ({ color }: { color: string }) => (
  <Svg width={18} height={18} viewBox="0 0 24 24" aria-hidden>
    <Path
      d="M3 10h4v11H3zM9 10l4-8c1.600 0 2.600 1.200 2.300 2.800L14.600 9H20c1.200 0 2.100 1.100 1.800 2.300l-1.900 8c-.200 1-1.100 1.700-2.100 1.700H9z"
      fill={color}
    />
  </Svg>
);

type BrandCardProps = {
  brand: FareBrand;
  isChosen: boolean;
  isEachWay: boolean;
  perPerson: (price: number) => number;
  features: CardFeatures;
  onUpgrade: () => void;
};

/**
 * The price may be negative. The sign is taken from the brand's price and the amount from the
 * absolute value per person: if perPerson turns -60 into -30, the card shows "-" followed by 30,
 * and the minus is not printed twice.
 */
export function BrandCard({ brand, isChosen, isEachWay, perPerson, features, onUpgrade }: BrandCardProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const { UpgradedTo, UpgradeTo, EachWay, PerPerson, Upgrade, Upgraded } = texts();
  const name = toCamelCase(brand.fareFamily);
  const price = brand.DisplayPrice;
  // Boolean is needed because a price of 0 would otherwise become the heading itself, and React
  // Native fails on a bare number outside a Text. With no price or a price of 0 the card has no
  // heading, but the features and the button remain.
  const heading = Boolean(price) && (
    <View style={styles.heading}>
      <Text role="heading" style={styles.intro}>
        {`${isChosen ? UpgradedTo : UpgradeTo} `}
        <Text style={styles.name}>{name}</Text>
      </Text>
      <View style={styles.price}>
        <Text style={styles.sign}>{price > 0 ? '+' : '-'}</Text>
        <Currency
          amount={Math.abs(perPerson(price))}
          currencySize={20}
          currencySupSize={12}
          currencyBold
          currencyColor={colors.text}
        />
        <Text style={styles.small}>{priceNote(isEachWay && EachWay, PerPerson)}</Text>
      </View>
    </View>
  );
  // Shared by the icon and the button text so that they match. It has to suit the background
  // chosen below: the success ground when chosen, the accent colour when not.
  const color = isChosen ? colors.success : colors.onAccent;
  // The button stays active after the brand is chosen, and a press calls the same handler, so
  // onUpgrade must cope with a brand that is already selected. The label includes the brand name
  // because the visible text is the same on every card.
  const foot = (
    <PressArea
      onPress={onUpgrade}
      accessibilityLabel={`${isChosen ? Upgraded : Upgrade} ${name}`}
      style={[styles.button, isChosen ? styles.upgraded : styles.upgrade]}
    >
      {isChosen && <ThumbsUp color={color} />}
      <Text style={[styles.buttonText, { color }]}>{isChosen ? Upgraded : Upgrade}</Text>
    </PressArea>
  );
  return <Card {...{ heading, features, foot }} />;
}

/**
 * Both kinds of foot use the button style, and its minimum height of 44 keeps the card from
 * changing size when a button gives way to the plain mark.
 */
const sheet = themed((colors) =>
  StyleSheet.create({
    card: {
      flex: 1,
      marginHorizontal: 12,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.controlBorder,
      padding: 12,
      gap: 12,
    },
    heading: {
      minHeight: 52,
      paddingBottom: 10,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.controlBorder,
      gap: 2,
    },
    intro: { fontSize: 14, lineHeight: 20, color: colors.textSoft },
    name: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: colors.text },
    price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 4 },
    sign: { fontSize: 20, fontWeight: 'bold', color: colors.text },
    small: { fontSize: 12, color: colors.textSoft },
    features: { flexGrow: 1 },
    button: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      borderRadius: 4,
    },
    outlined: { borderWidth: 1, borderColor: colors.link },
    upgrade: { backgroundColor: colors.accent },
    upgraded: { borderWidth: 1, borderColor: colors.success, backgroundColor: colors.successGround },
    buttonText: { fontSize: 16, fontWeight: 'bold' },
  }),
);
