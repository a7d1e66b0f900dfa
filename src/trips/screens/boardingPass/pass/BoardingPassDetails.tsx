import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { AirlineLogo } from '../../../../common/ui/AirlineLogo';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import type { PassWithFlight } from '../../../domain/boardingPass/passes';
import { getFlights } from '../../../domain/booking/tripFlights';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import { dispatchTrips } from '../../../domain/state/tripsState';
import { updateBoardingPassPage } from '../../../services/boardingPass/boardingPassActions';
import { DashedLine } from '../../details/trip/flightIcons';
import { DownIcon, UpIcon } from '../../kit/arrows';
import { writeName } from '../../kit/nameParts';
import type { ShowSnackbar } from '../../kit/snackbar/withSnackbarWrapper';
import type { PassLog } from '../passLog';
import { boardingPassDetailsStyles } from './boardingPassDetailsStyles';
import { FlightInfo, logoCode, passTime } from './FlightInfo';
import { PassButtons } from './PassButtons';
import { PassCode } from './PassCode';
import { PassengerSelectorModal, type PassPassenger } from './PassengerSelectorModal';
import { PdfViewer } from './PdfViewer';
import { usePassFiles } from './usePassFiles';

export type BoardingPassDetailsProps = {
  leg?: PassWithFlight;
  /** Index of the current page in the tab. If there is no pass, the previous page is shown. */
  page: number;
  guid: string;
  transactionId?: string | number;
  passengers: readonly PassPassenger[];
  tripDetails: MaybeTrip;
  isNewer: boolean;
  fromNotification?: boolean;
  log: PassLog;
  onChangePassenger: (passengerId?: string, origin?: string, destination?: string) => void;
  showSnackbar?: ShowSnackbar;
};

const NOTHING = '---';

function Times({ leg }: { leg: PassWithFlight }) {
  const styles = boardingPassDetailsStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const isCrowded = useIsCrowded();
  const times = [
    [texts.BoardingTime, leg.boardingTime],
    [texts.DepartTime, leg.departureDateTime || leg.departureTime],
    [texts.ArrivalTime, leg.arrivalDateTime || leg.arrivalTime],
  ] as const;
  return (
    <View style={styles.times}>
      {times.map(([label, time]) => (
        <View key={label} style={[styles.time, isCrowded && styles.wide]} accessible>
          <ResponsiveText style={styles.label}>{label}</ResponsiveText>
          <ResponsiveText style={styles.value}>{passTime(time) || NOTHING}</ResponsiveText>
        </View>
      ))}
    </View>
  );
}

export function BoardingPassDetails({ leg, isNewer, log, guid, ...props }: BoardingPassDetailsProps) {
  const styles = boardingPassDetailsStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const [isSelecting, setSelecting] = useState(false);
  const { page, transactionId, tripDetails, showSnackbar } = props;
  const files = usePassFiles({
    passengerLegId: leg?.passengerLegId,
    transactionId,
    guid,
    log,
    showSnackbar,
  });
  const hasLeg = Boolean(leg);
  // biome-ignore lint/correctness/useExhaustiveDependencies: goes back one page each time the current pass disappears
  useEffect(() => {
    if (!hasLeg && page > 0) dispatchTrips(updateBoardingPassPage(page - 1));
  }, [hasLeg]);
  if (!leg) return <PassCode />;

  const reference = leg.airlinePNR || getFlights(tripDetails)[0]?.airlinePNR;
  const name = writeName(leg.name, leg.lastName);
  const togglePassengerModal = () => setSelecting(!isSelecting);
  const onSelectPassenger = (passengerId?: string) => {
    const { departureAirport, arrivalAirport } = leg;
    const values = {
      passengerId,
      originAirportCode: departureAirport,
      destinationAirportCode: arrivalAirport,
      guid,
    };
    log('SELECT_PASSENGER_PRESS', values);
    props.onChangePassenger(passengerId, departureAirport, arrivalAirport);
    togglePassengerModal();
  };

  return (
    <View style={styles.root} testID="boarding-pass-details-root">
      {isNewer ? (
        <ResponsiveText style={styles.reference}>
          {texts.BoardingPassConfirmationNumberLabel} -{' '}
          <ResponsiveText style={styles.strong}>{reference}</ResponsiveText>
        </ResponsiveText>
      ) : (
        <View style={styles.airline}>
          <AirlineLogo code={logoCode(leg)} style={styles.logo} />
          <ResponsiveText style={styles.carrier}>{leg.carrierName}</ResponsiveText>
          <ResponsiveText style={styles.value}>
            {texts.Flight} {leg.flightNumber}
          </ResponsiveText>
        </View>
      )}
      <View style={styles.people}>
        <Touchable
          haptics
          onPress={togglePassengerModal}
          accessibilityHint={texts.SelectPassengerLabel}
          aria-expanded={isSelecting}
          style={styles.passenger}
          testID="passenger-toggle-touchable"
        >
          <View style={styles.passengerTexts}>
            <ResponsiveText style={styles.name}>{name}</ResponsiveText>
            {!isNewer && (
              <ResponsiveText style={styles.label}>
                {texts.PNR} <ResponsiveText style={styles.strong}>{reference}</ResponsiveText>
              </ResponsiveText>
            )}
          </View>
          {isSelecting ? <UpIcon /> : <DownIcon />}
        </Touchable>
        <View style={styles.seat} accessible>
          <ResponsiveText style={styles.label}>{texts.Seat}</ResponsiveText>
          <ResponsiveText style={styles.name}>{leg.seatNumber || NOTHING}</ResponsiveText>
        </View>
      </View>
      <FlightInfo leg={leg} isNewer={isNewer} />
      <DashedLine />
      <Times leg={leg} />
      <DashedLine />
      <PassCode passengerLegId={leg.passengerLegId} transactionId={transactionId} />
      <PassButtons files={files} isNewer={isNewer} />
      <PassengerSelectorModal
        passengers={props.passengers}
        activePassengerId={leg.passengerId}
        visible={isSelecting}
        closeModal={() => setSelecting(false)}
        onSelectPassenger={onSelectPassenger}
      />
      <PdfViewer {...files.viewer} />
    </View>
  );
}
