/*
 * Puts together the newer add-on card, either as an offer or as a bought item. `useAncillaryCard`
 * supplies the content, the collapsed state and the actions, and `contextOf` derives sizes and
 * behavior from the place flags in the props. A bought card shows `BoughtBody` while it is not
 * collapsed; an offer shows a sub-header and `OfferBody`, which keeps its own state for showing
 * more points. `FoldingArea` wraps both forms, but only a purchased card with collapsing enabled
 * can fold.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { animateLayout } from '../../../../kit/animateLayout';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import { getAncillaryDataV2 } from '../../../domain/ancillaries/ancillaryContent';
import { Card } from '../../card/Card';
import { Disclaimer } from '../../kit/Disclaimer';
import { AddButton } from './AddButton';
import { AncillaryCardSkeleton } from './AncillaryCardSkeleton';
import { AncillaryPoints } from './AncillaryPoints';
import type { NewerAncillaryCardProps } from './ancillaryCardProps';
import { BoughtBody } from './BoughtBody';
import { CardLink } from './CardLink';
import { contextOf, getSubHeaderMessage } from './cardContexts';
import { FoldingArea } from './FoldingArea';
import { NewerCardHead } from './NewerCardHead';
import { ancillaryCardV2Styles } from './newerCardStyles';
import { getShowMoreOperation } from './showMore';
import { type AncillaryCardModel, useAncillaryCard } from './useAncillaryCard';

/**
 * The card's parts take the model and the untouched props together, so that `AncillaryCardV2` can
 * spread one object into each of them.
 */
type PartProps = { card: AncillaryCardModel; props: NewerAncillaryCardProps };

/**
 * Renders the line below the title from pieces that alternate between normal and bold. The text is
 * looked up by add-on id in the list that belongs to the card's place.
 */
function SubHeader({ props }: PartProps) {
  const styles = ancillaryCardV2Styles(useKitColors());
  const { startBold = false, textContent } = getSubHeaderMessage(props.ancillary?.id, contextOf(props));
  // An empty first piece hides the whole line. A line that begins in bold therefore needs
  // `startBold`, not an empty piece in front.
  if (!textContent?.[0]) return null;
  return (
    <ResponsiveText style={styles.subHeader}>
      {textContent.map((piece, index) => {
        // Even pieces take the weight given by `startBold`, odd ones the opposite. With
        // `startBold` false and three pieces, index 0 is normal, index 1 is bold and index 2 is
        // normal again.
        const isBold = (index % 2 === 0) === startBold;
        return (
          <ResponsiveText key={piece} style={isBold ? styles.subHeaderBoldText : styles.subHeaderNormalText}>
            {piece}
          </ResponsiveText>
        );
      })}
    </ResponsiveText>
  );
}

/**
 * Shows all points of an offer if `showsAllPoints` or `showMoreDisabled` is set, otherwise only the first one with a link to
 * the rest.
 */
function OfferBody({ card, props }: PartProps) {
  const styles = ancillaryCardV2Styles(useKitColors());
  const { content, guid } = card;
  const { showMoreDisabled = false, ancillary } = props;
  const context = contextOf(props);
  // Only the first render uses this initial value; afterwards the link alone changes the state.
  // Cards without a link because of `showsAllPoints` or `showMoreDisabled` have to start expanded,
  // as the disclaimer below is tied to this state too.
  const [isExpanded, setExpanded] = useState(context.showsAllPoints || showMoreDisabled);
  // Bundles whose texts could not be read have no points, so an empty list stands in for them.
  const points = content.points ?? [];
  // With three points and `showMoreDisabled` unset this is true, and the collapsed card shows one
  // point and the link. With one point or none there is nothing to reveal, so no link appears.
  const hasMore = !showMoreDisabled && points.length > 1;
  const { AncillaryCardHide, AncillaryCardShowMore } = globalThis.iLn.SelfServeResources;
  // Expands or hides the remaining points within the card itself. The log gets `!isExpanded`, the
  // state after the press, so the first press is recorded as showing more.
  const addOnsTabShowMore = () => {
    card.logMore(!isExpanded, context.name);
    setExpanded(!isExpanded);
    // React renders the new state after this handler has returned, so this call still comes before
    // the layout changes.
    animateLayout();
  };
  // In the service card list the remaining points open in a separate sheet. `isExpanded` stays as
  // it is, so the link keeps its text and each press is logged as showing more.
  const openTab = () => {
    card.logMore(true, context.name);
    // `getShowMoreOperation` returns the function that opens the sheet rather than opening it,
    // hence the second call. The optional call covers add-ons for which it returns undefined.
    getShowMoreOperation(ancillary?.id, guid)?.();
  };
  return (
    <>
      <View>
        <AncillaryPoints
          points={hasMore && !isExpanded ? points.slice(0, 1) : points}
          content={content}
          guid={guid}
          fullWidth={props.fullWidth}
          textStyle={styles.bulletPointBodyText}
        />
        {hasMore && !context.showsAllPoints && (
          <CardLink
            onPress={props.fromServiceCardList ? openTab : addOnsTabShowMore}
            label={content.title}
            testID="ancillary-card-know-more-button"
          >
            {isExpanded ? AncillaryCardHide : AncillaryCardShowMore}
          </CardLink>
        )}
      </View>
      {isExpanded && props.showDisclaimer && Boolean(content.disclaimer) && (
        <Disclaimer
          disclaimer={content.disclaimer}
          confirmationTrip={props.confirmationTrip}
          guid={guid}
          textStyle={styles.note}
          disclaimerStyles={{ underlineLink: true, text: styles.note }}
        />
      )}
    </>
  );
}

