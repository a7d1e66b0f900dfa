import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../../common/ui/normalize';
import { logEvent } from '../../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../../kit/analytics/tripsEventNames';
import { Button } from '../../../../../kit/controls/Button';
import { Loader } from '../../../../../kit/pictures/LoadingScreen';
import { Modal } from '../../../../../kit/sheets/Modal';
import { modalSettings } from '../../../../../kit/sheets/modalSettings';
import { ResponsiveText } from '../../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../../kit/theme/look';
import type { MaybeTrip, Passenger } from '../../../../domain/records/confirmationTrip';
import {
  buildServicesRequest,
  type ServicesRequest,
} from '../../../../services/optionalServices/buildServicesRequest';
import { getFrequentFlyerMap } from '../../../../services/optionalServices/frequentFlyerNumbers';
import { getOptionalServicesUpdateLoaderSelector } from '../../../../services/optionalServices/optionalServicesSelectors';
import {
  type FrequentFlyerEntry,
  validUpdateOptionalServiceRequest,
} from '../../../../services/optionalServices/serviceChanges';
import { OptionalServiceType } from '../../../../services/optionalServices/serviceCodes';
import { mealNames, specialRequestNames } from '../../../../services/optionalServices/serviceOptions';
import { useTripsSelector } from '../../../../shell/store/hooks';
import { Disclaimer } from '../../../kit/Disclaimer';
import { FormField } from '../../../kit/form/TripsFormField';
import { ModalScrollViewWrapper } from '../../../kit/ModalScrollViewWrapper';
import { ServicesNotLoaded } from '../../../travellers/ServicesNotLoaded';
import { useServiceAvailability } from '../../../travellers/useServiceAvailability';
import { FreqFlyer } from './FreqFlyer';
import { ModalDropdownSelector } from './ModalDropdownSelector';

type ChosenValues = {
  mealPreferenceValue?: string;
  specialRequestValue?: string;
  frequentFlyerValues: readonly FrequentFlyerEntry[];
  initMealPreferenceValue?: string;
  initSpecialRequestValue?: string;
  initFrequentFlyerValues: readonly FrequentFlyerEntry[];
};

export type SpecialRequestModalProps = {
  passenger?: Passenger;
  guid?: string;
  confirmationTrip?: MaybeTrip;
  confirmationLoader?: boolean;
  isModalVisible: boolean;
  closeModal: () => void;
  /** Airline code → name. */
  airlineMap: Readonly<Record<string, string | undefined>>;
  uniqueAirlines: readonly string[];
  showDisclaimer?: boolean;
  disable?: boolean;
  onSave?: (passenger: Passenger, request: ServicesRequest, values: ChosenValues) => void;
  testID?: string;
};

type Picker = 'specialRequest' | 'meal';

const optionsOf = (labels: Readonly<Record<string, string>>) =>
  Object.entries(labels).map(([value, label]) => ({ value, label }));

