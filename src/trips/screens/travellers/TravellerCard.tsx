import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { withColon } from '../../../common/text/withColon';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { useIsCrowded } from '../../../common/ui/useIsCrowded';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../kit/animateLayout';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { capitalizeString } from '../../../kit/text/textUtils';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { getPaxTypeStr } from '../../domain/vocabulary/passengerTypes';
import { getFrequentFlyerMap } from '../../services/optionalServices/frequentFlyerNumbers';
import { getActivePassengerIndexSelector } from '../../services/optionalServices/optionalServicesSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import { TripCardDivider } from '../card/TripCardDivider';
import type { PassengerProps } from '../details/sheetParts';
import { DownIcon, UpIcon } from '../kit/arrows';
import { CopyIcon } from '../kit/CopyIcon';
import { getNameParts } from '../kit/nameParts';
import { useCopyNotice } from '../kit/useCopyNotice';
import { FrequentFlyerModal } from './FrequentFlyerModal';
import { ServicesNotLoaded } from './ServicesNotLoaded';
import { SelectMealModal, SelectSpecialRequestModal } from './serviceModals';
import { TravelerTile } from './TravelerTile';
import { travelerActions } from './travelerActions';
import { EditIcon } from './travellerIcons';
import { UnAvailableService } from './UnAvailableService';
import { usePassengerServices } from './usePassengerServices';
import { useServiceAvailability } from './useServiceAvailability';

type CardProps = PassengerProps & {
  showSpecialRequests?: boolean;
  showIndexing?: boolean;
  showGender?: boolean;
  /** Label to use instead of "Traveler". */
  legend?: string;
};

