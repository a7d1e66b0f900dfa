import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { getBaggageFeeUrl } from '../config/helpers/portalRules';

type Open = (address?: string, title?: string) => void;
type PageLinkProps = { text: string; address?: string; title?: string; open?: Open };

const openPage: Open = (address, title) => globalThis.openURL?.(address, title);

/** A word that opens a page over the app. */
export const PageLink = ({ text, address, title, open = openPage }: PageLinkProps) => {
  const colors = useColors();
  return (
    <Text
      style={[styles.link, { color: colors.link }]}
      accessibilityRole="link"
      onPress={() => open(address, title)}
    >
      {text}
    </Text>
  );
};

export const upperFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** The pages that tell what taxes and fees a fare includes. */
export function feePages() {
  const { TaxesFeesUrl, FlightServiceFeeUrl } = globalThis.torvikSetting.LinkSettings;
  const { TaxesAndFee, OurServiceFees } = globalThis.iLn.PaymentResources;
  return {
    taxes: { address: TaxesFeesUrl, title: TaxesAndFee },
    fees: { address: FlightServiceFeeUrl, title: upperFirst(OurServiceFees) },
  };
}

const TRIP_WORDS: Record<number, string> = { 1: 'oneway ', 2: 'round ', 3: 'multicity ' };

type FareTermsProps = {
  tripType?: number;
  /** Leads to a page; by default it opens at once. */
  open?: Open;
  /** The page with the fees for bags: of certain airlines, or of all. */
  baggageUrl?: string;
  style?: StyleProp<TextStyle>;
};

/** What a fare includes and what may come on top, in two paragraphs. */
export function FareTerms(props: FareTermsProps) {
  const { tripType = 0, open, baggageUrl = getBaggageFeeUrl(), style } = props;
  const texts = globalThis.iLn.ListingResources;
  const { taxes, fees } = feePages();
  // The words are English whatever the language is, and the sentence is whole without them.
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
          title={upperFirst(texts.BaggageFees)}
          open={open}
        />
        {` ${texts.MayApply} ${texts.FlightsDisplayed}`}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
  second: { marginTop: 5 },
});
