/*
 * Draws the card of one protection or other add-on: a head that folds it, its selling points and
 * links, and a foot with the price and the cart button. `useAncillaryCard` supplies the state,
 * content and handlers as one model, and `AncillaryCard` hands that model with its own props to
 * `Head`, `Body` and `Foot`. While the model is loading, a skeleton takes the card's place. The
 * head is passed to `FoldingArea` separately, so it stays visible when the card is folded and the
 * rest is not rendered.
 */
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { PriceBlock } from '../../../../kit/text/PriceBlock';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getAncillaryData } from '../../../domain/ancillaries/ancillaryContent';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import { Card } from '../../card/Card';
import { GreenTickIcon } from '../../card/cardIcons';
import { DownIcon, UpIcon } from '../../kit/arrows';
import { Disclaimer } from '../../kit/Disclaimer';
import { AncillaryIcon } from '../icons/AncillaryIcon';
import { AddButton } from './AddButton';
import { AncillaryCardSkeleton } from './AncillaryCardSkeleton';
import { AncillaryPoints } from './AncillaryPoints';
import type { AncillaryCardProps } from './ancillaryCardProps';
import { CardLink } from './CardLink';
import { FoldingArea } from './FoldingArea';
import { type AncillaryCardModel, useAncillaryCard } from './useAncillaryCard';

/**
 * The three parts take the same pair, so a new prop of the card reaches them without being passed
 * on by name.
 */
type PartProps = { card: AncillaryCardModel; props: AncillaryCardProps };

/**
 * The tick takes the place of the icon rather than standing beside it. `collapseEnabled` defaults
 * to true here and again in `AncillaryCard`; the two defaults must agree, or an arrow would appear
 * on a card that cannot fold.
 */
function Head({
  card,
  props: { ancillary, isBundle, collapseEnabled = true, showPurchasedTick },
}: PartProps) {
  const styles = ancillaryCardStyles(useKitColors());
  const size = card.flowType === FlowType.AIR ? 34 : 30;
  return (
    <>
      {showPurchasedTick ? (
        <GreenTickIcon height={24} width={24} />
      ) : (
        <AncillaryIcon
          type={card.kind}
          isBundle={isBundle}
          bundleId={ancillary?.name}
          flowType={card.flowType}
          height={size}
          width={size}
        />
      )}
      <ResponsiveText style={styles.title} accessibilityRole="header">
        {card.content.title}
      </ResponsiveText>
      {collapseEnabled &&
        (card.isCollapsed ? (
          <DownIcon testID="ancillary-card-down-icon" />
        ) : (
          <UpIcon testID="ancillary-card-up-icon" />
        ))}
    </>
  );
}

/**
 * The link to the details needs both content that has details and a handler from the parent. The
 * link to learn more has two looks: with a text of its own it is flush left in the usual link
 * style, and without one it shows the general text, indented and bold.
 */
function Body({ card, props }: PartProps) {
  const styles = ancillaryCardStyles(useKitColors());
  const { content, guid } = card;
  const texts = globalThis.iLn.SelfServeResources;
  return (
    <View>
      <AncillaryPoints
        points={content.points}
        content={content}
        guid={guid}
        fullWidth={props.fullWidth}
        textStyle={styles.pointText}
      />
      {props.showDisclaimer && Boolean(content.disclaimer) && (
        <View style={styles.indented}>
          <Disclaimer disclaimer={content.disclaimer} confirmationTrip={props.confirmationTrip} guid={guid} />
        </View>
      )}
      {content.viewDetails && props.onShowAddonsDetailsModal && (
        <CardLink onPress={card.onViewDetails} label={content.title} testID="view-details-button">
          {texts.ViewDetails}
        </CardLink>
      )}
      {Boolean(content.learnMore) && (
        <View style={!content.learnMoreText && styles.indented}>
          <CardLink
            onPress={card.onLearnMore}
            label={content.title}
            style={content.learnMoreText ? undefined : styles.learnMore}
            testID="learn-more-button"
          >
            {content.learnMoreText || texts.LearnMore}
          </CardLink>
        </View>
      )}
    </View>
  );
}

/**
 * A disabled card shows no price: its button fills the row and can carry `addButtonText`, a text
 * that is ignored while the button is enabled. The empty view above the row grows, which pushes
 * the price and button to the bottom of a stretched card.
 */
