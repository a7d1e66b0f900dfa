/*
 * Draws the top row of the newer card: an icon or a tick, the title, and at the end either a price
 * or an arrow. It only reads the model and the props, with sizes chosen by the card's place.
 * Presses are handled by `FoldingArea`, which wraps this row in a control when the card can fold.
 */
import { View } from 'react-native';
import { PriceBlock } from '../../../../kit/text/PriceBlock';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import { GreenTickIcon } from '../../card/cardIcons';
import { DownIcon, UpIcon } from '../../kit/arrows';
import { AncillaryIconV2 } from '../icons/AncillaryIcon';
import type { NewerAncillaryCardProps } from './ancillaryCardProps';
import { contextOf, iconSizeIn } from './cardContexts';
import { ancillaryCardV2Styles } from './newerCardStyles';
import type { AncillaryCardModel } from './useAncillaryCard';

export function NewerCardHead({ card, props }: { card: AncillaryCardModel; props: NewerAncillaryCardProps }) {
  const colors = useKitColors();
  const styles = ancillaryCardV2Styles(colors);
  // `purchased` has no default because undefined and false both count as an offer in the checks
  // below.
  const { purchased, collapseEnabled = true } = props;
  const context = contextOf(props);
  // A card without a place flag gets an icon of 45 for the flow types listed as flights and 30 for
  // others. A place with small icons, or any nonzero `iconSize`, gives 32.
  const size = iconSizeIn(context, card.flowType, props.iconSize);
  // Price and arrow exclude each other, and a disabled offer has neither. `showPurchasedTick`
  // replaces the icon entirely, so `showGreenTickWithIcon` has no effect beside it.
  return (
    <>
      {props.showPurchasedTick ? (
        <GreenTickIcon height={24} width={24} />
      ) : (
        <View>
          <AncillaryIconV2
            height={size}
            width={size}
            type={card.kind}
            color={colors.Primary}
            isBundle={props.isBundle}
            bundleId={card.content.id}
            flowType={card.flowType}
          />
          {props.showGreenTickWithIcon && (
            <View style={styles.tick}>
              <GreenTickIcon />
            </View>
          )}
        </View>
      )}
      <ResponsiveText style={[styles.title, { fontSize: context.titleSize }]} accessibilityRole="header">
        {card.content.title}
      </ResponsiveText>
      {!purchased && !props.disabled && (
        <PriceBlock
          price={card.price}
          note={globalThis.iLn.SelfServeResources.ReceiptTotal}
          dollarsStyle={{ ...styles.cost, ...context.price }}
          centsStyle={{ ...styles.cents, ...context.cents }}
          noteStyle={styles.costLabel}
        />
      )}
      {purchased &&
        collapseEnabled &&
        (card.isCollapsed ? (
          <DownIcon testID="ancillary-card-down-icon-v2" />
        ) : (
          <UpIcon testID="ancillary-card-up-icon-v2" />
        ))}
    </>
  );
}
