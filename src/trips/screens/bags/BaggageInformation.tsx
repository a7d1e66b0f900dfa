/*
 * Splits a flight's bags by `isIncluded` and lists the included ones above a bordered box with the
 * others, keeping the given order within each group. Both groups use the same row, which adapts
 * its text, weight and tick to the flag. The optional warning comes last, in the box if there is
 * one and otherwise with a border of its own.
 */
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Button } from '../../../kit/controls/Button';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { BaggageItem } from '../../domain/baggage/fareBagLines';
import { TickMark } from '../kit/Radio';
import { BaggageIconV3 } from './bagIcons';

/**
 * Both picked fields are optional, and a row without `isIncluded` is shown as not included.
 */
type IncludedBaggageProps = Partial<Pick<BaggageItem, 'title' | 'isIncluded'>> & {
  type: string;
  /** Maximum size and weight of the bag. */
  description?: string;
};

/**
 * `accessible` groups the row into one element, so a screen reader reads the name and the status
 * together. The size and weight appear only for an included bag.
 */
function IncludedBaggage({ type, title, description, isIncluded }: IncludedBaggageProps) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const { Included, NotIncluded } = globalThis.iLn.SelfServeResources;
  return (
    <View style={styles.row} accessible>
      <BaggageIconV3 type={type} isIncluded={isIncluded} />
      <View style={styles.words}>
        <ResponsiveText style={[styles.title, isIncluded && styles.includedTitle]}>{title}</ResponsiveText>
        {isIncluded && Boolean(description) && (
          <ResponsiveText style={styles.description}>{description}</ResponsiveText>
        )}
      </View>
      {isIncluded && <TickMark size={14} color={colors.Success} />}
      <ResponsiveText style={[styles.description, isIncluded && styles.included]}>
        {isIncluded ? Included : NotIncluded}
      </ResponsiveText>
    </View>
  );
}

/**
 * `id` is taken out because React does not pass `key` on as a prop, and `capacity` becomes the
 * row's `description`. The other fields are spread unchanged.
 */
const renderItem = ({ id, capacity, ...item }: BaggageItem) => (
  <IncludedBaggage key={id} {...item} description={capacity} />
);

type BaggageInformationProps = {
  includedBaggageList?: readonly BaggageItem[];
  /** Warns that bags have been bought, but maybe not for every traveller. */
  showPurchasedBaggageWarning?: boolean;
  /**
   * The button is part of the box, so this has no effect when all listed bags are included.
   */
  showAddNowButton?: boolean;
  onNotIncludedAddNowPress?: () => void;
};

/** Bags that a flight's fare mentions: first the included ones, then the others in a box. */
export function BaggageInformation({ includedBaggageList = [], ...props }: BaggageInformationProps) {
  const styles = sheet(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  // The two filters are exact opposites, so each bag lands in one group and none is lost; a
  // missing flag counts as not included. Bags A (included), B (not) and C (included) give A, C
  // above the box and B in it.
  const included = includedBaggageList.filter(({ isIncluded }) => isIncluded);
  const notIncluded = includedBaggageList.filter(({ isIncluded }) => !isIncluded);
  // An empty list hides the warning as well, whatever `showPurchasedBaggageWarning` says.
  if (!includedBaggageList.length) return null;

  // Prepared here because it has two possible places. Inside the box, its top border alone divides
  // it from the bags above; when `notIncluded` is empty there is no box, so `ownBox` adds the full
  // border and round corners.
  const warning = props.showPurchasedBaggageWarning && (
    <View style={[styles.warning, !notIncluded.length && styles.ownBox]}>
      <ResponsiveText style={styles.warningText}>{texts.CheckPurchasedBaggageWarning}</ResponsiveText>
    </View>
  );
  return (
    <View style={styles.list} testID="baggage-information">
      {included.map(renderItem)}
      {notIncluded.length ? (
        <View style={styles.box}>
          <View style={styles.others}>{notIncluded.map(renderItem)}</View>
          {props.showAddNowButton && (
            <View style={styles.add}>
              <Button type="OUTLINE" block haptics onPress={props.onNotIncludedAddNowPress}>
                {texts.NotIncludedBaggageAddNow}
              </Button>
            </View>
          )}
          {warning}
        </View>
      ) : (
        warning
      )}
    </View>
  );
}

/**
 * `box` needs `overflow: 'hidden'`, or the square backgrounds of its children would cover its
 * round corners. `add` repeats the background of `others` so that the button's strip and the rows
 * look like one area.
 */
const sheet = kitThemed(({ Gray5, GrayBorder3, YellowBorder, Nudge, Success, Text }) =>
  StyleSheet.create({
    list: { gap: normalizeHeight(10) },
    row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(5) },
    words: { flex: 1, gap: normalizeHeight(4), paddingLeft: normalizeWidth(5) },
    title: { fontSize: 14, color: Text.TertiaryHeading },
    includedTitle: { fontWeight: '600', color: Text.SecondaryHeading },
    description: { fontSize: 12, color: Text.TertiaryHeading },
    included: { fontWeight: '600', color: Success },
    box: { borderWidth: 1, borderRadius: 8, borderColor: GrayBorder3, overflow: 'hidden' },
    others: {
      gap: normalizeHeight(10),
      paddingHorizontal: normalizeWidth(10),
      paddingVertical: normalizeHeight(10),
      backgroundColor: Gray5,
    },
    add: { padding: normalizeWidth(10), backgroundColor: Gray5 },
    warning: {
      paddingHorizontal: normalizeWidth(10),
      paddingVertical: normalizeHeight(8),
      borderTopWidth: 1,
      borderColor: YellowBorder,
      backgroundColor: Nudge.Warning,
    },
    ownBox: { borderWidth: 1, borderRadius: 8 },
    warningText: { fontSize: 12, color: Text.Warning2 },
  }),
);
