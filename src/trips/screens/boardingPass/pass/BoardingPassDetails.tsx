import { useEffect, useState } from 'react';
import { Image, View } from 'react-native';
import { isIOS } from '../../../../common/platformValues';
import { toCamelCase } from '../../../../common/toCamelCase';
import { AirlineLogo } from '../../../../common/ui/AirlineLogo';
import { Button } from '../../../../kit/controls/Button';
import { Touchable } from '../../../../kit/controls/Touchable';
import { Loader } from '../../../../kit/pictures/LoadingScreen';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import type { PassWithFlight } from '../../../domain/boardingPass/passes';
import { getFlights } from '../../../domain/booking/tripFlights';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import { dispatchTrips } from '../../../domain/state/tripsState';
import { updateBoardingPassPage } from '../../../services/boardingPass/boardingPassActions';
import { DashedLine } from '../../details/trip/flightIcons';
import { DownIcon, UpIcon } from '../../kit/arrows';
import type { ShowSnackbar } from '../../kit/snackbar/withSnackbarWrapper';
import type { PassLog } from '../passLog';
import { boardingPassDetailsStyles } from './boardingPassDetailsStyles';
import { FlightInfo, logoCode, passTime } from './FlightInfo';
import { PassengerSelectorModal, type PassPassenger } from './PassengerSelectorModal';
import { PdfViewer } from './PdfViewer';
import { usePassCode, usePassFiles } from './usePassFiles';

export type BoardingPassDetailsProps = {
  leg?: PassWithFlight;
  /** Of the pages of the tab. Without a pass the one before comes back. */
  page: number;
  guid: string;
  transactionId?: string | number;
  passengers: readonly PassPassenger[];
  tripDetails: MaybeTrip;
  isV2: boolean;
  fromNotification?: boolean;
  log: PassLog;
  onChangePassenger: (passengerId?: string, origin?: string, destination?: string) => void;
  showSnackbar?: ShowSnackbar;
};

const NOTHING = '---';

type PartProps = Pick<BoardingPassDetailsProps, 'leg' | 'transactionId'>;

function Code({ leg, transactionId }: PartProps) {
  const styles = boardingPassDetailsStyles(useKitColors());
  const { BoardingPassCode, BoardingPassCodeFailed, DefaultFallbackReload } =
    globalThis.iLn.SelfServeResources;
  const { code, state, retry } = usePassCode({ passengerLegId: leg?.passengerLegId, transactionId });
  if (!leg) return <View style={[styles.code, styles.emptyCode]} />;
  if (state === 'failed')
    return (
      <View style={[styles.code, styles.emptyCode]}>
        <ResponsiveText style={styles.codeText}>{BoardingPassCodeFailed}</ResponsiveText>
        <Button type="CLEAR" onPress={retry} testID="boarding-pass-code-reload">
          {DefaultFallbackReload}
        </Button>
      </View>
    );
  if (state === 'loading' || !code)
    return (
      <View style={[styles.code, styles.emptyCode]}>
        <Loader backgroundColor="transparent" />
      </View>
    );
  return (
    <View style={styles.code}>
      <Image
        source={{ uri: code.uri }}
        resizeMode="contain"
        style={[styles.codeImage, { aspectRatio: code.ratio ?? 1 }]}
        accessibilityRole="image"
        accessibilityLabel={BoardingPassCode}
        testID="boarding-pass-code"
      />
    </View>
  );
}

function Times({ leg }: { leg: PassWithFlight }) {
  const styles = boardingPassDetailsStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const times = [
    [texts.BoardingTime, leg.boardingTime],
    [texts.DepartTime, leg.departureDateTime || leg.departureTime],
    [texts.ArrivalTime, leg.arrivalDateTime || leg.arrivalTime],
  ] as const;
  return (
    <View style={styles.times}>
      {times.map(([label, time]) => (
        <View key={label} style={styles.time} accessible>
          <ResponsiveText style={styles.label}>{label}</ResponsiveText>
          <ResponsiveText style={styles.value}>{passTime(time) || NOTHING}</ResponsiveText>
        </View>
      ))}
    </View>
  );
}

/** One boarding pass: whose it is, for which flight, its code, and its file to keep. */
export function BoardingPassDetails({ leg, isV2, log, guid, ...props }: BoardingPassDetailsProps) {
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: one step back for each pass that is gone
  useEffect(() => {
    if (!hasLeg && page > 0) dispatchTrips(updateBoardingPassPage(page - 1));
  }, [hasLeg]);
  if (!leg) return <Code />;

  const reference = leg.airlinePNR || getFlights(tripDetails)[0]?.airlinePNR;
  const name = toCamelCase(`${leg.name ?? ''} ${leg.lastName ?? ''}`.trim());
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
    setSelecting(false);
  };

  return (
    <View style={styles.root} testID="boarding-pass-details-root">
      {isV2 ? (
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
          onPress={() => setSelecting(!isSelecting)}
          accessibilityLabel={`${texts.SelectPassengerLabel}: ${name}`}
          aria-expanded={isSelecting}
          style={styles.passenger}
          testID="passenger-toggle-touchable"
        >
          <View style={styles.passengerTexts}>
            <ResponsiveText style={styles.name}>{name}</ResponsiveText>
            {!isV2 && (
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
      <FlightInfo leg={leg} isV2={isV2} />
      <DashedLine />
      <Times leg={leg} />
      <DashedLine />
      <Code leg={leg} transactionId={transactionId} />
      {isV2 ? (
        <View style={styles.buttons}>
          {isIOS && (
            <Button
              type="OUTLINE"
              haptics
              loader={files.isBusy('wallet')}
              onPress={files.onAddToWallet}
              containerStyle={styles.button}
              testID="boarding-pass-add-to-wallet"
            >
              {texts.AddToAppleWallet}
            </Button>
          )}
          <Button
            type="PRIMARY"
            haptics
            loader={files.isBusy('view', 'download')}
            onPress={files.onBoardingPassDownloadAndView}
            containerStyle={styles.button}
            testID="boarding-pass-view-and-download-button"
          >
            {texts.BoardingPassViewAndDownload}
          </Button>
        </View>
      ) : (
        <>
          <View style={styles.buttons}>
            <Button
              type="OUTLINE"
              haptics
              loader={files.isBusy('view')}
              onPress={files.onBoardingPassView}
              containerStyle={styles.button}
              testID="boarding-pass-view-button"
            >
              {texts.View}
            </Button>
            <Button
              type="PRIMARY"
              haptics
              loader={files.isBusy('download')}
              onPress={files.onBoardingPassDownload}
              containerStyle={styles.button}
              testID="boarding-pass-download-button"
            >
              {texts.ReceiptDownload}
            </Button>
          </View>
          {isIOS && (
            <Touchable
              haptics
              onPress={files.onAddToWallet}
              style={styles.wallet}
              testID="boarding-pass-addtowallet-touchable"
            >
              <ResponsiveText style={styles.walletText}>{texts.AddToAppleWallet}</ResponsiveText>
              <View style={styles.walletLoader}>
                {files.isBusy('wallet') && <Loader size="small" backgroundColor="transparent" />}
              </View>
            </Touchable>
          )}
        </>
      )}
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
