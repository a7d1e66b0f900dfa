import { StyleSheet, View } from 'react-native';
import { screenWidth } from '../../../common/platformValues';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { generateListOfTextsAndLinks } from '../../../kit/text/parsedText';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { PaxBaggageOptions } from '../../domain/baggage/bagsByTraveller';
import { getBaggageNudgeDetails, getBaggageNudgeLabelAndUrl } from '../../domain/baggage/extraBagsNotice';
import type { BaggageItem } from '../../domain/baggage/fareBagLines';
import type { BoughtBag, TripFlight } from '../../domain/records/confirmationTrip';
import { DisclaimerLink } from '../kit/DisclaimerLink';
import { NudgeIcon } from './bagIcons';

type BaggageNudgeProps = {
  flight: TripFlight;
  /** Bags that the fare mentions, included or not. */
  includedBaggageList: readonly BaggageItem[];
  /** Bags of each passenger, on sale and bought. */
  baggageList: readonly PaxBaggageOptions[];
  purchasedBaggages: readonly BoughtBag[];
  isDomesticBooking?: boolean;
  /** Shows a strong warning as a box instead of a band across the full width. */
  avoidFullWidth?: boolean;
};

/** Notice that says which bags the fare includes, whether more can be bought, and where to find the airline's rules. */
export function BaggageNudge(props: BaggageNudgeProps) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const {
    show,
    title,
    description,
    nudgeType = 'DEFAULT',
  } = getBaggageNudgeDetails(props.purchasedBaggages, props.includedBaggageList, props.baggageList);
  if (!show || !(title || description)) return null;
  const isWarning = nudgeType !== 'DEFAULT';
  const isBand = nudgeType === 'FULL_COVERED_WARNING' && !props.avoidFullWidth;
  const flight = { ...props.flight, isDomesticBooking: props.isDomesticBooking };
  return (
    <View style={[styles.place, isBand && styles.wide]} testID="baggage-nudge">
      <View style={[styles.box, isWarning && styles.warning, isBand && styles.band]}>
        <NudgeIcon color={isWarning ? colors.Text.Warning2 : colors.Nudge.LeftBorder} />
        <View style={styles.words}>
          {Boolean(title) && <ResponsiveText style={styles.title}>{title}</ResponsiveText>}
          {Boolean(description) && (
            <ResponsiveText style={styles.text}>
              {generateListOfTextsAndLinks(description).map(({ id, type, payload }) =>
                type === 'link' ? (
                  <DisclaimerLink
                    key={id}
                    {...getBaggageNudgeLabelAndUrl(payload.placeholderText ?? '', flight)}
                    style={styles.link}
                  />
                ) : (
                  payload.text
                ),
              )}
            </ResponsiveText>
          )}
        </View>
      </View>
    </View>
  );
}

const sheet = kitThemed(({ Nudge, Text }) =>
  StyleSheet.create({
    place: { marginBottom: normalizeHeight(10) },
    wide: {
      width: screenWidth - normalizeWidth(20),
      marginLeft: -normalizeWidth(14),
      marginBottom: normalizeHeight(6),
    },
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(8),
      padding: normalizeWidth(10),
      borderWidth: 1,
      borderRadius: 8,
      borderColor: Nudge.Border,
      backgroundColor: Nudge.Background,
    },
    warning: { borderColor: Nudge.WarningBorder, backgroundColor: Nudge.Warning },
    band: { borderWidth: 0, borderRadius: 0, paddingHorizontal: normalizeWidth(14) },
    words: { flex: 1, gap: normalizeHeight(4) },
    title: { fontSize: 13, fontWeight: '700', color: Text.SecondaryHeading },
    text: { fontSize: 13, lineHeight: 18, color: Text.SecondaryHeading },
    link: { fontSize: 13, lineHeight: 18, color: Text.Link, textDecorationLine: 'underline' },
  }),
);
