import { StyleSheet, Text, View } from 'react-native';
import { CANADIAN_PORTAL } from '../../../common/tables/portals';
import { parameterizedString } from '../../../common/text/placeholders';
import { useColors } from '../../../common/ui/colors';
import { getBaggageFeeUrl } from '../../config/helpers/portalRules';
import type { Criteria } from '../../store/types';
import { FareTerms } from '../../ui/FareTerms';
import { feePages, PageLink, upperFirst } from '../../ui/PageLink';

/** Fare terms for Canada. The words in square brackets become links to `pages`, in the same order. */
function CanadianTerms({ criteria }: { criteria: Criteria | null }) {
  const colors = useColors();
  const texts = globalThis.iLn.ListingResources;
  const { taxes, fees } = feePages();
  const { DomainId } = globalThis.torvikSetting.ProfileSettings;
  const reach = criteria?.isInternationalSearch ? 'international' : 'domestic';
  const pages = [
    { address: `//${DomainId}/vqnext/AirLines/AirlineCodes/` },
    taxes,
    fees,
    { address: `${getBaggageFeeUrl()}?btype=${reach}` },
  ];
  const kinds: Partial<Record<number, string>> = { 1: texts.FareOneWay, 2: texts.FareRoundTrip };
  const kind = kinds[criteria?.tripType ?? 0] ?? texts.FareMultiCity;
  const parts = parameterizedString(texts.CanadianFares, kind).split(/[[\]]/);
  return (
    <Text style={[styles.text, { color: colors.text }]}>
      {parts.map((part, index) =>
        index % 2 ? (
          <PageLink key={part} text={part} title={upperFirst(part)} {...pages[(index - 1) / 2]} />
        ) : (
          part
        ),
      )}
    </Text>
  );
}

/** States what the listed fares include, with links to further details. */
export function Footer({ criteria }: { criteria: Criteria | null }) {
  const colors = useColors();
  return (
    <View style={[styles.block, { backgroundColor: colors.card }]}>
      {globalThis.PORTAL_ID === CANADIAN_PORTAL ? (
        <CanadianTerms criteria={criteria} />
      ) : (
        <FareTerms tripType={criteria?.tripType} style={[styles.text, { color: colors.text }]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: 12, marginTop: 8, marginBottom: 48 },
  text: { fontSize: 12, lineHeight: 20 },
});