/** Newer version of `AncillaryCard`. Its content and sizes depend on where it is shown. */
export function AncillaryCardV2(props: NewerAncillaryCardProps) {
  const styles = ancillaryCardV2Styles(useKitColors());
  // The reader passed here is what sets this version's texts apart. The hook uses it for add-ons
  // only, since bundles get their content from `getBundleData`.
  const card = useAncillaryCard(props, getAncillaryDataV2);
  // `purchased` and `collapseEnabled` get the same defaults again in `useAncillaryCard`, and
  // `collapseEnabled` also in `NewerCardHead`. They have to stay equal, or the arrow, the folding
  // and the body would disagree about the same card.
  const { fullWidth, purchased = false, cardEffect = true, collapseEnabled = true } = props;
  // This return has to stay below the hooks, which must run in the same order on each render.
  // While the skeleton is shown `OfferBody` is unmounted, so its expanded state starts afresh
  // after loading, whereas the collapsed state lives in the hook above and survives.
  if (card.isLoading) return <AncillaryCardSkeleton fullWidth={fullWidth} />;

  const { content, isOpen } = card;
  const parts = { card, props };
  // The empty name marks a card without any place flag. Such a card, unless it has full width,
  // stretches to the height of its row, so a new place needs a name that is not empty.
  const isInRow = !contextOf(props).name && !fullWidth;
  const texts = globalThis.iLn.SelfServeResources;
  // The add button is left out for bought cards that can fold, but a bought card with
  // `collapseEnabled` false can still show it. The plan summary link serves both forms of the
  // card, while footer text and note belong to offers alone.
  return (
    <Card
      style={[
        styles.root,
        fullWidth && styles.fullWidth,
        cardEffect && styles.card,
        purchased && !props.showPurchasedTick && styles.purchased,
      ]}
      testID="ancillary-card-root-v2"
    >
      <View
        onLayout={props.onLayout}
        style={[isInRow && styles.columnExpandVertical, { minHeight: props.maxHeight }]}
      >
        <FoldingArea
          canFold={collapseEnabled && purchased}
          isFolded={card.isCollapsed}
          onToggle={card.onToggleCollapse}
          head={<NewerCardHead {...parts} />}
          label={content.title}
          headStyle={styles.head}
          style={[
            styles.column,
            styles.touchableExpandVertical,
            !purchased && styles.offer,
            props.removeTopPaddingOfCard && styles.noTop,
            props.columnStyle,
          ]}
          opacity={props.opacity}
          testID="ancillary-card-touchable-v2"
        >
          {purchased && !card.isCollapsed && <BoughtBody {...parts} />}
          {!purchased && <SubHeader {...parts} />}
          {!purchased && <OfferBody {...parts} />}
          {props.showAddButton && isOpen && !(collapseEnabled && purchased) && (
            <>
              <View style={styles.space} />
              <View style={styles.foot}>
                <AddButton
                  isInCart={card.isInCart}
                  name={content.title}
                  onPress={card.onAddNow}
                  isRemoveOutlined
                  disabled={props.disabled}
                  disabledText={props.addButtonText}
                  block
                  testID="ancillary-card-button-v2"
                />
              </View>
            </>
          )}
          {isOpen && Boolean(content.planSummaryUrl) && (
            <CardLink onPress={card.onPlanSummary} testID="ancillary-card-plan-summary-button">
              {texts.PlanSummaryForTermsAndCondition}
            </CardLink>
          )}
          {isOpen && !purchased && Boolean(content.footerText) && (
            <ResponsiveText style={[styles.description, styles.footerText]}>
              {content.footerText}
            </ResponsiveText>
          )}
          {isOpen && !purchased && Boolean(content.note) && (
            <View style={styles.noteRoom}>
              <Disclaimer disclaimer={content.note} textStyle={styles.note} />
            </View>
          )}
        </FoldingArea>
      </View>
    </Card>
  );
}
