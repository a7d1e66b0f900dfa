import { Text, View } from 'react-native';
import { CheckBox } from '../../../../common/ui/CheckBox';
import { useColors } from '../../../../common/ui/colors';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { CheckoutBlock } from '../../CheckoutBlock';
import { manageOptionalService } from '../../extras/chooseExtra';
import { InfoPopover } from '../../price/panel/InfoPopover';
import { Priced, Tick, TileIntro, TileLink, TilePrice, tileStyles, tileTexts } from './tileParts';
import { useSeenEvent } from './useServiceTile';

const SEEN_MS = 200;

const benefits = () => {
  const texts = tileTexts();
  return [
    { title: texts.NewFlightTitle, text: texts.NewFlightText },
    { title: texts.CostsCoveredTitle, text: texts.CostsCoveredText },
    { title: texts.SameSeatTitle, text: texts.SameSeatText },
    { title: texts.NightCoveredTitle, text: texts.NightCoveredText },
  ];
};

/** Sells protection against missed connections. */
export function Pellmora() {
  const styles = tileStyles(useColors());
  const dispatch = useAppDispatch();
  const product = useAppSelector((state) => state.airPayment.pellmoraData);
  const party = useAppSelector((state) => selectPayment(state).criteria?.numTravelers);
  useSeenEvent(analyticsEvents.PellmoraDisplayedNative, SEEN_MS);
  if (!product) return null;
  const { IsSelected, PriceData } = product;
  // Infants on a lap are not covered, so the price is divided among the others.
  const count = (party?.Total ?? 0) - (party?.lapInfants ?? 0);

  const checkboxClicked = () => {
    const { PellmoraUnSelectNative, PellmoraSelectedNative } = analyticsEvents;
    logEvent(IsSelected ? PellmoraUnSelectNative : PellmoraSelectedNative);
    void dispatch(manageOptionalService('PellmoraService', !IsSelected, 'book'));
  };
  const { PellmoraIntro, PellmoraSeeTerms, AddPellmora, TermsPage } = tileTexts();
  return (
    <CheckoutBlock title="Pellmora" style={styles.tile}>
      <Priced price={<TilePrice amount={PriceData.Amount / (count > 0 ? count : 1)} size={18} />}>
        <TileIntro drawing="connection" right={<InfoPopover text={PellmoraSeeTerms} />}>
          <Text>{PellmoraIntro}</Text>
        </TileIntro>
      </Priced>
      {benefits().map(({ title, text }) => (
        <View key={title} style={styles.benefit}>
          <Tick />
          <View style={styles.fill}>
            <Text style={[styles.text, styles.bold]}>{title}</Text>
            <Text style={styles.text}>{text}</Text>
          </View>
        </View>
      ))}
      <CheckBox isChecked={IsSelected} onChange={checkboxClicked} label={AddPellmora} testID="checkbox">
        <Text style={[styles.text, styles.bold]}>{AddPellmora}</Text>
      </CheckBox>
      <TileLink
        text={TermsPage}
        onPress={() =>
          globalThis.openURL?.(globalThis.torvikSetting.LinkSettings.PellmoraServiceUrl, TermsPage)
        }
        testID="pellmora_tnc"
      />
    </CheckoutBlock>
  );
}
