import escapeMarkup from 'lodash/escape';
import { useState } from 'react';
import { CDN_URL } from '../../../kit/addresses/pictureAddresses';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import type { Passenger } from '../../domain/records/confirmationTrip';
import {
  buildServicesRequest,
  type ServicesRequest,
} from '../../services/optionalServices/buildServicesRequest';
import {
  getAncillaryServiceListsSelector,
  getOptionalServicesUpdateLoaderSelector,
} from '../../services/optionalServices/optionalServicesSelectors';
import { OptionalServiceType } from '../../services/optionalServices/serviceCodes';
import {
  getMealPreferencesList,
  getSpecialRequestsList,
  mealNames,
  specialRequestNames,
} from '../../services/optionalServices/serviceOptions';
import { useTripsSelector } from '../../shell/store/hooks';
import { RadioSelector } from './RadioSelector';
import { SelectedModal } from './SelectedModal';
import { useServiceAvailability } from './useServiceAvailability';

export type OnSaveServices = (request: ServicesRequest, serviceType: OptionalServiceType) => void;

type ServiceModalProps = {
  passenger?: Passenger;
  guid?: string;
  isUpcoming: boolean;
  confirmationLoader?: boolean;
  isModalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  onSave?: OnSaveServices;
  testID?: string;
};

/** Settings in which the two modals differ. */
const meal = {
  type: OptionalServiceType.MEAL_PREFERENCE,
  field: 'mealPreference',
  flag: 'meals',
  options: getMealPreferencesList,
  /** A code without a known name still counts as on file. */
  knowsEveryCode: true,
  title: 'MealRequestSelectorTitle',
  disclaimer: 'MealRequestDisclaimer',
  picture: 'mealRequest',
  names: mealNames,
  disclaimerOnFile: 'MealRequestPurchasedDisclaimer',
  closed: EventNames.TRAVELERS_TAB_MEAL_SELECTED_MODAL_CLOSED,
} as const;
const specialRequest = {
  type: OptionalServiceType.SPECIAL_REQUEST,
  field: 'specialRequest',
  flag: 'wheelchair',
  options: getSpecialRequestsList,
  knowsEveryCode: false,
  title: 'SpecialRequestSelectorTitle',
  disclaimer: 'SpecialRequestDisclaimer',
  picture: 'specialRequest',
  names: specialRequestNames,
  disclaimerOnFile: 'SpecialRequestPurchasedDisclaimer',
  closed: EventNames.TRAVELERS_TAB_SPECIAL_REQUEST_SELECTED_MODAL_CLOSED,
} as const;

/** Sheet for a service that can be chosen only once. After that, the sheet shows what was chosen. */
function ServiceModal({ kind, ...props }: ServiceModalProps & { kind: typeof meal | typeof specialRequest }) {
  const { passenger = {}, guid, isModalVisible, setModalVisible } = props;
  const texts = globalThis.iLn.SelfServeResources;
  const availability = useServiceAvailability();
  const isSaving = useTripsSelector(getOptionalServicesUpdateLoaderSelector);
  // `kind.options` reads these lists from the store, so the component has to re-render when they change.
  useTripsSelector(getAncillaryServiceListsSelector);
  const code = passenger[kind.field];
  const options = kind.options(code);
  const current = options.find(({ value }) => value === code);
  // Kept while the traveller's card is mounted, so that a choice that could not be saved is still there.
  const [pending, setPending] = useState(current?.value);
  if (!Object.keys(passenger).length) return null;

  const onFile = kind.knowsEveryCode ? code : current?.value;
  if (onFile?.trim()) {
    const label = kind.names()[onFile] || current?.label || onFile;
    return (
      <SelectedModal
        title={texts[kind.title]}
        visible={isModalVisible}
        imageSource={{ uri: CDN_URL.travelerDetails[kind.picture] }}
        selectedText={texts.TravelersTabMealRequestSelected.replace('{{selected_meal}}', () =>
          escapeMarkup(label.trim()),
        )}
        disclaimer={texts[kind.disclaimerOnFile]}
        closeModal={() => {
          logEvent(kind.closed, { guid });
          setModalVisible(false);
        }}
      />
    );
  }

  const canChoose = availability[kind.flag] && props.isUpcoming;
  const canSubmit = canChoose && Boolean(pending?.trim()) && pending !== current?.value;
  const submit = () => {
    logEvent(EventNames.OPTIONAL_REQUEST_SAVE_PRESS, { guid });
    if (canSubmit) props.onSave?.(buildServicesRequest(passenger, { [kind.field]: pending }), kind.type);
  };
  return (
    <RadioSelector
      title={texts[kind.title]}
      disclaimer={texts[kind.disclaimer]}
      visible={isModalVisible}
      setVisible={setModalVisible}
      list={options.map(({ value, label }) => ({
        id: value,
        text: label ?? value,
        selected: value === pending,
        purchased: Boolean(code) && value === code,
      }))}
      disabled={!canChoose}
      loader={props.confirmationLoader || availability.isLoading}
      submitLoader={isSaving}
      submitDisabled={!canSubmit}
      showButton
      onSelect={(id) => canChoose && setPending(id)}
      onSubmit={submit}
      testID={props.testID ?? 'select-meal-modal'}
    />
  );
}

export const SelectMealModal = (props: ServiceModalProps) => <ServiceModal kind={meal} {...props} />;
export const SelectSpecialRequestModal = (props: ServiceModalProps) => (
  <ServiceModal kind={specialRequest} {...props} />
);
