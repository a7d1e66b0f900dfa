import { StyleSheet, Text, View } from 'react-native';
import { CANADIAN_PORTAL } from '../../../common/tables/portals';
import { withFullStop } from '../../../common/text/language';
import { writeDays } from '../../../common/time/moments';
import { Mark } from '../../../common/ui/Mark';
import { Currency } from '../../ui/Currency';
import { CustomPopover } from '../../ui/CustomPopover';
import { InfoText } from './Info';
import { listingStyles } from './listingStyles';

type AlternateMessageProps = {
  /** True if the fare is already chosen. */
  isPayment?: boolean;
  savingAmount?: number;
  alternateMsgType?: string;
  alternateDate?: string;
  nearByMessage?: string;
  IsBorderCity?: boolean;
};

type Message = { title: string; amount?: number; message?: string };
type Texts = typeof globalThis.iLn.ListingResources;
type Writer = (props: AlternateMessageProps, texts: Texts) => Message;

/** Returns a function that writes what the fare saves, worded for a fare that is offered or already chosen. */
const saving =
  (
    offered: (props: AlternateMessageProps, texts: Texts) => string,
    chosen: keyof Texts,
    without?: keyof Texts,
  ): Writer =>
  (props, texts) => {
    const { isPayment, savingAmount = -1 } = props;
    if (isPayment && savingAmount >= 0) {
      return { title: texts.YouSaved, amount: savingAmount, message: texts[chosen] };
    }
    if (isPayment && without) return { title: texts[without] };
    return { title: texts.Save, amount: savingAmount, message: offered(props, texts) };
  };

function countryMessage(_: AlternateMessageProps, texts: Texts): string {
  const country = globalThis.PORTAL_ID === CANADIAN_PORTAL ? texts.US : texts.Canadian;
  return texts.BorderCityCountryMsg.replace('#Country#', () => country) || texts.CanadianMsg;
}

const writers: Record<string, Writer> = {
  ALTERNATENEARBY: saving((_, texts) => texts.AlternateNearByMessage, 'SelectAlternateNearBy'),
  NEARYBYALTERNATE: saving((_, texts) => texts.AlternateMessage, 'SelectingFlexibleDate'),
  SELECTINGNEARBY: saving(({ nearByMessage }, texts) => nearByMessage || texts.NearbyMsg, 'SelectNearBy'),
  NEARBYCANADIAN: saving(countryMessage, 'SelectingCanadianNearBy', 'NearbyPaymentMsg'),
  NEARBY: ({ alternateDate }, texts) => ({
    title: texts.AlternateDatesNearbyAirport,
    message: `${withFullStop(writeDays(alternateDate))}\n${texts.AltNearbyPaymentMsg}`,
  }),
  NEARBYAIRPORT: ({ IsBorderCity }, texts) => ({
    title: IsBorderCity ? texts.nearbyUSairportHeaderMgs.replace(/[\r\n]/g, '') : texts.NearbyPaymentMsg,
  }),
  ALTERNATEDATE: ({ alternateDate }, texts) => ({
    title: texts.alternateDateMessage,
    message: writeDays(alternateDate),
  }),
};

/** Parts of an explanation: beginning, name in bold, rest of the sentence, second paragraph. */
type Explanation = [string, string, string, string];

function explain(type: string, IsBorderCity: boolean | undefined, texts: Texts): Explanation {
  if (IsBorderCity) return [texts.BorderCityTooltipMsg1, '', '', texts.BorderCityTooltipMsg2];
  if (['SELECTINGNEARBY', 'NEARBYAIRPORT', 'NEARBYCANADIAN'].includes(type)) {
    const { GreenTooltipMsgNearby1, GreenbarTooltipNearby } = texts;
    const { GreenbarTooltipMsgNearby2, GreenbarTooltipMsgNearby3 } = texts;
    return [
      GreenTooltipMsgNearby1,
      GreenbarTooltipNearby,
      GreenbarTooltipMsgNearby2,
      GreenbarTooltipMsgNearby3,
    ];
  }
  if (['ALTERNATEDATE', 'NEARYBYALTERNATE'].includes(type)) {
    const { GreenTooltipMsg1, GreenbarTooltipAlternate, GreenbarTooltipMsg2, GreenbarTooltipMsg3 } = texts;
    return [GreenTooltipMsg1, GreenbarTooltipAlternate, GreenbarTooltipMsg2, GreenbarTooltipMsg3];
  }
  const { GreenTooltipMsgAltNearby1, GreenbarTooltipAlternateNearby } = texts;
  const { GreenbarTooltipMsgAltNearby2, GreenbarTooltipMsgAltNearby3 } = texts;
  return [
    GreenTooltipMsgAltNearby1,
    GreenbarTooltipAlternateNearby,
    GreenbarTooltipMsgAltNearby2,
    GreenbarTooltipMsgAltNearby3,
  ];
}

/** Green bar that says why a fare differs from the search, and what that saves. */
export function AlternateMessage(props: AlternateMessageProps) {
  const { alternateMsgType: type = '', isPayment, alternateDate, IsBorderCity } = props;
  const texts = globalThis.iLn.ListingResources;
  if (!Object.hasOwn(writers, type)) return null;
  if (type === 'ALTERNATEDATE' && isPayment) {
    return (
      <View style={listingStyles.contractGreenHeader}>
        <Text style={[styles.text, styles.bold]}>
          {`${texts.AlternateDates} ${withFullStop(writeDays(alternateDate))} ${texts.AlternatePaymentMsg}`}
        </Text>
      </View>
    );
  }

  const { title, amount = 0, message } = writers[type]!(props, texts);
  const [start, name, end, advice] = explain(type, IsBorderCity, texts);
  return (
    <View style={listingStyles.contractGreenHeader}>
      <CustomPopover
        popoverStyle={styles.link}
        popoverLink={
          <>
            <Text style={[styles.text, styles.bold]}>{title}</Text>
            {amount > 0 && (
              <View style={styles.amount}>
                <Currency
                  amount={amount}
                  currencySize={12}
                  currencySupSize={9}
                  currencyColor="white"
                  currencyBold
                />
              </View>
            )}
            {Boolean(message) && <Text style={styles.text}>{` ${message}`}</Text>}
          </>
        }
        popoverIcon={
          <View style={styles.sign}>
            <Mark name="info" size={14} color="white" />
          </View>
        }
        popoverContent={
          <View style={styles.explanation}>
            <InfoText style={styles.small}>
              {`${start} `}
              <Text style={styles.bold}>{name}</Text>
              {end && ` ${end}`}
            </InfoText>
            <InfoText style={styles.small}>{advice}</InfoText>
          </View>
        }
      />
    </View>
  );
}

export default AlternateMessage;

const styles = StyleSheet.create({
  link: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  text: { fontSize: 12, lineHeight: 18, color: 'white' },
  bold: { fontWeight: 'bold' },
  amount: { marginHorizontal: 4 },
  sign: { marginHorizontal: 4 },
  explanation: { paddingLeft: 12, gap: 8 },
  small: { fontSize: 12, lineHeight: 16 },
});
