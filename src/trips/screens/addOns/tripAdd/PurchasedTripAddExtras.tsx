/*
 * Lists bought extras as cards that unfold to a description and links. Each card keeps its own
 * folded state and starts folded, so several can be open at once. The claim link is available
 * either way: under the name while folded, after the description once open. The experiment flag
 * changes nothing but styles here.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { animateLayout } from '../../../../kit/animateLayout';
import { openInAppBrowser } from '../../../../kit/links/openInAppBrowser';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { TripAddOffer } from '../../../domain/records/confirmationTrip';
import { getAddonsEnhancementExperimentSelector } from '../../../domain/state/tripsSelectors';
import { getTripAddTermsAndCondition } from '../../../domain/tripAdd/tripAddOffer';
import { useTripsSelector } from '../../../shell/store/hooks';
import { DownIcon, UpIcon } from '../../kit/arrows';
import { CardLink } from '../card/CardLink';
import { FoldingArea } from '../card/FoldingArea';
import { AncillaryIcon } from '../icons/AncillaryIcon';
import { TripAddDescription } from './TripAddDescription';

/**
 * An empty offer still renders a card, with the default extras icon, no name and no links.
 */
type PurchasedTripAddCardProps = { item?: TripAddOffer; testID?: string };

/** Card of a bought extra, with a link to claim its benefit. */
export function PurchasedTripAddCard({
  item = {},
  testID = 'purchased-trip-add-card',
}: PurchasedTripAddCardProps) {
  const isNewer = Boolean(useTripsSelector(getAddonsEnhancementExperimentSelector));
  const styles = purchasedTripAddStyles(useKitColors());
  // The list keys its cards by index, so this state stays with a position and not with an offer.
  // If the offers were reordered, the open card would show another one.
  const [isCollapsed, setCollapsed] = useState(true);
  // A name is used as the card's title and also as the label of the folding area and the claim
  // link, so that each link can be told apart by its extra.
  const { productName, productCategory, claimUrl, termsUrl } = item;
  // Gives false without a claim URL. `Boolean` matters for an empty one, as a bare string doesn't
  // belong outside a text component in React Native. The non-null assertion in the handler rests
  // on the same check. Separate ids tell the folded card's link from the open card's.
  const claimLink = (id: string, size: number) =>
    Boolean(claimUrl) && (
      <CardLink onPress={() => void openInAppBrowser(claimUrl!)} size={size} label={productName} testID={id}>
        {globalThis.iLn.SelfServeResources.ClaimNow}
      </CardLink>
    );
  return (
    <View style={[styles.card, isNewer && styles.newerCard]} testID={testID}>
      <FoldingArea
        canFold
        isFolded={isCollapsed}
        onToggle={() => {
          // Comes before the state change, so that it has been called by the time the new layout
          // is rendered.
          animateLayout();
          setCollapsed(!isCollapsed);
        }}
        label={productName}
        headStyle={styles.head}
        head={
          <>
            <AncillaryIcon isTripAdd tripAddCategory={productCategory} height={36} width={36} />
            <ResponsiveText style={[styles.name, isNewer && styles.newerName]}>{productName}</ResponsiveText>
            {isCollapsed ? (
              <DownIcon testID={`${testID}-down-icon`} />
            ) : (
              <UpIcon testID={`${testID}-up-icon`} />
            )}
          </>
        }
        style={styles.area}
        testID={`${testID}-touchable`}
      >
        {isCollapsed ? (
          <View style={styles.underName}>{claimLink('collapse-claim-now-button', 11)}</View>
        ) : (
          <View style={isNewer ? styles.newerBody : styles.body}>
            <TripAddDescription
              Description={item.productDescription || item.productShortDescription}
              style={isNewer ? styles.newerText : styles.text}
            />
            {claimLink('claim-now-button', 12)}
            {Boolean(termsUrl) && (
              <CardLink onPress={() => void openInAppBrowser(termsUrl!)} testID="learn-more-button">
                {getTripAddTermsAndCondition(productCategory, productName)}
              </CardLink>
            )}
          </View>
        )}
      </FoldingArea>
    </View>
  );
}

type PurchasedTripAddExtrasProps = { purchasedTripAddExtras?: readonly TripAddOffer[]; testID?: string };

/**
 * `memo` compares the props shallowly: an array changed in place isn't drawn again, while a new
 * array is, even if its offers are equal.
 */
export const PurchasedTripAddExtras = memo(function PurchasedTripAddExtras({
  purchasedTripAddExtras = [],
  testID = 'purchased-trip-add-extras',
}: PurchasedTripAddExtrasProps) {
  const styles = purchasedTripAddStyles(useKitColors());
  return (
    <View style={styles.list} testID={testID}>
      {purchasedTripAddExtras.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: bought extras keep their order
        <PurchasedTripAddCard key={`purchased-trip-add-card-${index}`} item={item} />
      ))}
    </View>
  );
});

/**
 * `newerCard` and `newerName` are laid over the base styles and keep what they don't set, so the
 * newer name still has `flex: 1` and a line height of 22. `newerBody` and `newerText` replace
 * their counterparts and must be complete. The 46 in `underName` is the icon's 36 plus the gap of
 * 10 in `head`, which puts the claim link under the name when sizes aren't scaled.
 */
const purchasedTripAddStyles = kitThemed((colors) =>
  StyleSheet.create({
    list: { gap: normalizeHeight(10), paddingHorizontal: normalizeWidth(20) },
    card: {
      overflow: 'hidden',
      borderWidth: 0.5,
      borderColor: colors.Border,
      borderRadius: 10,
      backgroundColor: colors.HighlightBackground,
    },
    newerCard: { borderWidth: 1 },
    area: { padding: normalizeWidth(16) },
    head: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(10), minHeight: 44 },
    name: { flex: 1, fontSize: 16, lineHeight: 22, fontWeight: '700', color: colors.Text.Primary },
    newerName: { fontSize: 18, fontWeight: '600', color: colors.Text.Highlight },
    underName: { paddingLeft: normalizeWidth(46) },
    body: { paddingHorizontal: normalizeWidth(9) },
    newerBody: { paddingHorizontal: normalizeWidth(4) },
    text: { fontSize: 11, lineHeight: 20, color: colors.Text.Secondary },
    newerText: { fontSize: 12, lineHeight: 16, color: colors.Text.SecondaryHeading },
  }),
);
