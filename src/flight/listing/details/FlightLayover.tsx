import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { withColon } from '../../../common/text/withColon';
import { writeDuration } from '../../../common/time/moments';
import { useColors } from '../../../common/ui/colors';
import type { ContractFlight } from '../../store/types';
import { Drawing, type DrawingName } from '../../ui/fareDrawings';
import { Info, InfoText } from '../cards/Info';
import { listingStyles } from '../cards/listingStyles';
import { ONLY_DAYS } from '../cards/opaqueFares';
import { getBaggageAlertMsg, getTransitVisaMessage } from './layoverTexts';

type FlightLayoverProps = {
  /** The flight that lands at the layover. `nextFlight` leaves from there. */
  flight: ContractFlight;
  nextFlight: ContractFlight;
  IsBrevassaGuarantee?: boolean;
  OpaqueType: number;
};

const AlertLine = ({ icon, children }: { icon: DrawingName; children: ReactNode }) => (
  <View style={styles.line}>
    <Drawing name={icon} size={14} color={listingStyles.alertRedMsg.color} />
    {children}
  </View>
);

function TransitVisa({ flight }: { flight: ContractFlight }) {
  const text = getTransitVisaMessage(flight);
  if (!text) return null;
  const { TransitVisa: title } = globalThis.iLn.ListingResources;
  return (
    <AlertLine icon="passport">
      <Text style={[styles.text, styles.shrinks, listingStyles.alertRedMsg]}>
        {text[0]}
        <Text
          style={styles.underlined}
          accessibilityRole="link"
          onPress={() => globalThis.openURL?.(flight.cibtvisasLink, title)}
        >
          {title}
        </Text>
        {text[1]}
      </Text>
    </AlertLine>
  );
}

/** Alert about the next flight: bags to collect or, if there are none, a visa to check. */
function ConnectionAlert({ nextFlight }: { nextFlight: ContractFlight }) {
  const colors = useColors();
  const texts = globalThis.iLn.ListingResources;
  const link = (text: string) => <Text style={[styles.text, listingStyles.alertRedMsg]}>{text}</Text>;
  if (nextFlight.IsBaggageAlert || nextFlight.IsBaggageAlertSRI) {
    return (
      <AlertLine icon="bag">
        <Info link={link(texts.BaggageAlert)}>
          <InfoText>
            <Text style={styles.bold}>{texts.BaggageAlert}</Text>
            {` ${getBaggageAlertMsg(nextFlight.BaggageAlertText, texts.BaggageAlertMsg)}`}
          </InfoText>
        </Info>
      </AlertLine>
    );
  }
  const { DepartureAirport, DepartureAirportName = DepartureAirport, DepartureCountryName } = nextFlight;
  const place = [DepartureAirportName, DepartureCountryName].filter(Boolean).join(', ');
  const { VisaServiceUrl } = globalThis.torvikSetting.LinkSettings;
  return (
    <AlertLine icon="bag">
      <Info link={link(texts.TransitVisaAlert)}>
        {(closeThen) => (
          <>
            <InfoText style={styles.bold}>{texts.VisaAlert}</InfoText>
            <InfoText>{`${texts.NeedTransitVisa} ${place}.`}</InfoText>
            <Text
              style={[styles.link, { color: colors.link }]}
              accessibilityRole="link"
              onPress={() => closeThen(() => globalThis.openURL?.(VisaServiceUrl, texts.VerifyVisaStatus))}
            >
              {texts.VerifyVisaStatus}
            </Text>
          </>
        )}
      </Info>
    </AlertLine>
  );
}

const Protection = () => {
  const { ZentaroProtection, AssistConnectingFlights, LearnMore } = globalThis.iLn.ListingResources;
  const { text: color } = useColors();
  return (
    <View>
      <View style={styles.line}>
        <Drawing name="shield" size={14} color={color} />
        <Text style={[styles.text, styles.bold, { color }]}>{ZentaroProtection}</Text>
      </View>
      <Text style={[styles.text, { color }]}>{`${AssistConnectingFlights} ${LearnMore}`}</Text>
    </View>
  );
};

export function FlightLayover({ flight, nextFlight, IsBrevassaGuarantee, OpaqueType }: FlightLayoverProps) {
  const colors = useColors();
  const texts = globalThis.iLn.ListingResources;
  const hasAlert =
    nextFlight.IsShowVisaSRI || nextFlight.IsBaggageAlert || nextFlight.IsBaggageAlertSRI || false;
  return (
    <View style={styles.layover} testID="layover">
      <View style={listingStyles.flightLayoverLine} />
      <View style={[listingStyles.flightLayover, { backgroundColor: colors.page }]}>
        <View style={styles.line}>
          <Drawing name="clock" size={12} color={colors.textSoft} style={listingStyles.timeStopIcon2} />
          <Text style={[styles.text, { color: colors.text }]}>
            {flight.IsTechnicalStop ? `${texts.ShortLanding} ` : ` ${withColon(texts.Layover)} `}
            {flight.ArrivalAirport}
            {OpaqueType !== ONLY_DAYS && Boolean(flight.Layover) && (
              <Text style={styles.bold}>{` - ${writeDuration(flight.Layover)}`}</Text>
            )}
          </Text>
        </View>
        <TransitVisa flight={flight} />
        {flight.IsAirportChange && (
          <Text style={[styles.text, listingStyles.connectingText, listingStyles.connectingAirport]}>
            {`${texts.ConnectingAirport} `}
            <Text style={styles.bold}>{nextFlight.DepartureAirport}</Text>
          </Text>
        )}
        {hasAlert && <ConnectionAlert nextFlight={nextFlight} />}
        {hasAlert && IsBrevassaGuarantee && <Protection />}
      </View>
    </View>
  );
}

export default FlightLayover;

const styles = StyleSheet.create({
  layover: { justifyContent: 'center', marginTop: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { fontSize: 12, lineHeight: 18 },
  shrinks: { flexShrink: 1 },
  bold: { fontWeight: 'bold' },
  underlined: { textDecorationLine: 'underline' },
  link: { fontSize: 14, lineHeight: 24, textDecorationLine: 'underline' },
});
