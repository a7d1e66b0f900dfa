import { type ReactNode, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { screenHeight } from '../../../common/platformValues';
import { withColon } from '../../../common/text/withColon';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Modal } from '../../../kit/sheets/Modal';
import { modalSettings } from '../../../kit/sheets/modalSettings';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { Palette } from '../../../kit/theme/palette';
import { ModalScrollViewWrapper } from '../kit/ModalScrollViewWrapper';
import { CART_HEIGHT } from '../kit/useCartSlide';
import { type CartLine, linePrice, lineTitle } from './CartList';
import type { CartLook } from './cartLook';
import { DeleteIcon } from './DeleteIcon';

export type CartSheetLine = CartLine & {
  type?: string;
  /** The line cannot be removed, such as a fee or a lounge that is already bought. */
  disabled?: boolean;
  /** Rendered instead of the price. */
  detailedValue?: ReactNode;
};

type CartSheetGroup<Line extends CartSheetLine> = { headerLabel?: string; items: readonly Line[] };

export type CartLinesSheetProps<Line extends CartSheetLine> = {
  look: CartLook;
  title: string;
  isModalVisible: boolean;
  /** Receives the press event if the traveller closed the sheet by pressing the backdrop. */
  closeModal: (event?: GestureResponderEvent) => void;
  onModalHide?: () => void;
  onDismiss?: () => void;
  groups: readonly CartSheetGroup<Line>[];
  onDeletePress: (line: Line) => void;
  drawIcon?: (line: Line) => ReactNode;
  /** Height to keep free below the sheet for the cart's bar. */
  room?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  deleteActionTestID?: string;
};

const CORNER = 8;

/** Darkens everything above the sheet, up to its rounded corners. The bar below the sheet stays bright. */
function Shade() {
  const { Dark, Light } = useKitColors();
  const dark = { backgroundColor: Dark, opacity: modalSettings.BACKDROP_OPACITY };
  return (
    <>
      <View style={[shade.above, dark]} testID="ancillary-breakup-overlay" />
      {(['left', 'right'] as const).map((side) => (
        <View key={side} style={[shade.corner, { [side]: 0 }]}>
          <View style={[StyleSheet.absoluteFill, dark]} />
          <View
            style={[
              StyleSheet.absoluteFill,
              { backgroundColor: Light },
              side === 'left' ? { borderTopLeftRadius: CORNER } : { borderTopRightRadius: CORNER },
            ]}
          />
        </View>
      ))}
    </>
  );
}

const shade = StyleSheet.create({
  above: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: '100%',
    height: screenHeight,
    pointerEvents: 'none',
  },
  corner: { position: 'absolute', top: 0, width: CORNER, height: CORNER, pointerEvents: 'none' },
});

/**
 * Time for the sheet to close before its last line is deleted, in ms. The bar below disappears together with that line.
 */
const LAST_LINE_MS = 200;

/** Sheet above the cart's bar that lists everything in the cart. */
export function CartLinesSheet<Line extends CartSheetLine>({
  look,
  groups,
  ...props
}: CartLinesSheetProps<Line>) {
  const colors = useKitColors();
  const styles = (look === 'light' ? lightSheet : darkSheet)(colors);
  const [isInPlace, setInPlace] = useState(false);
  const deletable = groups.flatMap(({ items }) => items).filter(({ disabled }) => !disabled).length;
  const onDelete = (line: Line) => {
    if (deletable !== 1) return props.onDeletePress(line);
    props.closeModal();
    setTimeout(() => props.onDeletePress(line), LAST_LINE_MS);
  };

  const renderLine = (line: Line, index: number) => {
    const title = lineTitle(line);
    return (
      <View key={index} style={styles.line}>
        {props.drawIcon?.(line)}
        <View style={styles.words}>
          <ResponsiveText style={styles.title}>{title}</ResponsiveText>
          {Boolean(line.description) && (
            <ResponsiveText style={styles.description}>{line.description}</ResponsiveText>
          )}
        </View>
        {line.detailedValue ?? <ResponsiveText style={styles.price}>{linePrice(line)}</ResponsiveText>}
        {line.disabled ? (
          <View style={styles.noDelete} />
        ) : (
          <DeleteIcon
            color={styles.price.color}
            onPress={() => onDelete(line)}
            accessibilityLabel={`${withColon(globalThis.iLn.SelfServeResources.RemoveFromCart)} ${title} ${line.description ?? ''}`}
            testID={props.deleteActionTestID ?? 'cart-ancillary-delete-button'}
          />
        )}
      </View>
    );
  };

  return (
    <Modal
      title={props.title}
      isModalVisible={props.isModalVisible}
      closeModal={() => props.closeModal()}
      onBackdropPress={props.closeModal}
      onModalShown={() => setInPlace(true)}
      onModalHide={() => {
        setInPlace(false);
        props.onModalHide?.();
      }}
      onDismiss={props.onDismiss}
      hasBackdrop={false}
      hasBounce={false}
      closeButtonType="SECONDARY"
      closeIconColor={styles.price.color}
      headerTextStyle={styles.heading}
      headerTextContainerStyle={styles.headingPlace}
      style={{ paddingBottom: props.room ?? CART_HEIGHT }}
      modalContentStyle={[styles.sheet, props.style]}
      testID={props.testID ?? 'ancillary-breakup'}
    >
      {look === 'light' && isInPlace && props.isModalVisible && <Shade />}
      <ModalScrollViewWrapper contentContainerStyle={styles.list}>
        {groups.map(({ headerLabel, items }, index) => (
          <View key={headerLabel || `group-${index}`}>
            {Boolean(headerLabel) && (
              <View style={styles.chip}>
                <ResponsiveText style={styles.chipText}>{headerLabel}</ResponsiveText>
              </View>
            )}
            {items.map(renderLine)}
          </View>
        ))}
      </ModalScrollViewWrapper>
    </Modal>
  );
}

const sheetOf = (ground: string, ink: string, soft: string, { PinBackground, Text, Shadow }: Palette) =>
  StyleSheet.create({
    sheet: {
      height: 'auto',
      maxHeight: normalizeHeight(460),
      backgroundColor: ground,
      shadowColor: Shadow,
      shadowOffset: { width: 0, height: -2 },
      shadowOpacity: 0.6,
      shadowRadius: 8,
      elevation: 8,
    },
    heading: { fontSize: 14, fontWeight: '700', color: ink, textAlign: 'left' },
    headingPlace: { alignItems: 'flex-start' },
    list: { paddingHorizontal: normalizeWidth(16), paddingBottom: normalizeHeight(10) },
    line: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(8),
      paddingVertical: normalizeHeight(2),
    },
    words: { flex: 1 },
    title: { fontSize: 14, fontWeight: '600', color: ink },
    description: { fontSize: 12, color: soft },
    price: { fontSize: 14, fontWeight: '700', color: ink },
    noDelete: { width: 44 },
    chip: {
      alignSelf: 'flex-start',
      marginTop: normalizeHeight(8),
      borderRadius: 4,
      paddingHorizontal: normalizeWidth(10),
      paddingVertical: normalizeHeight(4),
      backgroundColor: PinBackground,
    },
    chipText: { fontSize: 13, fontWeight: '600', color: Text.Secondary },
  });

const lightSheet = kitThemed((colors) =>
  sheetOf(colors.Light, colors.Text.Primary, colors.Text.Tertiary, colors),
);
const darkSheet = kitThemed((colors) =>
  sheetOf(colors.DarkBackground1, colors.Text.Light, colors.InfoBackground, colors),
);