export function Passenger({
  showSpecialRequests = true,
  showIndexing = true,
  showGender = true,
  uniqueAirlinesV2 = [],
  ...props
}: CardProps) {
  const { passenger, index, guid, trip } = props;
  const colors = useKitColors();
  const styles = sheet(colors);
  const texts = globalThis.iLn.SelfServeResources;
  const isCrowded = useIsCrowded();
  const [isFolded, setFolded] = useState(false);
  const services = usePassengerServices(props);
  const availability = useServiceAvailability();
  const activePassengerIndex = useTripsSelector(getActivePassengerIndexSelector);
  const copy = useCopyNotice(props.showSnackbar);
  if (!passenger) return null;

  const isUpcoming = props.tripType === 'UPCOMING';
  const numbers = getFrequentFlyerMap(passenger.freqFlightNo);
  const isEveryNumberKnown = uniqueAirlinesV2.every(({ value = '' }) => numbers[value]?.trim());
  const { ticketNumber } = passenger;
  const unavailable = {
    meal: texts.MealServiceName,
    specialRequest: texts.SpecialRequestServiceName,
    frequentFlyer: texts.FrequentFlyerServiceName,
  };

  const fold = () => {
    const place = { paxIndex: index };
    services.report(EventNames.TRAVELERS_TAB_PASSENGER_BLOCK_PRESS, place);
    services.report(
      isFolded
        ? EventNames.TRAVELERS_TAB_PASSENGER_BLOCK_EXPAND
        : EventNames.TRAVELERS_TAB_PASSENGER_BLOCK_COLLAPSE,
      place,
    );
    animateLayout();
    setFolded(!isFolded);
  };

  const type = capitalizeString(getPaxTypeStr(passenger.paxType));
  const gender = showGender && (passenger.isMale ? texts.PassengerGenderMale : texts.PassengerGenderFemale);
  const legend = [props.legend ?? texts.TravelerNumber, showIndexing && index + 1].filter(Boolean).join(' ');
  const fullName = [passenger.firstName, passenger.middleName, passenger.lastName].filter(Boolean).join(' ');
  const names = getNameParts(passenger, texts.MainDetailsNotAvailablePlaceholder2);
  const name = (label: string, value: string) => (
    <View
      style={[styles.name, isCrowded && styles.half]}
      accessible
      accessibilityLabel={`${withColon(label)} ${value}`}
    >
      <ResponsiveText style={styles.label}>{label}</ResponsiveText>
      <ResponsiveText style={styles.value}>{value}</ResponsiveText>
    </View>
  );
  const Arrow = isFolded ? DownIcon : UpIcon;
  const shared = { guid, isUpcoming, passenger, onSave: services.save };

  return (
    <View role="group" aria-label={fullName} style={styles.card}>
      <Touchable
        haptics
        onPress={fold}
        aria-expanded={!isFolded}
        style={styles.head}
        testID="passenger-block-touchable"
      >
        <ResponsiveText style={styles.title}>
          {withColon(legend)} {fullName}
        </ResponsiveText>
        <ResponsiveText style={styles.light}>{[type, gender].filter(Boolean).join(' | ')}</ResponsiveText>
        <Arrow height={8} color={colors.Text.Highlight} />
      </Touchable>
      {!isFolded && (
        <>
          {Boolean(ticketNumber) && (
            <View style={styles.ticket}>
              <ResponsiveText style={styles.ticketLabel}>
                {texts.TravelersTabETicketNumberLabel}{' '}
                <ResponsiveText style={styles.ticketNumber}>{ticketNumber}</ResponsiveText>
              </ResponsiveText>
              {ticketNumber !== texts.TravelersTabETicketNumberPending && (
                <CopyIcon
                  height={14}
                  width={14}
                  onPress={() => {
                    services.report(EventNames.TRAVELERS_TAB_COPY_TICKET_NUMBER);
                    copy(ticketNumber);
                  }}
                  testID="confirmation-no-icon-touchable"
                />
              )}
            </View>
          )}
          <View style={styles.nameLine}>
            <View style={styles.names}>
              {name(texts.FirstName, names.firstName)}
              {name(texts.MiddleName, names.middleName)}
              {name(texts.LastName, names.lastName)}
            </View>
            {isUpcoming && (
              <Touchable
                haptics
                onPress={() => {
                  services.report(EventNames.TRAVELERS_TAB_EDIT_CTA_PRESS, { paxIndex: index });
                  props.onChangeName();
                }}
                style={styles.edit}
                accessibilityLabel={texts.NameChange}
                testID="edit-name-touchable"
              >
                <EditIcon />
              </Touchable>
            )}
          </View>
          <TripCardDivider ellipseLeftStyle={styles.hidden} ellipseRightStyle={styles.hidden} />
          {showSpecialRequests && (
            <View style={[styles.actions, isCrowded && styles.wrapped]}>
              {travelerActions({
                passenger,
                isUpcoming,
                availability,
                hasNumber: Object.keys(numbers).length > 0,
                isEveryNumberKnown,
                allSeatsPurchased: props.allSeatsPurchased,
              }).map((action) => (
                <TravelerTile key={action.id} action={action} onPress={() => services.press(action)} />
              ))}
            </View>
          )}
          {isUpcoming && services.notice && (
            <View style={styles.notice}>
              {availability.hasFailed ? (
                <ServicesNotLoaded trip={trip} guid={guid} onRetry={services.hideNotice} />
              ) : (
                <UnAvailableService
                  description={texts.UnavailableServiceMessage.replace(
                    '{{service_name}}',
                    unavailable[services.notice],
                  )}
                  onClose={services.hideNotice}
                />
              )}
            </View>
          )}
        </>
      )}
      <FrequentFlyerModal
        key={passenger.freqFlightNo}
        {...shared}
        {...services.sheet('frequentFlyer')}
        confirmationLoader={props.confirmationLoader}
        index={index}
        activePassengerIndex={activePassengerIndex}
        airlines={uniqueAirlinesV2}
        freqFlightNoMap={numbers}
        allAirlinesFreqFlyerNoSubmitted={isEveryNumberKnown}
      />
      <SelectMealModal
        {...shared}
        {...services.sheet('meal')}
        confirmationLoader={props.confirmationLoader}
      />
      <SelectSpecialRequestModal
        {...shared}
        {...services.sheet('specialRequest')}
        confirmationLoader={props.confirmationLoader}
      />
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    card: {
      marginHorizontal: normalizeWidth(16),
      marginBottom: normalizeHeight(16),
      gap: normalizeHeight(4),
      borderWidth: 1,
      borderRadius: 4,
      borderColor: colors.SecondaryBorder,
      overflow: 'hidden',
    },
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(8),
      minHeight: 44,
      paddingHorizontal: normalizeWidth(16),
      paddingVertical: normalizeHeight(10),
      backgroundColor: colors.Gray2,
    },
    title: { flex: 1, minWidth: '45%', fontSize: 12, fontWeight: '600', color: colors.Text.Highlight },
    light: { flexShrink: 1, textAlign: 'right', fontSize: 12, fontWeight: '400', color: colors.Text.Content },
    ticket: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(6),
      paddingHorizontal: normalizeWidth(20),
      paddingTop: normalizeHeight(8),
    },
    ticketLabel: { fontSize: 12, fontWeight: '400', color: colors.Text.Unfocused },
    ticketNumber: { fontSize: 12, fontWeight: '600', color: colors.Text.Primary },
    nameLine: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(8),
      paddingLeft: normalizeWidth(20),
      paddingRight: normalizeWidth(6),
    },
    names: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: normalizeWidth(8) },
    wrapped: { flexWrap: 'wrap' },
    half: { flexBasis: '40%' },
    // As wide as the name. A long name takes the space that the others leave, or a line of its own.
    name: { flexGrow: 1, flexShrink: 1, gap: normalizeHeight(3), paddingVertical: normalizeHeight(10) },
    label: { fontSize: 11, lineHeight: 13.31, color: colors.Text.Unfocused },
    value: { fontSize: 14, lineHeight: 16.94, color: colors.Text.Content },
    edit: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
    actions: {
      flexDirection: 'row',
      gap: normalizeWidth(7),
      paddingHorizontal: normalizeWidth(12),
      paddingBottom: normalizeHeight(10),
    },
    // Hides the notches of the divider. In a browser, they would make the card scroll sideways.
    hidden: { display: 'none' },
    notice: { paddingHorizontal: normalizeWidth(16), paddingBottom: normalizeHeight(12) },
  }),
);
