import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '../../../common/ui/CheckBox';
import { Choices } from '../../../common/ui/Choices';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { useKeyboardHeight } from '../../../common/ui/useKeyboardHeight';
import { Button } from '../../../kit/controls/Button';
import { Loader } from '../../../kit/pictures/LoadingScreen';
import { Modal } from '../../../kit/sheets/Modal';
import { modalSettings } from '../../../kit/sheets/modalSettings';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { TaxiMode } from '../../domain/vocabulary/taxi';
import type { TaxiSheetProps } from '../booking/bookingParts';
import { DateTimePicker } from '../kit/DateTimePicker';
import { ModalScrollViewWrapper } from '../kit/ModalScrollViewWrapper';
import { Radio } from '../kit/Radio';
import { LocationSearchModal } from './LocationSearchModal';
import { TaxiFields } from './TaxiFields';
import type { Moment, Side } from './taxiRecords';
import { firstPickUpDay, firstReturnDay, isTaxiSearchReady, pickerModes, toPickerDates } from './taxiRules';
import { type TaxiFormHandlers, useTaxiForm } from './useTaxiForm';

/** Choice of the airport at one end of the ride. */
function Airports({ taxi }: { taxi: TaxiFormHandlers }) {
  const styles = taxiStyles(useKitColors());
  const { airports, form } = taxi;
  if (!airports.length) return null;
  return (
    <Choices
      label={globalThis.iLn.SelfServeResources.AirportTaxiAirportLabel}
      choices={airports.map(({ id, name = '' }) => ({ value: id, label: name }))}
      value={form.airportId}
      onChange={(chosen) => taxi.onSelectTaxiLocation(airports.find(({ id }) => id === chosen)!)}
      draw={({ label }, isChosen) => (
        <>
          <Radio selected={isChosen} />
          <ResponsiveText style={[styles.airport, isChosen && styles.chosen]}>{label}</ResponsiveText>
        </>
      )}
      style={styles.airports}
      choiceStyle={() => styles.choice}
    />
  );
}

function Pickers({ taxi, height }: { taxi: TaxiFormHandlers; height: number }) {
  const texts = globalThis.iLn.SelfServeResources;
  const { sides, moments, mode } = taxi.form;
  const places = (side: Side, title: string) => (
    <LocationSearchModal
      {...sides[side]}
      title={title}
      searchText={sides[side].text}
      setSearchText={(text) => taxi.setPlaceText(side, text)}
      height={height}
      onSelectLocation={(place) => taxi.choosePlace(side, place)}
      closeModal={() => taxi.closePlaces(side)}
    />
  );
  const moment = (name: Moment, minimumDate?: Date) => (
    <DateTimePicker
      visible={moments[name].visible}
      date={toPickerDates(moments[name].clock)[pickerModes[name]]}
      mode={pickerModes[name]}
      minimumDate={minimumDate}
      closeModal={() => taxi.closeMoment(name)}
      onSelectDate={(date) => taxi.onSelectMoment(name, date)}
    />
  );
  return (
    <>
      {places('pickUp', texts.AirportTaxiLocationPickerPickupTitle)}
      {places('dropOff', texts.AirportTaxiLocationPickerDropoffTitle)}
      {moment('pickUpDate', firstPickUpDay(taxi.airport))}
      {moment('pickUpTime')}
      {mode === TaxiMode.ROUND_TRIP && (
        <>
          {moment('returnDate', firstReturnDay(taxi.form))}
          {moment('returnTime')}
        </>
      )}
    </>
  );
}

/** Sheet that searches for a taxi to or from the airport of a booked flight. */
function TaxiSheet({ visible, setVisible, loader, ...booking }: TaxiSheetProps) {
  const styles = taxiStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const taxi = useTaxiForm(booking);
  const [height, setHeight] = useState(0);
  const hasKeyboard = useKeyboardHeight() > 0;
  const isRoundTrip = taxi.form.mode === TaxiMode.ROUND_TRIP;
  return (
    <Modal
      title={texts.AirportTaxiCardTitle}
      showTitle={false}
      isModalVisible={visible}
      closeModal={() => setVisible(false)}
      onChildrenLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height - modalSettings.TRANSLATE_Y)}
      modalContentStyle={[styles.content, hasKeyboard && styles.overKeyboard]}
      testID="airport-taxi-modal"
    >
      {loader ? (
        <View style={styles.loader}>
          <Loader />
        </View>
      ) : (
        <>
          <ModalScrollViewWrapper
            keyboardShouldPersistTaps="handled"
            scrollToEnd={hasKeyboard || isRoundTrip}
            contentContainerStyle={styles.form}
          >
            <View>
              <ResponsiveText style={styles.title} accessibilityRole="header">
                {texts.AirportTaxiCardTitle}
              </ResponsiveText>
              <ResponsiveText style={styles.description}>{texts.AirportTaxiCardDescription}</ResponsiveText>
            </View>
            <Airports taxi={taxi} />
            <TaxiFields taxi={taxi} />
            <View style={styles.footer}>
              <CheckBox
                isChecked={isRoundTrip}
                onChange={taxi.onToggleMode}
                label={texts.AiportTaxiRoundTripCheckboxLabel}
                style={styles.roundTrip}
              >
                <ResponsiveText style={styles.airport}>
                  {texts.AiportTaxiRoundTripCheckboxLabel}
                </ResponsiveText>
              </CheckBox>
              <Button
                type="PRIMARY"
                haptics
                disabled={!isTaxiSearchReady(taxi.form) || Boolean(taxi.pastPickUp)}
                onPress={taxi.onSearchPress}
                testID="airport-taxi-search"
              >
                {texts.AirportTaxiCardButton}
              </Button>
            </View>
            {hasKeyboard && <View style={styles.keyboardRoom} />}
          </ModalScrollViewWrapper>
          <Pickers taxi={taxi} height={height} />
        </>
      )}
    </Modal>
  );
}

/**
 * Ignores new props unless it is opened or closed, so that a reloaded booking does not change what the traveller
 * entered.
 */
export const AirportTaxiSearchModal = memo(TaxiSheet, (before, after) => before.visible === after.visible);

export const taxiStyles = kitThemed((colors) =>
  StyleSheet.create({
    content: { height: 'auto', maxHeight: normalizeHeight(600), backgroundColor: colors.Light },
    overKeyboard: { position: 'absolute', top: normalizeHeight(70), left: 0, right: 0 },
    loader: { minHeight: normalizeHeight(300) },
    form: {
      gap: normalizeHeight(12),
      paddingHorizontal: normalizeWidth(16),
      paddingBottom: normalizeHeight(16) + modalSettings.TRANSLATE_Y,
    },
    title: { fontSize: 20, lineHeight: 26, fontWeight: '700', color: colors.Text.Primary },
    description: {
      marginTop: normalizeHeight(4),
      fontSize: 13,
      lineHeight: 18,
      color: colors.Text.Secondary,
    },
    airports: { flexDirection: 'row', flexWrap: 'wrap', columnGap: normalizeWidth(16) },
    choice: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8), minHeight: 44 },
    airport: { flexShrink: 1, fontSize: 14, lineHeight: 19, color: colors.Text.Primary },
    chosen: { fontWeight: '600', color: colors.Primary },
    footer: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: normalizeWidth(12),
    },
    roundTrip: { flexShrink: 1 },
    keyboardRoom: { height: normalizeHeight(80) },
  }),
);
