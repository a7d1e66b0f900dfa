import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../../common/ui/normalize';
import { logEvent } from '../../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../../kit/analytics/tripsEventNames';
import { Touchable } from '../../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../../kit/theme/look';
import { getAirlineMap } from '../../../../domain/booking/airlineMap';
import type { MaybeTrip, Passenger } from '../../../../domain/records/confirmationTrip';
import { getFrequentFlyerMap } from '../../../../services/optionalServices/frequentFlyerNumbers';
import { mealNames, specialRequestNames } from '../../../../services/optionalServices/serviceOptions';
import { DownIcon, UpIcon } from '../../../kit/arrows';
import { FreqFlyer } from './FreqFlyer';
import { SpecialRequestModal, type SpecialRequestModalProps } from './SpecialRequestModal';

export type PassengerServicesProps = Pick<
  SpecialRequestModalProps,
  'guid' | 'confirmationLoader' | 'showDisclaimer' | 'disable' | 'onSave'
> & {
  passenger: Passenger;
  index: number;
  tripDetails?: MaybeTrip;
  uniqueAirlines?: readonly string[];
};

/** Shows the services that a passenger requested from the airline, and a button to request more. */
export function PassengerServices({
  passenger,
  index,
  tripDetails,
  uniqueAirlines = [],
  ...props
}: PassengerServicesProps) {
  const styles = travelerStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const [isOpen, setOpen] = useState(false);
  const [onFile] = useState(() => {
    const numbers = getFrequentFlyerMap(passenger.freqFlightNo);
    return {
      meal: passenger.mealPreference ?? '',
      specialRequest: passenger.specialRequest ?? '',
      numbers,
      entries: uniqueAirlines.map((code) => ({ code, value: numbers[code] ?? '' })),
    };
  });
  const Arrow = isOpen ? UpIcon : DownIcon;
  const none = texts.MainDetailsNotAvailablePlaceholder;
  const airlineMap = getAirlineMap(tripDetails);
  const report = (event: string) => logEvent(event, { guid: props.guid }, { guid: props.guid });
  const open = () => {
    report(EventNames.SPECIAL_REQUEST_MODAL_CTA_PRESS);
    setOpen(true);
  };

  return (
    <View style={styles.section}>
      <ResponsiveText style={[styles.heading, styles.inset]}>{texts.SpecialRequest}</ResponsiveText>
      <Touchable
        haptics
        onPress={open}
        style={[styles.card, styles.inset]}
        testID={`pax${index}-special-request`}
      >
        <View style={styles.column}>
          <ResponsiveText style={styles.label}>{`${texts.Meal} / ${texts.SpecialRequest}`}</ResponsiveText>
          <ResponsiveText style={styles.value} numberOfLines={1}>
            {`${mealNames()[onFile.meal] || none} | ${specialRequestNames()[onFile.specialRequest] || none}`}
          </ResponsiveText>
        </View>
        <Arrow />
      </Touchable>
      {uniqueAirlines.length > 0 && (
        <>
          <ResponsiveText style={[styles.label, styles.inset]}>{texts.FrequentFlyer}</ResponsiveText>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
            {uniqueAirlines.map((code, place) => (
              <FreqFlyer
                key={`${code}-readable`}
                readable
                airlineCode={code}
                airlineName={airlineMap[code]}
                index={place}
                frequentFlyerValues={onFile.entries}
                freqFlightNoMap={onFile.numbers}
                placeholder={texts.FrequentFlyerPlaceholder}
                onPress={() => {
                  report(EventNames.TRAVELERS_TAB_FREQUENT_FLYER_CTA_PRESS);
                  open();
                }}
              />
            ))}
          </ScrollView>
        </>
      )}
      <SpecialRequestModal
        {...props}
        passenger={passenger}
        confirmationTrip={tripDetails}
        airlineMap={airlineMap}
        uniqueAirlines={uniqueAirlines}
        isModalVisible={isOpen}
        closeModal={() => setOpen(false)}
        testID={`pax${index}-special-request-modal`}
      />
    </View>
  );
}

const travelerStyles = kitThemed(({ Text, HighlightBackground }) =>
  StyleSheet.create({
    section: { gap: normalizeHeight(10), marginTop: normalizeHeight(14) },
    inset: { marginHorizontal: normalizeWidth(24) },
    heading: { fontSize: 14, fontWeight: '600', color: Text.Unfocused },
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: normalizeWidth(16),
      paddingVertical: normalizeHeight(12),
      borderRadius: 4,
      backgroundColor: HighlightBackground,
    },
    column: { flex: 1 },
    label: { fontSize: 11, color: Text.Unfocused },
    value: { fontSize: 14, color: Text.Primary },
    strip: { gap: normalizeWidth(10), paddingHorizontal: normalizeWidth(24) },
  }),
);