function Foot({ card, props: { disabled, addButtonText } }: PartProps) {
  const styles = ancillaryCardStyles(useKitColors());
  return (
    <>
      <View style={styles.space} />
      <View style={styles.foot}>
        {!disabled && (
          <PriceBlock
            price={card.price}
            note={globalThis.iLn.SelfServeResources.ReceiptTotal}
            dollarsStyle={styles.dollars}
            centsStyle={styles.cents}
            noteStyle={{ alignSelf: 'flex-start' }}
          />
        )}
        <View style={disabled ? styles.wideButton : styles.button}>
          <AddButton
            isInCart={card.isInCart}
            name={card.content.title}
            onPress={card.onAddNow}
            disabled={disabled}
            disabledText={addButtonText}
            block
            testID="ancillary-card-button"
          />
        </View>
      </View>
    </>
  );
}

export function AncillaryCard({ testID = 'ancillary-card-root', ...props }: AncillaryCardProps) {
  const styles = ancillaryCardStyles(useKitColors());
  // This and the other hooks must stay above the return for loading, so that the same hooks run on
  // each render. `getAncillaryData` is the source of the card's content.
  const card = useAncillaryCard(props, getAncillaryData);
  const { fullWidth, purchased, cardEffect = true, collapseEnabled = true } = props;
  // The skeleton does not receive `testID`, so the card cannot be found by it until loading has
  // ended.
  if (card.isLoading) return <AncillaryCardSkeleton fullWidth={fullWidth} />;
  // `isOpen` decides whether the body, the foot, the plan summary and the footer text are rendered
  // at all. The plan summary does not depend on `showAddButton`, and the footer text is left out
  // once the service is purchased.
  const { content, isOpen } = card;
  const parts = { card, props };
  // A purchased card is marked once: by the tick if `showPurchasedTick` is set, otherwise by the
  // highlighted background.
  return (
    <Card
      style={[
        fullWidth ? styles.fullWidth : styles.root,
        cardEffect && styles.card,
        purchased && !props.showPurchasedTick && styles.purchased,
      ]}
      testID={testID}
    >
      <FoldingArea
        canFold={collapseEnabled}
        isFolded={card.isCollapsed}
        onToggle={card.onToggleCollapse}
        head={<Head {...parts} />}
        label={content.title}
        headStyle={styles.head}
        style={[styles.column, !fullWidth && styles.stretched]}
        opacity={props.opacity}
        testID="ancillary-card-touchable"
      >
        {isOpen && <Body {...parts} />}
        {isOpen && props.showAddButton && <Foot {...parts} />}
        {isOpen && Boolean(content.planSummaryUrl) && (
          <CardLink onPress={card.onPlanSummary}>
            {globalThis.iLn.SelfServeResources.PlanSummaryForTermsAndCondition}
          </CardLink>
        )}
        {isOpen && !purchased && Boolean(content.footerText) && (
          <ResponsiveText style={styles.footerText}>{content.footerText}</ResponsiveText>
        )}
      </FoldingArea>
    </Card>
  );
}

/**
 * `stretched` and `space` work together: the column fills the height of the card, and the space
 * takes what is left over. A card of full width is not stretched, so there the space normally
 * keeps just its minimum height. Clipping the overflow keeps the highlighted background inside the
 * rounded corners.
 */
const ancillaryCardStyles = kitThemed((colors) =>
  StyleSheet.create({
    // In a row, all cards are as high as the highest one.
    root: { width: normalizeWidth(258), minHeight: normalizeHeight(398), flexGrow: 1, overflow: 'hidden' },
    fullWidth: { width: '100%', overflow: 'hidden' },
    card: { borderWidth: 0.5, borderColor: colors.Border, borderRadius: 10 },
    purchased: { backgroundColor: colors.HighlightBackground },
    column: { padding: normalizeWidth(16) },
    stretched: { flexGrow: 1 },
    head: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(7), minHeight: 44 },
    title: { flex: 1, fontSize: 16, lineHeight: 22, fontWeight: '600', color: colors.Text.Primary },
    pointText: { fontSize: 11, lineHeight: 18, color: colors.Text.Secondary },
    indented: { paddingLeft: normalizeWidth(25) },
    learnMore: { fontWeight: '700', textDecorationLine: 'none' },
    space: { flexGrow: 1, minHeight: normalizeHeight(8) },
    foot: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: normalizeWidth(12),
      paddingVertical: normalizeHeight(4),
    },
    button: { minWidth: normalizeWidth(112) },
    wideButton: { flex: 1 },
    dollars: { fontSize: 16, lineHeight: 20 },
    cents: { fontSize: 10, lineHeight: 13 },
    footerText: {
      paddingTop: normalizeHeight(8),
      fontSize: 14,
      lineHeight: 20,
      color: colors.Text.SecondaryHeading,
    },
  }),
);
