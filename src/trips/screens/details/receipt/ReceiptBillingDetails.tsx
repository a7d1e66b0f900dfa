import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { Disclaimer } from '../../kit/Disclaimer';
import type { TabProps } from '../detailsRecords';
import { getTaxesAndFeesGroups } from '../disclaimers/disclaimerGroups';
import { DividerIcon } from './DividerIcon';
import { getNoteValues, getReceiptCurrency, isCurrencyChanged, receiptGroups } from './receiptCurrency';
import { getReceiptNote, hasResortFeeNote } from './receiptNotes';
import { Transaction } from './Transaction';

export type ReceiptBillingDetailsProps = Pick<
  TabProps,
  'guid' | 'flowType' | 'tripDetails' | 'showDisclaimer' | 'openTaxesAndFeesDisclaimer' | 'testID'
>;

/**
 * Lists what was paid for, in the currency that the traveller chose. A booking that was charged in a local currency
 * keeps that one.
 */
export function ReceiptBillingDetails(props: ReceiptBillingDetailsProps) {
  const { guid, flowType, tripDetails, showDisclaimer, testID = 'receipt-billing-details' } = props;
  const styles = sheet(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const currency = getReceiptCurrency(tripDetails, guid);
  const notes = {
    guid,
    confirmationTrip: tripDetails,
    dynamicContentMap: getNoteValues(tripDetails, guid, currency),
  };
  const note = getReceiptNote(flowType, currency);
  const shownCurrency = isCurrencyChanged(currency) ? currency.shown : currency.booking;
  const groups = receiptGroups(tripDetails, guid, shownCurrency);
  // The notes explain the amounts, so without an invoice there is nothing to show.
  if (!groups.flat().length) return null;
  return (
    <View style={styles.block} testID={testID}>
      <ResponsiveText style={styles.heading} accessibilityRole="header">
        {texts.ReceiptBillingDetails}
      </ResponsiveText>
      {groups.map((group, index) => (
        <Fragment key={group[0]?.id}>
          {index > 0 && <DividerIcon />}
          {group.map((line) => (
            <Transaction
              key={line.id}
              line={line}
              currency={currency}
              openTaxesAndFeesDisclaimer={
                getTaxesAndFeesGroups(flowType).length ? props.openTaxesAndFeesDisclaimer : undefined
              }
            />
          ))}
        </Fragment>
      ))}
      {showDisclaimer && hasResortFeeNote(flowType) && (
        <View style={styles.note}>
          <Disclaimer disclaimer={texts.HotelResortFeeNote} {...notes} />
        </View>
      )}
      {showDisclaimer && Boolean(note) && (
        <View style={styles.note}>
          <Disclaimer disclaimer={note} {...notes} />
        </View>
      )}
    </View>
  );
}

const sheet = kitThemed(({ Text }) =>
  StyleSheet.create({
    block: { padding: normalize(12) },
    heading: { fontSize: 16, fontWeight: '600', marginBottom: normalizeHeight(12), color: Text.Primary },
    note: { paddingTop: normalizeHeight(10) },
  }),
);
