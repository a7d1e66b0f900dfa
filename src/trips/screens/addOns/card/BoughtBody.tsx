/*
 * Renders what an expanded card shows below its head once the item is bought: the description, the
 * points, a disclaimer and up to two links. It keeps no state: texts and press handlers come from
 * the model built by `useAncillaryCard`, while the width, the trip and the disclaimer switch come
 * from the card's props. `AncillaryCardV2` mounts it only while a purchased card is not collapsed,
 * so collapsing the card unmounts it.
 */
import { View } from 'react-native';
import { Markup } from '../../../../common/text/markup';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import { Disclaimer } from '../../kit/Disclaimer';
import { AncillaryPoints } from './AncillaryPoints';
import type { NewerAncillaryCardProps } from './ancillaryCardProps';
import { CardLink } from './CardLink';
import { ancillaryCardV2Styles } from './newerCardStyles';
import type { AncillaryCardModel } from './useAncillaryCard';

export function BoughtBody({ card, props }: { card: AncillaryCardModel; props: NewerAncillaryCardProps }) {
  const styles = ancillaryCardV2Styles(useKitColors());
  const { content, guid } = card;
  const texts = globalThis.iLn.SelfServeResources;
  // A bundle that sets `descriptionSameAsBulletPoint` gets its description in size 12 with line
  // height 17 instead of 14 with 20, so it matches the points listed right below it.
  const descriptionStyle = content.descriptionSameAsBulletPoint
    ? styles.bulletPointBodyText
    : styles.description;
  return (
    <View>
      {Boolean(content.description) && (
        <View style={styles.noteRoom}>
          <ResponsiveText style={descriptionStyle}>
            <Markup text={content.description} />
          </ResponsiveText>
        </View>
      )}
      <AncillaryPoints
        points={content.points}
        content={content}
        guid={guid}
        fullWidth={props.fullWidth}
        textStyle={styles.bulletPointBodyText}
      />
      {props.showDisclaimer && Boolean(content.disclaimer) && (
        <Disclaimer
          disclaimer={content.disclaimer}
          confirmationTrip={props.confirmationTrip}
          guid={guid}
          disclaimerStyles={{ underlineLink: true }}
        />
      )}
      {content.viewDetails && (
        <CardLink onPress={card.onViewDetails} label={content.title} testID="view-details-button">
          {texts.ViewDetails}
        </CardLink>
      )}
      {Boolean(content.learnMore) && (
        <CardLink onPress={card.onLearnMore} label={content.title} testID="learn-more-button-v2">
          {content.learnMoreText || texts.KnowMore}
        </CardLink>
      )}
    </View>
  );
}
