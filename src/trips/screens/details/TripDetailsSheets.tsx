/*
 * Renders the receipt form and two disclaimer modals on top of the booking details. Whether each
 * is open is held outside this component under a modal key, so the tab body can open one with
 * `setModalItem` while `useSheetItem` reads and closes it here.
 */
import { getEmailReceiptLoaderSelector } from '../../services/emails/emailSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import type { TabProps } from './detailsRecords';
import { DisclaimerModal } from './disclaimers/DisclaimerModal';
import { getAdviceGroups, getTaxesAndFeesGroups } from './disclaimers/disclaimerGroups';
import { sendReceipt } from './receipt/receiptByEmail';
import { sheetParts } from './sheetParts';
import { useSheetItem } from './useSheetItem';

/**
 * Picked from `TabProps` so that the details sheet can spread the same props here as into its tab
 * body.
 */
type TripDetailsSheetsProps = Pick<
  TabProps,
  'guid' | 'trip' | 'tripType' | 'flowType' | 'confirmationTrip' | 'onReloadConfirmation' | 'showSnackbar'
>;

/** Sheets that open above the details: the e-mail form for the receipt, and the long notes. */
export function TripDetailsSheets({ guid, flowType, confirmationTrip, ...props }: TripDetailsSheetsProps) {
  const receipt = useSheetItem('EMAIL_RECEIPT');
  const advice = useSheetItem('ADVICE_TO_TRAVELER');
  const taxes = useSheetItem('TAXES_FEES_DISCLAIMER');
  const isSending = useTripsSelector(getEmailReceiptLoaderSelector);
  const texts = globalThis.iLn.SelfServeResources;
  // An optional part: without it the receipt form is left out and the two disclaimers still work.
  const EmailItinerary = sheetParts.EmailItinerary?.();
  // Both disclaimers get the same record and guid, and differ in their groups, title and open
  // state.
  const notes = { confirmationTrip, guid };
  return (
    <>
      {EmailItinerary && (
        <EmailItinerary
          trip={props.trip}
          loader={isSending}
          isModalVisible={receipt.isOpen}
          closeModal={() => receipt.setOpen(false)}
          setModalVisible={receipt.setOpen}
          showSnackbar={props.showSnackbar}
          onSendEmail={(_, emailIds, __, showFeedback) =>
            sendReceipt({
              guid,
              emailIds,
              tripType: props.tripType,
              // The feedback is passed on in either case.
              onFeedback: (feedback, isInFront) => {
                showFeedback(feedback);
                // The form closes only when the callback reports `isInFront` as true. Otherwise
                // its open state is left as it is.
                if (isInFront) receipt.setOpen(false);
              },
            })
          }
          onReloadConfirmation={props.onReloadConfirmation}
          title={texts.EmailReceipt}
          isReceipt
        />
      )}
      <DisclaimerModal
        title={texts.AdviceToTravelers}
        visible={advice.isOpen}
        setVisible={advice.setOpen}
        disclaimerGroups={getAdviceGroups(flowType, globalThis.PORTAL_ID)}
        {...notes}
      />
      <DisclaimerModal
        title={texts.TaxesAndSurcharges}
        visible={taxes.isOpen}
        setVisible={taxes.setOpen}
        disclaimerGroups={getTaxesAndFeesGroups(flowType)}
        {...notes}
      />
    </>
  );
}
