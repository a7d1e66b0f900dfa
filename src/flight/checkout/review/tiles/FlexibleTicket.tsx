import { Text } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { PageLink, upperFirst } from '../../../ui/PageLink';
import { CheckoutBlock } from '../../CheckoutBlock';
import { showService } from '../../extras/optionalServices';
import { InfoButton } from './InfoButton';
import { Benefits, Priced, SwitchedPrice, TileIntro, tileStyles, tileTexts } from './tileParts';
import { useHasFullBundle, useOptionalService, useServiceTile } from './useServiceTile';

const benefits = () => {
  const { FreeRebooking, FreeChanges, FreeCancellation } = tileTexts();
  return [FreeRebooking, FreeChanges, FreeCancellation];
};

/** Sells a ticket that can be changed free of charge. Hidden if the bundle that includes it is on offer. */
export function FlexibleTicket() {
  const styles = tileStyles(useColors());
  const { service, toggle } = useServiceTile({
    type: 'FlexibleTicket',
    isReplaced: showService(useOptionalService('FTBundle')),
    reportsLateOffer: false,
  });
  if (!service) return null;
  const texts = tileTexts();
  return (
    <CheckoutBlock title={texts.FlexibleTicket} style={styles.tile}>
      <TileIntro drawing="flexible">
        <Text>{`${texts.ChangePlans} ${texts.NoAgencyFees} ${texts.With24Hours} `}</Text>
      </TileIntro>
      <Priced
        price={
          <SwitchedPrice
            amount={service.DisplayAmount}
            size={13}
            supSize={10}
            isBold={false}
            isChosen={service.Selected}
            onToggle={toggle}
            label={texts.FlexibleTicketSwitch}
          />
        }
      >
        <Benefits items={benefits()} />
      </Priced>
    </CheckoutBlock>
  );
}

type BundleProps = {
  isPaymentStep?: boolean;
  /**
   * The tile is one of several ways to protect a trip, and is hidden if the right to cancel at any time is on offer.
   */
  isProtect?: boolean;
};

/** Sells the flexible ticket together with flight tracking. */
export function BundleFlexibleTicket({ isPaymentStep = false, isProtect = false }: BundleProps) {
  const styles = tileStyles(useColors());
  const hasFullBundle = useHasFullBundle();
  const cancelAnytime = useOptionalService('CancelAnytime');
  const canCancelAnytime = Boolean(cancelAnytime) && cancelAnytime?.DisplayAmount !== 0;
  const { service, toggle } = useServiceTile({
    type: 'FTBundle',
    placement: isPaymentStep ? 'book' : 'review',
    isReplaced: (hasFullBundle && !isPaymentStep) || (isProtect && canCancelAnytime),
    propensity: 'ft_bundle_propensity_payments',
  });
  if (!service) return null;
  const texts = tileTexts();
  return (
    <CheckoutBlock title={texts.FlexibleTicket} style={styles.tile}>
      <TileIntro
        drawing="flexible"
        right={<InfoButton title={texts.FlexibleTicket} message={texts.FlexibleTicketInfo} />}
      >
        <Text>
          {`${texts.ChangePlans} `}
          <PageLink
            text={texts.NoAgencyFees}
            address={globalThis.torvikSetting.LinkSettings.PostTicketingFeesUrl}
            title={upperFirst(texts.PostTicketingFees)}
          />
          {` ${texts.With24Hours} `}
        </Text>
      </TileIntro>
      <Benefits items={benefits()} />
      <Priced
        price={
          <SwitchedPrice
            amount={service.DisplayAmount}
            size={18}
            isChosen={service.Selected}
            onToggle={toggle}
            label={texts.FlexibleBundleSwitch}
          />
        }
      >
        <Text style={styles.text}>{texts.OndrevoMsg}</Text>
      </Priced>
    </CheckoutBlock>
  );
}
