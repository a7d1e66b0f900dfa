import { StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import type { Contract } from '../../store/types';
import type { ContractProps } from './contractProps';
import { upgradeBound, upgradeMessage } from './contractRules';
import { Info, InfoText } from './Info';

type UpsellOfferProps = { contract: Contract; page: ContractProps; onChoose: () => void };

export function UpsellOffer({ contract, page, onChoose }: UpsellOfferProps) {
  const colors = useColors();
  const texts = globalThis.iLn.ListingResources;
  const bound = upgradeBound(contract, page);
  const message = (
    <Text style={[styles.text, { color: colors.link }]}>{upgradeMessage(contract, bound)}</Text>
  );
  return (
    <View style={styles.row}>
      {bound === -1 ? (
        <PressArea onPress={onChoose} style={styles.link}>
          {message}
        </PressArea>
      ) : (
        message
      )}
      <Info onClick={() => logEvent({ ...analyticsEvents.contractclicksupgradedetails })}>
        {(closeThen) => (
          <>
            <InfoText>{texts.UpgradeTooltip}</InfoText>
            <InfoText>
              {[texts.FreeCarryBags, texts.ComplimentrySeatSelection, texts.GeneralBoarding].join('\n')}
            </InfoText>
            {bound === -1 ? (
              <InfoText>
                {`${texts.AndMore} `}
                <Text
                  style={[styles.underlined, { color: colors.link }]}
                  accessibilityRole="link"
                  onPress={() => closeThen(onChoose)}
                >
                  {texts.PriceOptions}
                </Text>
              </InfoText>
            ) : (
              <InfoText>{bound === 0 ? texts.FinalPriceAfterReturn : texts.FinalPriceAfterDepart}</InfoText>
            )}
          </>
        )}
      </Info>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  link: { flexShrink: 1, minHeight: 32, justifyContent: 'center' },
  text: { flexShrink: 1, fontSize: 12 },
  underlined: { textDecorationLine: 'underline' },
});
