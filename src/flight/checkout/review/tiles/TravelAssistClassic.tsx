import { Text } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { useAppSelector } from '../../../store/hooks';
import { selectSeatMap } from '../../../store/payment/paymentSelectors';
import { CheckoutBlock } from '../../CheckoutBlock';
import { Benefits, Priced, SwitchedPrice, TileIntro, TileLink, tileStyles, tileTexts } from './tileParts';
import { useHasFullBundle, useServiceTile } from './useServiceTile';

/** Sells assistance during the trip, priced per traveller. */
export function TravelAssistClassic() {
  const styles = tileStyles(useColors());
  const hasSeatChoice = useAppSelector(
    (state) => (selectSeatMap(state).genericSeatmapSelectionPreBook?.length ?? 0) > 0,
  );
  const { service, toggle } = useServiceTile({
    type: 'TravelAssistClassic',
    isReplaced: useHasFullBundle() || hasSeatChoice,
    propensity: 'tac_propensity_payments',
  });
  if (!service) return null;
  const texts = tileTexts();
  const benefits = [
    `${texts.TACEmergencyMedicalAssistance}*`,
    texts.TACVisaAndPassportAssistance,
    texts.TACPersonalAssistanceServiceNew,
    texts.TravelSavingCoupon,
  ];
  const openPage = () =>
    globalThis.openURL?.(
      globalThis.torvikSetting.LinkSettings.TravelAssistClassicUrl,
      texts.TravelAssistClassic,
    );
  return (
    <CheckoutBlock title={texts.TravelAssistClassic} style={styles.tile}>
      <TileIntro drawing="assistance">{texts.TravelAssistClassicSubText}</TileIntro>
      <Priced
        price={
          <SwitchedPrice
            amount={service.DisplayAmount}
            isChosen={service.Selected}
            onToggle={toggle}
            label={texts.TravelAssistSwitch}
          />
        }
      >
        <Benefits items={benefits} />
      </Priced>
      <TileLink text={texts.LearnMore} onPress={openPage} />
      <Text style={styles.small}>{` ${texts.TACEmergencyMedicalAssistanceDetails}`}</Text>
    </CheckoutBlock>
  );
}
