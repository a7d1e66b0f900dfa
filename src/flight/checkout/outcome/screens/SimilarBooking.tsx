import { Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useColors } from '../../../../common/ui/colors';
import { Sheet } from '../../../../common/ui/Sheet';
import type { FlightThunk } from '../../../store';
import { useAppDispatch } from '../../../store/hooks';
import { openEarlierBooking } from '../waitRedirections';
import { MidScreenButton } from './MidScreenButton';
import { midScreenStyles } from './midScreenStyles';

type SimilarBookingProps = {
  rebook: (type: number) => FlightThunk<Promise<void>>;
  rejectRebook: (type: number) => FlightThunk;
  similarBookingUrl: string | null;
};

const SIMILAR = 3;

const Tickets = ({ color }: { color: string }) => (
  <Svg width={75} height={50} viewBox="0 0 75 50" aria-hidden>
    <Path
      d="M16 8H69V17A5 5 0 0 0 69 27V36H62M6 14H59V23A5 5 0 0 0 59 33V42H6V33A5 5 0 0 0 6 23ZM44 14V42"
      stroke={color}
      strokeWidth={2.5}
      strokeLinejoin="round"
      fill="none"
    />
  </Svg>
);

const oneLine = (text: string) => text.replace('<br />', ' ');

/** The traveller can view the earlier booking, book anyway, call an agent or cancel. */
export function SimilarBooking({ rebook, rejectRebook, similarBookingUrl }: SimilarBookingProps) {
  const dispatch = useAppDispatch();
  const colors = useColors();
  const styles = midScreenStyles(colors);
  const texts = globalThis.iLn.PaymentResources;
  const close = () => dispatch(rejectRebook(SIMILAR));
  const phone = globalThis.appSettings.dynamicPhoneNumber;
  return (
    <Sheet place="middle" title={texts.SimilarBooking} onRequestClose={close} testID="similarBooking">
      <View style={styles.body}>
        <View style={styles.drawing}>
          <Tickets color={colors.link} />
        </View>
        <Text style={[styles.text, styles.centred]}>{oneLine(texts.SimilarBookingMsg)}</Text>
        <MidScreenButton
          label={texts.ViewExisting}
          onPress={() => openEarlierBooking(similarBookingUrl)}
          testID="openConfirmationOnClick"
        />
        <MidScreenButton
          label={texts.ContinueNewBooking}
          onPress={() => void dispatch(rebook(SIMILAR))}
          isSecondary
          testID="dispatchRebookOnClick"
        />
        <View style={styles.rule} />
        <Text style={styles.soft}>{oneLine(texts.SimilarBookingMsg1)}</Text>
        <MidScreenButton
          label={texts.TalkAgent}
          onPress={() => globalThis.openLink?.(`tel:${phone}`)}
          isSecondary
          testID="openUrlDynamicNumber"
        />
      </View>
    </Sheet>
  );
}
