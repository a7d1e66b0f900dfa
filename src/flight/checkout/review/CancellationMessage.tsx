import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../common/ui/colors';
import { Mark } from '../../../common/ui/Mark';
import { PressArea } from '../../../common/ui/PressArea';
import { Sheet } from '../../../common/ui/Sheet';
import { useAppSelector } from '../../store/hooks';
import { selectContract, selectPayment } from '../../store/payment/paymentSelectors';
import { isGoldOrPlatinumUser, selectUser } from '../../store/session';
import { PageLink, upperFirst } from '../../ui/PageLink';
import { PricePromiseLink } from '../price/panel/TotalRows';

const texts = () => globalThis.iLn.PaymentResources;
const isAmerican = () => globalThis.appSettings.pixelCulture === 'en-US';
const SHEET_GONE_MS = 200;

/**
 * Keyed by the status in the store: that of the payment service, with "NudgesPriceAnd" in front if other travellers
 * have paid more.
 */
const notices: Readonly<Record<string, { isGoodPrice?: boolean; hours: 24 | 4; testID: string }>> = {
  NudgesPriceAnd24CancellationAndDVL: { isGoodPrice: true, hours: 24, testID: '24HourClick1' },
  '24CancellationAndDVL': { hours: 24, testID: '24HourClick2' },
  NudgesPriceAnd4HoursCancellation: { isGoodPrice: true, hours: 4, testID: 'np_4hours' },
  '4HoursCancellation': { hours: 4, testID: '4hours' },
};

type TermsProps = { hours: 24 | 4; isMember: boolean; onClose: () => void };

/** Explains until when a trip can be cancelled, and whether the agency charges a fee for it. */
function Terms({ hours, isMember, onClose }: TermsProps) {
  const styles = sheet(useColors());
  const all = texts();
  const openFees = (address?: string, title?: string) => {
    onClose();
    setTimeout(() => globalThis.openURL?.(address, title), SHEET_GONE_MS);
  };
  const withFeeLink = (before: string, after: string) => (
    <Text style={styles.text}>
      {before}
      <PageLink
        text={all.AFee}
        address={globalThis.torvikSetting.LinkSettings.PostTicketingFeesUrl}
        title={upperFirst(all.PostTicketingFees)}
        open={openFees}
      />
      {after}
    </Text>
  );
  const plain = (text: string) => <Text style={styles.text}>{text}</Text>;
  const hasFeeLink = !isMember && isAmerican();

  const dayTerms = () => {
    if (hasFeeLink)
      return withFeeLink(`${all.FreeCancelationToolTipMsgPrefix} `, all.FreeCancelationToolTipMsgSuffix);
    return plain(isMember ? all.CancelationMsgForGoldOrPlatinumUser : all.FreeCancelationToolTipMsg);
  };
  const hourTerms = () => {
    const first = hasFeeLink
      ? withFeeLink(all.DayCancellationMessage1Prefix, all.DayCancellationMessage1Suffix)
      : plain(isMember ? all.DayCancellationMessage : all.DayCancellationMessage1);
    const others = [all.DayCancellationMessage2, all.DayCancellationMessage3, all.DayCancellationMessage4];
    return [first, ...others.map(plain)].map((line, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change their order
      <View key={index} style={styles.line}>
        <Text style={styles.text}>•</Text>
        <View style={styles.fill}>{line}</View>
      </View>
    ));
  };
  const dayTitle = isMember ? all.GoldorPlatinumUserMsg : all.DayCancellation;
  return (
    <Sheet
      title={hours === 24 ? dayTitle : upperFirst(all.FourHoursCancellation)}
      place="middle"
      onRequestClose={onClose}
    >
      <View style={styles.terms}>
        {hours === 24 ? dayTerms() : hourTerms()}
        <PressArea onPress={onClose} style={styles.ok}>
          <Text style={styles.okText}>{all.CloseTerms}</Text>
        </PressArea>
      </View>
    </Sheet>
  );
}

/** Shows the price promise and the cancellation period, if the fare has them. */
export function RenderDVLAndCancellationMessage() {
  const colors = useColors();
  const styles = sheet(colors);
  const status = useAppSelector((state) => selectPayment(state).CancellationAndDVLStatus);
  const isOpaque = useAppSelector((state) => Boolean(selectContract(state)?.IsAAOpaque));
  const user = useAppSelector(selectUser);
  const [isOpen, setOpen] = useState(false);
  const notice = notices[status];
  if (!notice || isOpaque) return null;

  const all = texts();
  const isMember = isGoldOrPlatinumUser(user, all);
  const { isGoodPrice, hours, testID } = notice;
  const open = () => setOpen(true);
  const promise = (
    <>
      <Text>
        {isGoodPrice ? `${all.GreatJob} ${all.ThisFlight} ${all.AndComesWithOur} ` : `${all.Book_now} `}
      </Text>
      <PricePromiseLink testID="renderDvlClick" />
      <Text>{` ${all.and} ${isMember ? all.GoldOrPlatinum24Cancellation : all.Cancellation24}`}</Text>
    </>
  );
  return (
    <View style={styles.bar}>
      <Mark name="tick" size={20} color={colors.success} />
      <Text style={styles.green}>
        {hours === 24 ? promise : `${all.Book_now} ${all.FourHoursCancellation} `}
        {hours === 4 && isGoodPrice && (
          <Text accessibilityRole="button" style={styles.link} onPress={open} testID={testID}>
            {globalThis.iLn.ListingResources.Learn}
          </Text>
        )}
      </Text>
      {!(hours === 4 && isGoodPrice) && (
        <PressArea
          onPress={open}
          style={styles.more}
          accessibilityLabel={all.MoreOnCancellation}
          testID={testID}
        >
          <Mark name="info" size={18} color={colors.success} />
        </PressArea>
      )}
      {isOpen && <Terms hours={hours} isMember={isMember} onClose={() => setOpen(false)} />}
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingLeft: 12,
      minHeight: 48,
      backgroundColor: colors.successGround,
    },
    green: { flex: 1, paddingVertical: 8, fontSize: 13, lineHeight: 18, color: colors.success },
    link: { textDecorationLine: 'underline' },
    more: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    terms: { padding: 16, gap: 8 },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
    line: { flexDirection: 'row', gap: 8 },
    fill: { flex: 1 },
    ok: {
      alignSelf: 'flex-end',
      minWidth: 44,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
    },
    okText: { fontSize: 15, fontWeight: 'bold', color: colors.link },
  }),
);
