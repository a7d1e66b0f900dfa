import { ScrollView, StyleSheet, View } from 'react-native';
import { CheckBox } from '../../../common/ui/CheckBox';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { PriceBlock } from '../../../kit/text/PriceBlock';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { BaggageType } from '../../domain/baggage/baggageKinds';
import { isUsedUp } from '../../domain/baggage/bagsOnSale';
import { getDollarAndCents, getPriceDisplay } from '../../domain/prices/priceDisplay';
import type { BaggageOption as Option } from '../../domain/records/baggageAnswer';
import { ChoiceTile } from '../kit/ChoiceTile';
import { BaggageIconV3 } from './bagIcons';
import { type BagOffer, shownOption, useBagChoice } from './useBagChoice';

type BaggageOptionProps = {
  offer: BagOffer;
  type: string;
  option: Option;
  paxOrder?: number;
  /** Passenger and kind of bag, for screen readers. The option's own text is only "2 bags". */
  labelPrefix: string;
  /** Shows the option as a checkbox beside the title, because it is the only one. */
  checkBoxForSelection?: boolean;
};

function BaggageOption({ labelPrefix, checkBoxForSelection, ...choice }: BaggageOptionProps) {
  const { isSelected, onSelect } = useBagChoice(choice, checkBoxForSelection);
  const { displayTitle, Title, Price } = choice.option;
  const price = getPriceDisplay(Price);
  const label = `${labelPrefix}, ${displayTitle}, ${price}`;
  if (checkBoxForSelection)
    return (
      <CheckBox isChecked={isSelected} onChange={onSelect} label={label} style={styles.checkBox}>
        <PriceBlock
          price={getDollarAndCents(Price)}
          dollarsStyle={{ fontSize: 14, lineHeight: 18 }}
          centsStyle={{ fontSize: 12, lineHeight: 16 }}
        />
      </CheckBox>
    );
  return (
    <ChoiceTile
      title={displayTitle || String(Title)}
      price={price}
      isChosen={isSelected}
      onPress={onSelect}
      accessibilityLabel={label}
      style={styles.tile}
      testID="baggage-option-touchable"
    />
  );
}

type BaggageOptionsProps = Pick<BaggageOptionProps, 'offer' | 'type' | 'paxOrder'> & {
  title?: string;
  /** Sorted by number of bags. Each option includes the bags of the one before. */
  options?: readonly Option[];
  /** Name of the passenger. */
  name: string;
  showDivider?: boolean;
};

/** Numbers of bags of one kind that a passenger can still buy for a flight. */
export function BaggageOptions({ options = [], title, name, ...props }: BaggageOptionsProps) {
  const { title: titleStyle, late } = sheet(useKitColors());
  const isListLate = options.at(-1)?.isListLate;
  if (isUsedUp(options) && !isListLate) return null;
  const offered = options.filter(({ IsBaggagePurchased }) => !IsBaggagePurchased).map(shownOption);
  const isSingle = offered.length === 1 && props.type === BaggageType.CARRYON_BAG;
  const drawn = offered.map((option) => (
    <BaggageOption
      key={option.Title}
      offer={props.offer}
      type={props.type}
      paxOrder={props.paxOrder}
      option={option}
      labelPrefix={`${name}, ${title}`}
      checkBoxForSelection={isSingle || undefined}
    />
  ));
  return (
    <View style={styles.block} testID="baggage-options-v3-root">
      {props.showDivider && <View style={styles.divider} testID="divider-icon-v2" />}
      <View style={styles.row}>
        <BaggageIconV3 type={props.type} />
        <ResponsiveText style={titleStyle}>{title}</ResponsiveText>
        {isSingle && drawn}
      </View>
      {isListLate && (
        <ResponsiveText style={late}>{globalThis.iLn.SelfServeResources.MoreBagsLater}</ResponsiveText>
      )}
      {!isSingle && !isListLate && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tiles}>
          {drawn}
        </ScrollView>
      )}
    </View>
  );
}

const sheet = kitThemed(({ Text }) =>
  StyleSheet.create({
    title: { flex: 1, fontSize: 13, fontWeight: '600', color: Text.SecondaryHeading },
    late: { fontSize: 12, lineHeight: 16, color: Text.SecondaryHeading },
  }),
);

const styles = StyleSheet.create({
  block: { gap: normalizeHeight(8) },
  divider: {
    height: 0,
    marginBottom: normalizeHeight(4),
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#C4C6CE',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
  tiles: { gap: normalizeWidth(10) },
  tile: { minWidth: normalizeWidth(85) },
  checkBox: { flexDirection: 'row-reverse' },
});
