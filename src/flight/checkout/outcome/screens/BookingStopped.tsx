import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { HistoryLocation } from '../../../../common/links/createMemoryHistory';
import { getKeyValQueryString } from '../../../../common/links/queryString';
import { parameterizedString } from '../../../../common/text/placeholders';
import { useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { Sheet } from '../../../../common/ui/Sheet';
import type { ILn } from '../../../../data/resources/en-us';
import { selectMidScreen } from '../../../store/bookingMidScreen';
import { useAppSelector, useAppStore } from '../../../store/hooks';
import { selectPaymentMethods } from '../../../store/payment/paymentSelectors';
import { contractName } from '../../contractNames';
import { addedProtection } from '../../payment/addedProtection';
import { bookLabel } from '../../payment/bookLabel';
import { closePopup, openEarlierBooking } from '../waitRedirections';
import { MidScreenButton } from './MidScreenButton';
import { midScreenStyles } from './midScreenStyles';

type Texts = ILn['PaymentResources'];

const Lines = ({ texts }: { texts: string[] }) => {
  const styles = midScreenStyles(useColors());
  return texts.map((text) => (
    <Text key={text} style={styles.text}>
      {text}
    </Text>
  ));
};

function WrongCard({ texts }: { texts: Texts }) {
  const styles = midScreenStyles(useColors());
  return (
    <Text style={styles.text}>
      {`${texts.Sorry} `}
      <Text style={styles.bold}>{texts.Process}</Text>
      {` ${texts.OrderInfo} `}
      <Text style={styles.bold}>{texts.CardInfo}</Text>
      {` ${texts.EnterCorrectInformation}`}
    </Text>
  );
}

function BookedBefore({ texts, redirectUrl }: { texts: Texts; redirectUrl?: string | null }) {
  const styles = midScreenStyles(useColors());
  return (
    <>
      <Text style={styles.text}>{texts.DUPLICATEBOOKINGS}</Text>
      <PressArea
        role="link"
        onPress={() => openEarlierBooking(redirectUrl)}
        style={styles.linkArea}
        testID="pressOpenUrl"
      >
        <Text style={styles.link}>{texts.ViewPreviousBookings}</Text>
      </PressArea>
    </>
  );
}

/** Returns the message that explains why a booking stopped, or null if the status has none of its own. */
export function renderBookingMessgae(
  status: string | null | undefined,
  texts: Texts,
  redirectUrl?: string | null,
): ReactNode {
  switch (status) {
    case 'INVALIDCC':
      return <WrongCard texts={texts} />;
    case 'CARDINALFAILED':
    case 'CCD':
      return <Lines texts={[texts.CardDeclined, texts.CardDecline]} />;
    case 'BILLINGCOUNTRYVAL':
      return <Lines texts={[texts.DearClient, texts.BillingCountryCard, texts.DifferentcountryCard]} />;
    case 'THIRDPARTYVAL':
      return <Lines texts={[texts.DearClient, texts.ThirdPartyBookings, texts.FirstPartyCard]} />;
    case 'ZEROAUTH':
      return <Lines texts={[texts.FinalStep, `${texts.ValidcardNumber} `]} />;
    case 'DUPEBOOKING':
      return <BookedBefore texts={texts} redirectUrl={redirectUrl} />;
    case 'INVALIDEMAIL':
      return <Lines texts={[texts.CorrectEmailAddress]} />;
    case 'NOERRORCODE':
    case 'UNHANDLEDCODE':
      return <Lines texts={[texts.TechnicalError]} />;
    default:
      return null;
  }
}

type BookingErrorsMessageProps = {
  bookingStatus: string | null | undefined;
  location: Pick<HistoryLocation, 'search'>;
  redirectUrl?: string | null;
};

/** Closing the message reopens the checkout. */
export function BookingErrorsMessage({ bookingStatus, location, redirectUrl }: BookingErrorsMessageProps) {
  const styles = midScreenStyles(useColors());
  const texts = globalThis.iLn.PaymentResources;
  const close = () => closePopup(location, bookingStatus);
  const isShortOfPoints = bookingStatus === 'INSUFFICIENT_POINTS' || location.search.includes('irpointerror');
  const message = renderBookingMessgae(bookingStatus, texts, redirectUrl);
  const method = useAppSelector((state) => selectPaymentMethods(state).selectedPaymentMethod);
  const isAdded = useAppSelector((state) => selectMidScreen(state).isInsuranceBookingNextSelected);
  const { locatorkey, cid } = getKeyValQueryString(location.search);
  const { getState } = useAppStore();
  // While the outcome of the attempt is unknown, the protection may still be bought.
  const isProtectionLost = isAdded && addedProtection(getState, contractName(locatorkey, cid)) === undefined;
  const notKnownYet = parameterizedString(texts.BookingNotKnownYet, bookLabel({ method }));
  return (
    <Sheet place="middle" title={texts.CheckBelow} onRequestClose={close} testID="pressModalClose">
      <View style={styles.body}>
        {isShortOfPoints && <Lines texts={[texts.IR_INSUFFICIENT_POINTS]} />}
        {message ?? (!isShortOfPoints && <Lines texts={[notKnownYet]} />)}
        {isProtectionLost && <Lines texts={[texts.ProtectionNotBoughtYet]} />}
        <MidScreenButton label={texts.Okay} onPress={close} testID="pressClosePopup" />
      </View>
    </Sheet>
  );
}
