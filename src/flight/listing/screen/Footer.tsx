import { StyleSheet, Text, View } from 'react-native';
import { CANADIAN_PORTAL } from '../../../common/tables/portals';
import { getBaggageFeeUrl } from '../../config/helpers/portalRules';
import type { Criteria } from '../../store/types';
import { FareTerms, feePages, PageLink } from '../../ui/PageLink';
import { skinStyles } from '../../ui/skins/airSkin';

function CanadianTerms({ criteria }: { criteria: Criteria | null }) {
  const { taxes, fees } = feePages();
  const { DomainId } = globalThis.torvikSetting.ProfileSettings;
  const reach = criteria?.isInternationalSearch ? 'international' : 'domestic';
  return (
    <Text style={[styles.text, skinStyles.textPrimary]}>
      <PageLink text="Airfares " address={`//${DomainId}/vqnext/AirLines/AirlineCodes/`} title="carriers" />
      {`are ${criteria?.tripType === 1 ? 'oneway ' : ''} ${criteria?.tripType === 2 ? 'round trip' : ''}`}
      {', displayed as a total price listed incl. any applicable '}
      <PageLink text="taxes & fees " {...taxes} />
      {'as well as '}
      <PageLink text="Our Fees " {...fees} />
      {"and Partner Travel Suppliers' Fees. Airfares include applied Booking Bonus. Additional "}
      <PageLink text="baggage Charges" address={`${getBaggageFeeUrl()}?btype=${reach}`} />
      {' may apply. ~Some flights displayed may be for alternate dates and/or airports. '}
      {'Certain results may be outside your search criteria. '}
    </Text>
  );
}

/** What the listed fares include, with the pages that tell more. */
export const Footer = ({ criteria }: { criteria: Criteria | null }) => (
  <View style={[styles.block, skinStyles.darkGrayBG]}>
    {globalThis.PORTAL_ID === CANADIAN_PORTAL ? (
      <CanadianTerms criteria={criteria} />
    ) : (
      <FareTerms tripType={criteria?.tripType} style={[styles.text, skinStyles.textPrimary]} />
    )}
  </View>
);

const styles = StyleSheet.create({
  block: { padding: 12, marginTop: 8, marginBottom: 48 },
  text: { fontSize: 12, lineHeight: 20 },
});
