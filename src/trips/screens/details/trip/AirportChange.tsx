import { StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { generateDynamicDisclaimerUrl } from '../../../../kit/links/disclaimerLinks';
import { DisclaimerUrlMap } from '../../../../kit/links/disclaimerUrlMap';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { removeExtraSpace } from '../../../../kit/text/textUtils';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getTransactionGuidFromTrip } from '../../../domain/booking/transactionGuid';
import type { TripFlight } from '../../../domain/records/confirmationTrip';
import { getFrontBookingSelector } from '../../../domain/state/tripsSelectors';
import { tripsState } from '../../../domain/state/tripsState';
import { DisclaimerLink } from '../../kit/DisclaimerLink';
import { ClockIcon } from './flightIcons';
import { getLayoverTime } from './layoverTime';

type AirportChangeProps = {
  /** Flight that arrives at the first airport. `nextFlight` departs from the other one. */
  previousFlight?: TripFlight;
  nextFlight: TripFlight;
};

/** Splits a sentence at its {{placeholders}} and replaces each of them with its part. */
const withParts = (sentence: string, parts: Readonly<Record<string, React.ReactNode>>) =>
  sentence.split(/(\{\{\w+\}\})/).map((piece) => {
    const name = /^\{\{(\w+)\}\}$/.exec(piece)?.[1];
    return name ? parts[name] : piece;
  });

export function AirportChange({ previousFlight, nextFlight }: AirportChangeProps) {
  const styles = sheet(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const from = nextFlight.sourceAirportDetails?.code ?? '';
  const strong = (key: string, text = '') => (
    <ResponsiveText key={key} style={styles.strong}>
      {text}
    </ResponsiveText>
  );
  const airport = (key: string, code = '') => (
    <ResponsiveText key={key} style={styles.airport}>
      {code}
    </ResponsiveText>
  );
  return (
    <View style={styles.box} testID="airport-change-root">
      <ClockIcon size={14} />
      <View style={styles.texts}>
        <ResponsiveText style={styles.text}>
          {texts.AirportChangeLine1.replace('{{sourceCityCode}}', from)}
          {'  '}
          {strong('wait', removeExtraSpace(getLayoverTime(nextFlight.layoverTime)))}
        </ResponsiveText>
        <ResponsiveText style={styles.text}>
          {withParts(texts.AirportChangeVisa, {
            visa: (
              <DisclaimerLink
                key="visa"
                label={texts.TransitVisa}
                url={generateDynamicDisclaimerUrl(DisclaimerUrlMap.visa_requirements)}
                guid={getTransactionGuidFromTrip(getFrontBookingSelector(tripsState()))}
                style={styles.link}
              />
            ),
            region: strong('region', previousFlight?.regionName),
          })}
        </ResponsiveText>
        <ResponsiveText style={styles.text}>
          {withParts(texts.AirportChangeTransfer, {
            from: airport('from', previousFlight?.destinationAirportDetails?.code),
            to: airport('to', from),
          })}
        </ResponsiveText>
      </View>
    </View>
  );
}

const sheet = kitThemed((colors) => {
  const text = { fontSize: 12, lineHeight: 16, color: colors.Text.Secondary } as const;
  return StyleSheet.create({
    box: {
      flexDirection: 'row',
      gap: normalizeWidth(6),
      padding: normalize(12),
      marginHorizontal: normalizeWidth(12),
      borderRadius: 8,
      backgroundColor: colors.WarningBackground,
    },
    texts: { flex: 1, gap: normalizeHeight(8) },
    text,
    strong: { ...text, fontWeight: '600' },
    airport: { ...text, fontWeight: '700', color: colors.Danger },
    link: { ...text, color: colors.Text.Link },
  });
});
