import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { getBaggageFeeUrl } from '../config/helpers/portalRules';
import { feePages, type OpenPage, PageLink } from './PageLink';

const TRIP_WORDS: Record<number, string> = { 1: 'oneway ', 2: 'round ', 3: 'multicity ' };

type FareTermsProps = {
  tripType?: number;
  /** Opens a linked page. By default, the page opens immediately. */
  open?: OpenPage;
  /** URL of the page with baggage fees, either of particular airlines or of all. */
  baggageUrl?: string;
  style?: StyleProp<TextStyle>;
};

/** Two paragraphs about what a fare includes and which charges may be added. */
export function FareTerms(props: FareTermsProps) {
  const { tripType = 0, open, baggageUrl = getBaggageFeeUrl(), style } = props;
  const texts = globalThis.iLn.ListingResources;
  const { taxes, fees } = feePages();
  // These words exist only in English, and the sentence is complete without them.
  const tripWord = globalThis.culture.startsWith('en') ? TRIP_WORDS[tripType] : '';
  return (
    <>
      <Text style={style}>
        {`${texts.FaresFor} ${tripWord ?? ''}${texts.TripInc} `}
        <PageLink text={texts.Taxes} {...taxes} open={open} />
        {` ${texts.AndAll}`}
        <PageLink text={texts.Fees} {...fees} open={open} />.
      </Text>
      <Text style={[styles.second, style]}>
        {`${texts.BookingBonus} ${texts.Additional} `}
        <PageLink
          text={texts.BaggageFees}
          address={baggageUrl}
          title={globalThis.iLn.PaymentResources.BaggageFeesPage}
          open={open}
        />
        {` ${texts.MayApply} ${texts.FlightsDisplayed}`}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({ second: { marginTop: 5 } });
