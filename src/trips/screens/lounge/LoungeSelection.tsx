/*
 * Offers one passenger the lounges of one flight. A press goes to the parent's callback and the
 * result comes back as `selectedLounge`; this component stores no choice itself. What it does
 * keep, in refs, is the position of each tile and whether the last change came from a press here,
 * and the effect uses both to scroll the row to the selected lounge. Lounges are told apart by
 * their label, which is compared with the text of the selection.
 */
import { useEffect, useRef } from 'react';
import { Animated, type ScrollView, StyleSheet, View } from 'react-native';
import { CheckBox } from '../../../common/ui/CheckBox';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { getPriceDisplay } from '../../domain/prices/priceDisplay';
import type { SelectedLounge } from '../../services/lounge/loungeActions';
import { ChoiceTile } from '../kit/ChoiceTile';
import type { LoungeOption } from './loungeChoice';
import { useScrollIndicator } from './useScrollIndicator';

/**
 * Selects a lounge, or deselects it if it is already selected. Returns false if a running payment locks the selection.
 */
export type OnLoungeSelection = (
  option: LoungeOption,
  isSingleItem: boolean,
  disableLogging?: boolean,
) => boolean;

type LoungeSelectionProps = {
  /** At least one option. */
  data: readonly LoungeOption[];
  /** Name of the passenger. */
  name: string;
  /**
   * Undefined as long as this passenger has no lounge selected on this flight.
   */
  selectedLounge?: SelectedLounge;
  /** All passengers have the same lounge selected. Each row then scrolls to that lounge. */
  isSameSelectedForAllUnPurchasedLounge: boolean;
  onLoungeSelection: OnLoungeSelection;
};

/** A checkbox if there is only one lounge, otherwise a row of tiles. */
export function LoungeSelection({ data, name, selectedLounge, ...props }: LoungeSelectionProps) {
  const styles = sheet(useKitColors());
  const scroll = useRef<ScrollView>(null);
  // Horizontal offset of each tile by label. The object is created once and changed in place, so a
  // new measurement causes no render.
  const places = useRef<Record<string, number>>({}).current;
  // Tells a press in this row from a change made elsewhere, such as a deletion in the cart, which
  // must not move the row.
  const isPressed = useRef(false);
  const mark = useScrollIndicator();
  const chosen = selectedLounge?.loungeDetails?.text;
  const isSame = props.isSameSelectedForAllUnPurchasedLounge;

  // Runs after every render. Scrolls the selected lounge to the start of its row if it was just pressed, or if all
  // passengers have the same one.
  useEffect(() => {
    // The flag is reset only when a lounge is selected, so a press still counts if the new
    // selection arrives in a later render. For example, a press on a tile measured at 180 sets the
    // flag, and the render that brings its label as `chosen` scrolls the row to 180.
    if (data.length > 1 && chosen !== undefined && (isPressed.current || isSame)) {
      const x = places[chosen];
      // Compared with undefined because 0 is the valid offset of a first tile. A tile that has not
      // been measured yet causes no scroll.
      if (x !== undefined) scroll.current?.scrollTo({ x, animated: true });
      isPressed.current = false;
    }
    // Serves as the effect's cleanup. As the effect has no dependencies, React calls it before
    // each further run as well as on unmount.
    return mark.stay;
  });

  const select = (option: LoungeOption, isSingleItem: boolean) => {
    // Set before the callback, which can change the store and so bring about the render whose
    // effect reads the flag.
    isPressed.current = true;
    props.onLoungeSelection(option, isSingleItem);
  };
  // Read out by screen readers. It includes the passenger's name because several passengers can
  // have rows with the same lounges.
  const labelOf = ({ label, totalFare }: LoungeOption) => `${name}, ${label}, ${getPriceDisplay(totalFare)}`;

  const [only] = data;
  // The second condition is for TypeScript, which does not conclude from the length that `only`
  // exists.
  if (data.length === 1 && only) {
    const isChosen = chosen === only.label;
    return (
      <CheckBox
        isChecked={isChosen}
        onChange={() => select(only, true)}
        label={labelOf(only)}
        style={[styles.single, isChosen && styles.chosenSingle]}
        testID="lounge-selection-check-box"
      >
        <ResponsiveText style={styles.price}>{getPriceDisplay(only.totalFare)}</ResponsiveText>
        <ResponsiveText style={styles.name}>{only.label}</ResponsiveText>
      </CheckBox>
    );
  }
  // The mark is a sibling of the scroll view, not part of its content, so it stays at the bottom
  // of the row instead of scrolling away with the tiles. `mark.row` comes last and would override
  // the props before it.
  return (
    <View>
      <Animated.ScrollView
        ref={scroll}
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
        {...mark.row}
      >
        {data.map((option) => (
          <ChoiceTile
            key={option.label}
            title={option.label}
            price={getPriceDisplay(option.totalFare)}
            isChosen={chosen === option.label}
            onPress={() => select(option, false)}
            onLayout={({ nativeEvent }) => {
              // Measured within the row's content, the same coordinates that scrollTo expects. It
              // is written again whenever the layout changes, for example after a rotation.
              places[option.label ?? ''] = nativeEvent.layout.x;
            }}
            accessibilityLabel={labelOf(option)}
            testID={`lounge-selection-touchable-${option.loungeDetails.paxId}`}
          />
        ))}
        <View style={styles.end} />
      </Animated.ScrollView>
      <Animated.View style={[styles.mark, mark.style]} />
    </View>
  );
}

/**
 * With `row-reverse` the child written first stands furthest right, so the price ends up to the
 * right of the name. The mark lies over the row and ignores touches, so that presses reach the
 * tiles below it. `end` adds some space after the last tile.
 */
const sheet = kitThemed(({ Border2, Text }) =>
  StyleSheet.create({
    single: {
      flexDirection: 'row-reverse',
      paddingHorizontal: normalizeWidth(10),
      borderWidth: 1,
      borderRadius: 4,
      borderColor: Border2,
    },
    chosenSingle: { borderColor: '#F5F5F5', backgroundColor: '#F5F5F5' },
    name: { flex: 1, fontSize: 13, fontWeight: '600', color: Text.SecondaryHeading },
    price: { fontSize: 13, fontWeight: '600', color: Text.SecondaryHeading },
    row: { gap: normalizeWidth(12), paddingVertical: normalizeHeight(8) },
    end: { width: normalizeWidth(8) },
    mark: {
      position: 'absolute',
      left: 0,
      bottom: 0,
      height: 4,
      borderRadius: 6,
      backgroundColor: Border2,
      pointerEvents: 'none',
    },
  }),
);
