import { StyleSheet, View } from 'react-native';
import { withColon } from '../../../../common/text/withColon';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { Button } from '../../../../kit/controls/Button';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getBooking } from '../../../domain/booking/getBooking';
import { getListOfCardsUsedForPayment, getPaidWithDetails } from '../../../domain/payments/paidWith';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import { getModifiedDateTime, TimeFormat } from '../../../services/frame/tripDates';
import { getInvoiceSelector } from '../../../services/invoice/invoiceSelectors';
import { useTripsSelector } from '../../../shell/store/hooks';
import { downloadInvoice } from '../../kit/downloadInvoice';
import type { TabProps } from '../detailsRecords';
import { getBookingStatus } from './bookingStatus';
import { DividerIcon } from './DividerIcon';

type BookingSummaryProps = Pick<
  TabProps,
  'guid' | 'tripDetails' | 'tripType' | 'onOpenEmailItineraryModal' | 'showSnackbar'
>;

/** Returns how the booking was paid: the name of the wallet or lender, otherwise the cards. */
function paidWith(trip: MaybeTrip, guid?: string): string[] {
  const wallet = getPaidWithDetails(trip, guid);
  if (wallet) return [wallet];
  const { CreditCardEnding } = globalThis.iLn.SelfServeResources;
  return getListOfCardsUsedForPayment(trip, guid).map((digits) => `${CreditCardEnding} ${digits.slice(-4)}`);
}

/** Top of a receipt. */
export function BookingSummary({ guid, tripDetails, tripType, ...props }: BookingSummaryProps) {
  const styles = sheet(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const invoice = useTripsSelector(getInvoiceSelector);
  const { header, label, number, Icon } = getBookingStatus(tripDetails, guid, tripType);
  const bookedOn = getModifiedDateTime(
    getBooking(tripDetails, guid).transaction?.bookedOn,
    TimeFormat.DAY_DATE_FORMAT,
  );
  const isInvoiceAvailable = Boolean(invoice?.isAvailable);
  const attributes = { invoiceAvailable: isInvoiceAvailable };

  const onDownloadInvoice = () => {
    const facts = { isInvoiceAvailable, invoiceFileName: invoice?.fileName, guid };
    logEvent(EventNames.DOWNLOAD_INVOICE_BUTTON_PRESS, facts, attributes);
    void downloadInvoice(invoice, props.showSnackbar);
  };
  const onEmailItinerary = () => {
    logEvent(EventNames.EMAIL_RECEIPT_BUTTON_PRESS, { isInvoiceAvailable, guid }, attributes);
    props.onOpenEmailItineraryModal(true);
  };
  const action = (text: string, onPress: () => void, testID: string) => (
    <Button
      type="CLEAR"
      haptics
      onPress={onPress}
      containerStyle={styles.action}
      style={styles.actionText}
      testID={testID}
    >
      {text}
    </Button>
  );

  return (
    <View style={styles.summary}>
      <Icon />
      {Boolean(header) && (
        <ResponsiveText style={styles.header} accessibilityRole="header" testID="receipt-header-text">
          {header}
        </ResponsiveText>
      )}
      <View style={styles.numbers}>
        <ResponsiveText style={styles.label}>{label}</ResponsiveText>
        <ResponsiveText style={styles.number}>{number}</ResponsiveText>
      </View>
      {Boolean(bookedOn) && (
        <ResponsiveText style={styles.fact}>
          {withColon(texts.BookedOn)} {bookedOn}
        </ResponsiveText>
      )}
      <ResponsiveText style={[styles.fact, styles.heading]}>{texts.MethodOfPayment}</ResponsiveText>
      <View style={styles.payments}>
        {paidWith(tripDetails, guid).map((line) => (
          <ResponsiveText key={line} style={styles.fact}>
            {line}
          </ResponsiveText>
        ))}
      </View>
      {isInvoiceAvailable && (
        <View style={styles.actions}>
          {action(texts.ReceiptDownload, onDownloadInvoice, 'download-invoice-button')}
          {action(texts.ReceiptEmail, onEmailItinerary, 'email-receipt-button')}
        </View>
      )}
      <DividerIcon />
    </View>
  );
}

const sheet = kitThemed((colors) => {
  const fact = { fontSize: 14, color: colors.Text.Tertiary, textAlign: 'center' } as const;
  return StyleSheet.create({
    summary: {
      alignItems: 'center',
      gap: normalizeHeight(6),
      paddingTop: normalizeHeight(12),
      paddingBottom: normalizeHeight(4),
    },
    header: { fontSize: 15, fontWeight: '400', marginTop: normalizeHeight(10), color: colors.Text.Primary },
    numbers: { alignItems: 'center', gap: normalizeHeight(4) },
    label: { fontSize: 14, fontWeight: '600', color: colors.Text.Primary },
    number: { fontSize: 18, fontWeight: '700', color: colors.Text.Primary },
    fact,
    heading: { ...fact, fontWeight: '700' },
    payments: { gap: normalizeHeight(3) },
    actions: {
      flexDirection: 'row',
      gap: normalizeWidth(12),
      paddingVertical: normalizeHeight(10),
    },
    action: {
      minHeight: 44,
      minWidth: normalizeWidth(110),
      paddingHorizontal: normalizeWidth(16),
      borderRadius: 4,
      backgroundColor: colors.HighlightBackground,
    },
    actionText: {
      fontSize: Math.max(13, normalizeHeight(14)),
      lineHeight: normalizeHeight(20),
      fontWeight: '600',
      color: colors.Primary,
    },
  });
});
