import { Text, View } from 'react-native';
import { CheckBox } from '../../../../common/ui/CheckBox';
import { useColors } from '../../../../common/ui/colors';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { CheckoutBlock } from '../../CheckoutBlock';
import { manageOptionalService } from '../../extras/manageOptionalService';
import { InfoPopover } from '../../price/panel/InfoPopover';
import { Priced, Tick, TileIntro, TileLink, TilePrice, tileStyles } from './tileParts';
import { useSeenEvent } from './useServiceTile';

const SEEN_MS = 200;

const benefits = [
  {
    title: 'A new flight free of charge in case of disruption to your connection',
    text: 'If you miss your connection due to delays or cancellations,  expert agents will book you onto the next available flight to your destination',
  },
  {
    title: 'Additional travel costs covered',
    text: 'Additional transport, food and beverage costs will be covered, if needed, during a disruption to your connection',
  },
  {
    title: 'Same seat and fare class',
    text: 'Your fare class and seats will be matched from your original booking if possible',
  },
  {
    title: 'Overnight accommodation covered',
    text: "Next flight not until the morning? We'll cover the cost of your overnight accommodation",
  },
];

/** Sells help for whoever misses a connection. */
export function Pellmora() {
  const styles = tileStyles(useColors());
  const dispatch = useAppDispatch();
  const product = useAppSelector((state) => state.airPayment.pellmoraData);
  const party = useAppSelector((state) => selectPayment(state).criteria?.numTravelers);
  useSeenEvent(analyticsEvents.PellmoraDisplayedNative, SEEN_MS);
  if (!product) return null;
  const { IsSelected, PriceData } = product;
  // Nobody protects a traveller in a lap.
  const count = (party?.Total ?? 0) - (party?.lapInfants ?? 0);

  const checkboxClicked = () => {
    const { PellmoraUnSelectNative, PellmoraSelectedNative } = analyticsEvents;
    logEvent(IsSelected ? PellmoraUnSelectNative : PellmoraSelectedNative);
    void dispatch(manageOptionalService('PellmoraService', !IsSelected, 'book'));
  };
  const terms = 'Terms and Conditions';
  return (
    <CheckoutBlock title="Pellmora" style={styles.tile}>
      <Priced price={<TilePrice amount={PriceData.Amount / (count > 0 ? count : 1)} size={18} />}>
        <TileIntro
          drawing="connection"
          right={<InfoPopover text="View Terms and Conditions for eligibility and details." />}
        >
          <Text>
            Protect your trip against the unexpected. We'll help you cover disruptions to your connecting
            flight.
          </Text>
        </TileIntro>
      </Priced>
      {benefits.map(({ title, text }) => (
        <View key={title} style={styles.benefit}>
          <Tick />
          <View style={styles.fill}>
            <Text style={[styles.text, styles.bold]}>{title}</Text>
            <Text style={styles.text}>{text}</Text>
          </View>
        </View>
      ))}
      <CheckBox isChecked={IsSelected} onChange={checkboxClicked} label="Add Pellmora" testID="checkbox">
        <Text style={[styles.text, styles.bold]}>Add Pellmora</Text>
      </CheckBox>
      <TileLink
        text={terms}
        onPress={() => globalThis.openURL?.(globalThis.torvikSetting.LinkSettings.PellmoraServiceUrl, terms)}
        testID="pellmora_tnc"
      />
    </CheckoutBlock>
  );
}
