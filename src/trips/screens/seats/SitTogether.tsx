import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Button } from '../../../kit/controls/Button';
import { lineDrawing } from '../../../kit/controls/controlDrawings';
import { Modal } from '../../../kit/sheets/Modal';
import { modalSettings } from '../../../kit/sheets/modalSettings';
import { getParsedTextComponentList } from '../../../kit/text/parsedTextComponents';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { getPriceDisplay } from '../../domain/prices/priceDisplay';
import type { SitTogetherSeat } from '../../domain/seats/seatsTogether';
import { DividerIcon } from '../details/receipt/DividerIcon';

const TogetherDrawing = lineDrawing(
  'M8 4A2.500 2.500 0 1 1 8 9A2.500 2.500 0 1 1 8 4M16 4A2.500 2.500 0 1 1 16 9A2.500 2.500 0 1 1 16 4M3 20V16A4 4 0 0 1 12 16V20M12 20V16A4 4 0 0 1 21 16V20M2 20H22',
  '#006EE3',
  1.75,
);

type SitTogetherProps = {
  isModalVisible: boolean;
  /** One seat for each passenger who needs one. */
  sitTogetherData?: readonly SitTogetherSeat[];
  selectSitTogetherSeats: () => void;
  onSitTogetherNoThanksPress: () => void;
  closeSitTogetherModal: () => void;
  onOverlayPress: () => void;
  onBackButtonPress: () => void;
  showESAFeeApplies: boolean;
  testID?: string;
};

/** Sheet that offers adjacent seats for all passengers. */
export function SitTogether({
  sitTogetherData: seats = [],
  showESAFeeApplies,
  testID = 'sit-together-modal',
  ...props
}: SitTogetherProps) {
  const colors = useKitColors();
  const styles = sitTogetherStyles(colors);
  const texts = globalThis.iLn.SelfServeResources;
  if (seats.length < 2) return null;
  return (
    <Modal
      title={texts.SitTogetherHeader}
      showTitle={false}
      isModalVisible={props.isModalVisible}
      closeModal={props.closeSitTogetherModal}
      onBackdropPress={props.onOverlayPress}
      onBackButtonPress={props.onBackButtonPress}
      modalContentStyle={styles.sheet}
      testID={testID}
    >
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <View style={styles.heading}>
          <TogetherDrawing width={normalize(18)} height={normalize(18)} color={colors.Primary} />
          <ResponsiveText style={styles.title}>{texts.SitTogetherHeader}</ResponsiveText>
        </View>
        <ResponsiveText style={styles.description}>
          {getParsedTextComponentList(texts.SitTogetherDescription, { totalSeats: seats.length })}
        </ResponsiveText>
        <View>
          {seats.map(({ paxId, seatNumber, totalPrice, pax }, index) => (
            <Fragment key={paxId || index}>
              <View style={styles.row}>
                <View style={styles.who}>
                  <ResponsiveText style={styles.seat}>{`${texts.Seat} ${seatNumber}`}</ResponsiveText>
                  <ResponsiveText style={styles.name}>
                    {`${pax?.FirstName ?? ''} ${pax?.LastName ?? ''}`}
                  </ResponsiveText>
                </View>
                <ResponsiveText style={styles.seat}>{getPriceDisplay(totalPrice)}</ResponsiveText>
              </View>
              {index < seats.length - 1 || showESAFeeApplies ? <DividerIcon /> : <View style={styles.gap} />}
            </Fragment>
          ))}
          {showESAFeeApplies && (
            <ResponsiveText style={styles.fee}>{texts.SitTogetherESAFeeApplies}</ResponsiveText>
          )}
        </View>
        <View style={styles.buttons}>
          <Button
            type="PRIMARY"
            block
            haptics
            onPress={props.selectSitTogetherSeats}
            testID={`${testID}-select`}
          >
            {texts.SitTogetherSelectSeats}
          </Button>
          <Button
            type="OUTLINE"
            block
            onPress={props.onSitTogetherNoThanksPress}
            containerStyle={styles.plain}
            testID={`${testID}-no-thanks`}
          >
            {texts.SitTogetherNoThanks}
          </Button>
        </View>
      </ScrollView>
    </Modal>
  );
}

const sitTogetherStyles = kitThemed((colors) =>
  StyleSheet.create({
    sheet: {
      height: 'auto',
      maxHeight: modalSettings.HEIGHT,
      borderTopLeftRadius: 12,
      borderTopRightRadius: 12,
    },
    scroll: { flexGrow: 0 },
    content: {
      gap: normalizeHeight(12),
      paddingHorizontal: normalizeWidth(16),
      paddingBottom: normalizeHeight(24 + modalSettings.TRANSLATE_Y),
    },
    heading: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
    title: { fontSize: 18, lineHeight: 24, fontWeight: 'bold', color: colors.Text.SecondaryHeading },
    description: { fontSize: 14, lineHeight: 20, color: colors.Text.TertiaryHeading },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    who: { flexShrink: 1 },
    seat: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: colors.Text.SecondaryHeading },
    name: { fontSize: 14, lineHeight: 20, color: colors.Text.TertiaryHeading },
    gap: { height: normalize(8) },
    fee: { fontSize: 12, lineHeight: 16, textAlign: 'right', color: colors.Text.TertiaryHeading },
    buttons: { gap: normalize(4) },
    plain: { borderWidth: 0 },
  }),
);