export function SpecialRequestModal({
  passenger = {},
  guid,
  uniqueAirlines,
  disable,
  testID = 'special-request-modal',
  ...props
}: SpecialRequestModalProps) {
  const styles = specialRequestsStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const availability = useServiceAvailability();
  const isSaving = useTripsSelector(getOptionalServicesUpdateLoaderSelector);
  const [initial] = useState({
    meal: passenger.mealPreference,
    specialRequest: passenger.specialRequest,
    numbers: uniqueAirlines.map((code): FrequentFlyerEntry => ({ code, value: '' })),
  });
  const [chosen, setChosen] = useState(initial);
  const [picker, setPicker] = useState<Picker>();
  if (!Object.keys(passenger).length) return null;

  const fields = {
    specialRequest: {
      label: texts.SpecialRequest,
      placeholder: texts.SelectSpecialServices,
      labels: specialRequestNames(),
      isLocked: Boolean(passenger.specialRequest) || !availability.wheelchair,
      type: OptionalServiceType.SPECIAL_REQUEST,
      event: EventNames.TRAVELERS_TAB_SPECIAL_REQUEST_CTA_PRESS,
      id: 'special-request',
    },
    meal: {
      label: texts.MealPreference,
      placeholder: texts.SelectMeal,
      labels: mealNames(),
      isLocked: Boolean(passenger.mealPreference) || !availability.meals,
      type: OptionalServiceType.MEAL_PREFERENCE,
      event: EventNames.TRAVELERS_TAB_ADD_MEAL_CTA_PRESS,
      id: 'meal-preference',
    },
  } as const;
  const canSave =
    (availability.meals || availability.wheelchair || availability.frequent_flyer) &&
    validUpdateOptionalServiceRequest(
      chosen.meal,
      chosen.specialRequest,
      chosen.numbers,
      initial.meal,
      initial.specialRequest,
      initial.numbers,
    );

  const openPicker = (name: Picker) => {
    const { labels, label, type, event } = fields[name];
    const facts = { list: optionsOf(labels), value: chosen[name], label, guid, type };
    logEvent(EventNames.SPECIAL_REQUEST_DROPDOWN_SELECTOR_PRESS, facts, facts);
    logEvent(event, facts, facts);
    setPicker(name);
  };
  const closePicker = () => {
    logEvent(EventNames.SPECIAL_REQUEST_DROPDOWN_SELECTOR_CLOSE, { guid }, { guid });
    setPicker(undefined);
  };
  const save = () => {
    logEvent(EventNames.OPTIONAL_REQUEST_SAVE_PRESS, { guid }, { guid });
    if (!canSave) return;
    const request = buildServicesRequest(passenger, {
      mealPreference: chosen.meal,
      specialRequest: chosen.specialRequest,
      numbers: chosen.numbers.map(({ code, value }) => ({ code, number: value })),
    });
    Keyboard.dismiss();
    props.onSave?.(passenger, request, {
      mealPreferenceValue: chosen.meal,
      specialRequestValue: chosen.specialRequest,
      frequentFlyerValues: chosen.numbers,
      initMealPreferenceValue: initial.meal,
      initSpecialRequestValue: initial.specialRequest,
      initFrequentFlyerValues: initial.numbers,
    });
  };

  const open = picker && fields[picker];
  return (
    <Modal
      title={texts.SpecialRequest}
      isModalVisible={props.isModalVisible}
      closeModal={props.closeModal}
      avoidKeyboard
      modalContentStyle={styles.sheet}
      testID={testID}
    >
      {isSaving || props.confirmationLoader || availability.isLoading ? (
        <View style={styles.loader}>
          <Loader />
        </View>
      ) : (
        <ModalScrollViewWrapper keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
          {availability.hasFailed && (
            <View style={styles.inset}>
              <ServicesNotLoaded trip={props.confirmationTrip} guid={guid} />
            </View>
          )}
          {(['specialRequest', 'meal'] as const).map((name) => {
            const { label, labels, placeholder, isLocked, id } = fields[name];
            return (
              <FormField
                key={name}
                label={label}
                value={labels[chosen[name] ?? ''] || placeholder}
                modalInputType="DROP_DOWN"
                modalOpen={picker === name}
                disable={isLocked || disable}
                onPress={() => openPicker(name)}
                style={styles.inset}
                testID={id}
              />
            );
          })}
          <ResponsiveText style={[styles.legend, styles.inset]}>{texts.FrequentFlyer}</ResponsiveText>
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.strip}
          >
            {uniqueAirlines.map((code, index) => (
              <FreqFlyer
                key={code}
                airlineCode={code}
                airlineName={props.airlineMap[code]}
                index={index}
                frequentFlyerValues={chosen.numbers}
                freqFlightNoMap={getFrequentFlyerMap(passenger.freqFlightNo)}
                placeholder={texts.FrequentFlyerPlaceholder}
                disable={disable || !availability.frequent_flyer}
                onFrequentFlyerValueChange={(place, text) =>
                  setChosen({
                    ...chosen,
                    numbers: chosen.numbers.map((entry, at) =>
                      at === place ? { ...entry, value: text.trim() } : entry,
                    ),
                  })
                }
                testID={`freq-flyer-${index}`}
              />
            ))}
          </ScrollView>
          {props.showDisclaimer && (
            <View style={styles.inset}>
              <Disclaimer
                disclaimer={texts.TravelerDisclaimer}
                guid={guid}
                confirmationTrip={props.confirmationTrip ?? undefined}
              />
            </View>
          )}
          <Button
            type="SECONDARY"
            disabled={disable || !canSave}
            onPress={save}
            containerStyle={styles.button}
            testID={`${testID}-submit`}
          >
            {texts.Submit}
          </Button>
        </ModalScrollViewWrapper>
      )}
      {open && (
        <ModalDropdownSelector
          showDropdown
          headerLabel={open.label}
          list={optionsOf(open.labels)}
          value={chosen[picker]}
          onValueChange={(value) => {
            setChosen({ ...chosen, [picker]: value });
            closePicker();
          }}
          onCloseDropdown={closePicker}
          style={styles.picker}
          testID={`${open.id}-dropdown`}
        />
      )}
    </Modal>
  );
}

const specialRequestsStyles = kitThemed((colors) =>
  StyleSheet.create({
    sheet: { height: 'auto', maxHeight: modalSettings.HEIGHT, paddingBottom: normalizeHeight(30) },
    loader: { paddingVertical: normalizeHeight(160), backgroundColor: colors.Light },
    body: { gap: normalizeHeight(10) },
    inset: { width: 'auto', marginHorizontal: normalizeWidth(24) },
    legend: { fontSize: 11, color: colors.Text.Tertiary },
    strip: { gap: normalizeWidth(10), paddingHorizontal: normalizeWidth(24) },
    button: { marginHorizontal: normalizeWidth(24), marginBottom: normalizeHeight(18) },
    picker: { maxHeight: Math.max(normalizeHeight(450), 450) },
  }),
);
