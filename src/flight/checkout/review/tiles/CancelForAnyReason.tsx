import { Text } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import type { OptionalService } from '../../../store/payment/records';
import { writePrice } from '../../../ui/Currency';
import { CheckoutBlock } from '../../CheckoutBlock';
import { manageOptionalService } from '../../extras/chooseExtra';
import { Benefits, Priced, SwitchedPrice, TileIntro, TileLink, tileStyles, tileTexts } from './tileParts';
import { useSeenEvent } from './useServiceTile';

const SEEN_MS = 200;
const LINK_MS = 500;
const ONE_WAY = 1;
const REFUNDED_PART = 0.8;

type CfarBookProps = { mirrellService: OptionalService; flightCost: number; tripType?: number };

/** Sells the right to cancel for any reason, and shows how much would be refunded. */
export function CfarBook({ mirrellService, flightCost, tripType }: CfarBookProps) {
  const styles = tileStyles(useColors());
  const dispatch = useAppDispatch();
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  useSeenEvent(analyticsEvents.CfarVisibleNative, SEEN_MS);
  const { Details, Selected, DisplayAmount } = mirrellService;
  const refund = Details?.TotalRefundableAmount || REFUNDED_PART * flightCost;
  const ticketPrice = Details ? (Details.TotalTicketPrice ?? 0) : flightCost;
  const texts = tileTexts();

  const onSelect = () => {
    const { CfarSelectNative, CfarUnselectNative } = analyticsEvents;
    logEvent(Selected ? CfarUnselectNative : CfarSelectNative);
    void dispatch(manageOptionalService('CancelAnytime', !Selected, 'book'));
  };
  const openTerms = () =>
    void setTimeout(
      () => globalThis.openURL?.(globalThis.torvikSetting.LinkSettings.MirrellUrl, texts.TermsAndConditions),
      LINK_MS,
    );
  const bold = (amount: number) => <Text style={styles.bold}>{` (${writePrice(amount, currency)}) `}</Text>;
  const amounts = (
    <Text key="amounts">
      {texts.MirrellList2}
      {bold(refund)}
      {texts.MirrellList2b}
      {bold(ticketPrice)}
    </Text>
  );
  return (
    <CheckoutBlock title={texts.Mirrell} style={styles.tile} testID="cancel-anytime">
      <TileIntro drawing="refund">
        <Text style={styles.bold}>
          {tripType === ONE_WAY ? texts.MirrellTitle : texts.MirrellTitleMultiFlight}
        </Text>
      </TileIntro>
      <Benefits items={[amounts, texts.MirrellList3]} />
      <Priced
        price={
          <SwitchedPrice
            amount={DisplayAmount}
            isChosen={Selected}
            onToggle={onSelect}
            label={texts.Mirrell}
          />
        }
      >
        <Text style={styles.text}>{texts.MirrellLogin}</Text>
        <TileLink text={texts.LearnMore} onPress={openTerms} />
      </Priced>
      <Text style={styles.small}>{texts.MirrellList1}</Text>
    </CheckoutBlock>
  );
}
