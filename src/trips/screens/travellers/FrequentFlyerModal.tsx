import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { isIOS } from '../../../common/platformValues';
import { AirlineLogo } from '../../../common/ui/AirlineLogo';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { Button } from '../../../kit/controls/Button';
import { Modal } from '../../../kit/sheets/Modal';
import { modalSettings } from '../../../kit/sheets/modalSettings';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { Passenger } from '../../domain/records/confirmationTrip';
import { buildServicesRequest } from '../../services/optionalServices/buildServicesRequest';
import { fullFrequentFlyerNumbers } from '../../services/optionalServices/frequentFlyerNumbers';
import { getOptionalServicesUpdateLoaderSelector } from '../../services/optionalServices/optionalServicesSelectors';
import { OptionalServiceType } from '../../services/optionalServices/serviceCodes';
import { useTripsSelector } from '../../shell/store/hooks';
import { FormField } from '../kit/form/TripsFormField';
import { ModalScrollViewWrapper } from '../kit/ModalScrollViewWrapper';
import type { OnSaveServices } from './serviceModals';
import { useServiceAvailability } from './useServiceAvailability';

type FrequentFlyerEntry = { code?: string; name?: string; value: string; disabled: boolean };
type Airline = { label?: string; value?: string };
type NumberMap = Readonly<Record<string, string | undefined>>;

type FrequentFlyerModalProps = {
  isModalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  /** Position of the traveller in the list. `activePassengerIndex` is the position of the one who is being updated. */
  index: number;
  activePassengerIndex?: number;
  guid?: string;
  passenger: Passenger;
  isUpcoming: boolean;
  /**
   * While the booking is reloaded, nothing can be saved: the old record lacks a meal that was saved a moment ago, and
   * sending the record would remove that meal.
   */
  confirmationLoader?: boolean;
  airlines: readonly Airline[];
  freqFlightNoMap: NumberMap;
  allAirlinesFreqFlyerNoSubmitted: boolean;
  onSave?: OnSaveServices;
  onFrequentFlyerInputFocus?: () => void;
};

const entriesOf = (airlines: readonly Airline[], numbers: NumberMap): FrequentFlyerEntry[] =>
  airlines.map(({ value: code = '', label: name }) => {
    const value = numbers[code] ?? '';
    return { code, name, value, disabled: Boolean(value.trim()) };
  });

/** Sheet with a field for each airline of the booking. Numbers on file cannot be changed. */
export function FrequentFlyerModal({ airlines, freqFlightNoMap, ...props }: FrequentFlyerModalProps) {
  const { index, guid, passenger, allAirlinesFreqFlyerNoSubmitted: isComplete } = props;
  const styles = frequentFlyerStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const isAvailable = useServiceAvailability().frequent_flyer;
  const isUpdating = useTripsSelector(getOptionalServicesUpdateLoaderSelector);
  const isWaiting = props.confirmationLoader || (isUpdating && index === props.activePassengerIndex);
  const onFile = entriesOf(airlines, freqFlightNoMap);
  const [entries, setEntries] = useState(onFile);

  const canEnter = isAvailable && props.isUpcoming;
  const canSubmit =
    canEnter &&
    entries.some(({ value }) => value.trim()) &&
    JSON.stringify(entries) !== JSON.stringify(onFile);

  const close = () => {
    logEvent(EventNames.TRAVELERS_TAB_FREQUENT_FLYER_MODAL_CLOSED, { guid });
    props.setModalVisible(false);
  };
  const submit = () => {
    logEvent(EventNames.OPTIONAL_REQUEST_SAVE_PRESS, { guid });
    if (!canSubmit || props.confirmationLoader) return;
    // The fields show a number only up to its first hyphen. A number that was not changed is sent in full.
    const fullNumbers = fullFrequentFlyerNumbers(passenger.freqFlightNo);
    const numbers = entries.map(({ code = '', value }, place) => ({
      code,
      number: value === onFile[place]?.value ? (fullNumbers[code] ?? value) : value,
    }));
    Keyboard.dismiss();
    props.onSave?.(buildServicesRequest(passenger, { numbers }), OptionalServiceType.FREQUENT_FLYER);
  };

  return (
    <Modal
      title={texts.FrequentFlyerServiceName}
      showTitle={false}
      isModalVisible={props.isModalVisible}
      closeModal={close}
      avoidKeyboard={isIOS}
      modalContentStyle={styles.sheet}
    >
      <ModalScrollViewWrapper keyboardShouldPersistTaps="handled" style={styles.scroll}>
        {entries.map(({ code = '', name, value, disabled }, place) => (
          <View key={code} style={styles.block}>
            <ResponsiveText style={styles.legend}>
              {texts.FrequentFlyer} {index + 1}
            </ResponsiveText>
            <View style={styles.airline}>
              <AirlineLogo code={code} style={styles.logo} />
              <ResponsiveText style={styles.name}>{name}</ResponsiveText>
            </View>
            <FormField
              id={String(place)}
              type="TEXT_INPUT"
              placeholder={texts.FrequentFlyerPlaceholder2}
              accessibilityLabel={`${texts.FrequentFlyer} ${index + 1}, ${name}`}
              value={value}
              disable={!canEnter || disabled}
              onValueChange={(_: string, text: string) =>
                setEntries(entries.map((entry, at) => (at === place ? { ...entry, value: text } : entry)))
              }
              onPress={props.onFrequentFlyerInputFocus}
              testID="frequent-flyer-input"
            />
          </View>
        ))}
      </ModalScrollViewWrapper>
      <View style={styles.foot}>
        <Button
          type="SECONDARY"
          haptics
          loader={isWaiting && !isComplete}
          disabled={!isComplete && !canSubmit}
          onPress={isComplete ? close : submit}
          style={styles.label}
          testID="frequent-flyer-submit-button"
        >
          {isComplete ? texts.TravelersTabSelectedModalCloseCTA : texts.Submit}
        </Button>
      </View>
    </Modal>
  );
}

const frequentFlyerStyles = kitThemed((colors) =>
  StyleSheet.create({
    sheet: { height: 'auto', minHeight: normalizeHeight(250), maxHeight: modalSettings.HEIGHT },
    scroll: { flexShrink: 1 },
    block: {
      gap: normalizeHeight(8),
      paddingHorizontal: normalizeWidth(16),
      paddingBottom: normalizeHeight(18),
    },
    legend: { fontSize: 12, fontWeight: '600', color: colors.Text.Highlight },
    airline: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(8),
      paddingHorizontal: normalizeWidth(8),
      paddingVertical: normalizeHeight(8),
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.Border,
    },
    logo: { width: normalize(20), height: normalize(20) },
    name: { flex: 1, fontSize: 14, color: colors.Text.Primary },
    foot: {
      paddingHorizontal: normalizeWidth(16),
      paddingTop: normalizeHeight(6),
      // The sheet extends slightly below the screen or the keyboard.
      paddingBottom: modalSettings.TRANSLATE_Y + normalizeHeight(20),
    },
    label: { fontSize: Math.max(normalizeHeight(14), 14) },
  }),
);
