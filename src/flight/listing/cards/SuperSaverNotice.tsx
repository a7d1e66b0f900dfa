import { StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { isGoldOrPlatinumUser } from '../../store/session';
import type { Contract } from '../../store/types';
import type { ContractProps } from './contractProps';
import { HtmlResource } from './HtmlResource';
import { Info } from './Info';

/** Says that the fare hides a part of its itinerary, and why. */
export function SuperSaverNotice({ contract, page }: { contract: Contract; page: ContractProps }) {
  const colors = useColors();
  const texts = globalThis.iLn.ListingResources;
  const green = { color: useColors().success };
  const { Platinum: PlatinumTier, Gold } = texts;
  const isHighTier = isGoldOrPlatinumUser(page.userDetails, { PlatinumTier, Gold });
  const paragraph = [styles.paragraph, { color: colors.text }];
  const isAA = contract.IsAAOpaque;
  return (
    <View style={styles.row}>
      <Text style={[styles.text, isAA ? { color: colors.text } : green]}>
        {isAA ? `${texts.SuperSaverOpaqueAA}  ` : `${texts.SpecialDeal} `}
      </Text>
      <Info
        link={
          <Text style={[styles.text, styles.underlined, isAA ? { color: colors.link } : green]}>
            {texts.LearnMore}
          </Text>
        }
      >
        {isAA ? (
          <HtmlResource content={texts.SuperSaverFaresMsgAA} style={paragraph} />
        ) : (
          <Text>
            <HtmlResource content={texts.SuperSaverFaresMsg} style={paragraph} />
            <HtmlResource
              content={isHighTier ? texts.GoldOrPlatinumSuperSaverMsg : texts.SuperSaverDescription}
              style={paragraph}
            />
          </Text>
        )}
      </Info>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', columnGap: 4 },
  text: { fontSize: 12, fontWeight: 'bold' },
  underlined: { textDecorationLine: 'underline' },
  paragraph: { fontSize: 14, lineHeight: 20 },
});
