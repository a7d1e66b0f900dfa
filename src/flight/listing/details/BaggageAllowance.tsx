import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { Mark } from '../../../common/ui/Mark';
import type { AllowanceItem, BaggageAllowanceRecord } from '../../store/types';
import { Drawing, type DrawingName } from '../../ui/fareDrawings';
import { useSkin } from '../../ui/skins/airSkin';
import { checkoutStyles } from '../../ui/styles/checkoutStyles';
import { Info } from '../cards/Info';
import { cabinBags, checkedBags, explainedBags } from './baggageRules';

type BaggageAllowanceProps = {
  /** One record for each direction, in the order of the flights. */
  baggageAllowanceData?: BaggageAllowanceRecord[] | null;
  tripIndex: number;
  /** Adds to the explanation how many bags of each type are included. */
  showBaggageQuantityABTest?: unknown;
};

const Bag = ({ name }: { name: DrawingName }) => (
  <Drawing name={name} color={useColors().textSoft} size={16} />
);
const Note = ({ children }: { children: ReactNode }) => (
  <Text style={[styles.text, useSkin().textTertiary]}>{children}</Text>
);
const Divider = () => <View style={styles.divider} />;

const Entry = ({ icon, text }: { icon: DrawingName; text: string }) => (
  <View style={styles.entry}>
    <Bag name={icon} />
    <Note>{text}</Note>
  </View>
);

function CheckedBag({ item }: { item: AllowanceItem }) {
  const { count, sizes } = checkedBags(item);
  return (
    <>
      <Entry icon="bag" text={count} />
      {sizes.map((line) => (
        <View key={line} style={styles.entry}>
          <Divider />
          <Note>{line}</Note>
        </View>
      ))}
    </>
  );
}

function IncludedMark({ isIncluded }: { isIncluded: boolean }) {
  const { Included, NotIncluded } = globalThis.iLn.PaymentResources;
  const { textSoft } = useColors();
  const color = isIncluded ? (checkoutStyles.checkIcon.color as string) : textSoft;
  return (
    <View style={styles.mark}>
      <Mark name={isIncluded ? 'tick' : 'cross'} size={14} color={color} />
      <Note>{isIncluded ? Included : NotIncluded}</Note>
    </View>
  );
}

const Kind = ({ heading, description, included }: ReturnType<typeof explainedBags>[number]) => (
  <View style={styles.kind}>
    <View style={styles.kindText}>
      <Text style={[styles.text, { color: useColors().text }]}>{heading}</Text>
      {Boolean(description) && <Note>{description}</Note>}
    </View>
    <View>
      {included.map((isIncluded, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: bags have no ids and never change their order
        <IncludedMark key={`mark${index + 1}`} isIncluded={isIncluded} />
      ))}
    </View>
  </View>
);

function PolicyLink({ BaggageLink, BaggageCarrier, BaggageCarrierName = '' }: BaggageAllowanceRecord) {
  const { link: color } = useColors();
  if (!BaggageLink || !BaggageCarrier) return null;
  const { BaggagePolicy, AirlineBaggagePolicy } = globalThis.iLn.PaymentResources;
  return (
    <Text
      style={[styles.link, { color }]}
      accessibilityRole="link"
      onPress={() => globalThis.openURL?.(BaggageLink.replace('http://', 'https://'), AirlineBaggagePolicy)}
    >
      {`${BaggageCarrierName} ${BaggagePolicy}`}
    </Text>
  );
}

export function BaggageAllowance(props: BaggageAllowanceProps) {
  const { link: color } = useColors();
  const record = props.baggageAllowanceData?.[props.tripIndex];
  if (!record) return <View />;
  const items = record.Allowances ?? [];
  const checked = record.CheckedBagAllowances ?? [];
  const { personal, carryOn, hasCarryOn } = cabinBags(items);
  return (
    <View style={styles.block}>
      <View style={styles.line}>
        {items.length > 0 && (
          <>
            {personal && <Entry icon="personalItem" text={personal} />}
            {personal && hasCarryOn && <Divider />}
            <Entry icon="carryOn" text={carryOn} />
          </>
        )}
        {checked.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: bags have no ids and never change their order
          <View key={`bag${index + 1}`} style={styles.line}>
            {items.length > 0 && <Divider />}
            <CheckedBag item={item} />
          </View>
        ))}
      </View>
      {items.length > 0 && (
        <View style={styles.learn}>
          <Info
            link={
              <Text style={[styles.text, styles.underlined, { color }]}>
                {globalThis.iLn.ListingResources.Learn}
              </Text>
            }
          >
            <View style={styles.kinds}>
              {explainedBags(record, Boolean(props.showBaggageQuantityABTest)).map((kind) => (
                <Kind key={kind.heading} {...kind} />
              ))}
            </View>
          </Info>
        </View>
      )}
      <PolicyLink {...record} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 12, gap: 6 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 6 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { fontSize: 12, lineHeight: 16 },
  underlined: { textDecorationLine: 'underline' },
  divider: { width: 1, height: 16, backgroundColor: '#9da1ae' },
  learn: { alignSelf: 'flex-start' },
  link: { fontSize: 12, lineHeight: 24, textDecorationLine: 'underline' },
  kinds: { gap: 16 },
  kind: { flexDirection: 'row', gap: 8 },
  kindText: { flex: 1 },
  mark: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
});
