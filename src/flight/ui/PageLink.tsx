import { StyleSheet, Text } from 'react-native';
import { useColors } from '../../common/ui/colors';

export type OpenPage = (address?: string, title?: string) => void;
type PageLinkProps = { text: string; address?: string; title?: string; open?: OpenPage };

const openPage: OpenPage = (address, title) => globalThis.openURL?.(address, title);

/** Text link that opens a page over the app. */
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

export function feePages() {
  const { TaxesFeesUrl, FlightServiceFeeUrl } = globalThis.torvikSetting.LinkSettings;
  const { TaxesAndFee, OurServiceFees } = globalThis.iLn.PaymentResources;
  return {
    taxes: { address: TaxesFeesUrl, title: TaxesAndFee },
    fees: { address: FlightServiceFeeUrl, title: upperFirst(OurServiceFees) },
  };
}

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
});
