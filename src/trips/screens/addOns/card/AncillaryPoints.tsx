/*
 * Renders the selling points of an add-on, with links inside their texts and optional conditions
 * beside them. `AncillaryPoints` walks the list and draws each point and its sub-points through
 * `AncillaryPoint`, which has `generateModifiedText` turn the text into strings and links. The
 * content's `urlMap` gives the key for a placeholder, and `generateBundleInlineUrl` makes the
 * address from that key.
 */
import { StyleSheet, type TextStyle, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { generateListOfTextsAndLinks } from '../../../../kit/text/parsedText';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { AncillaryPoint as Point } from '../../../domain/ancillaries/ancillaryPoints';
import { AncillaryPointType } from '../../../domain/vocabulary/ancillaryNames';
import { DisclaimerLink } from '../../kit/DisclaimerLink';
import { InfoIcon } from '../../kit/tripIcons';
import { type CardContent, generateBundleInlineUrl } from './bundleContent';

type PointsProps = {
  points?: readonly Point[];
  content: Pick<CardContent, 'conditions' | 'urlMap'>;
  guid?: string;
  fullWidth?: boolean;
  textStyle: TextStyle;
};

/**
 * Returns a text with its placeholders as links. A placeholder whose name is also its key shows the address itself. One
 * without a known address looks like plain text.
 */
export function generateModifiedText(
  text: string | undefined,
  urlMap: CardContent['urlMap'],
  guid: string | undefined,
  style: TextStyle,
  linkStyle: TextStyle,
) {
  return generateListOfTextsAndLinks(text).map(({ id, type, payload }) => {
    if (type !== 'link') return payload.text;
    const name = payload.placeholderText ?? '';
    // For a name that is not in the map the key is undefined and cannot equal the name, so the
    // label remains the placeholder's own words.
    const key = urlMap?.[name];
    const url = generateBundleInlineUrl(key);
    return (
      <DisclaimerLink
        key={id}
        label={key === name ? url : name}
        url={url}
        guid={guid}
        style={url ? [style, linkStyle] : style}
      />
    );
  });
}

/**
 * A header has no bullet and uses its own text style instead of the caller's. The extra spacing
 * needs both `fullWidth` and content that has `conditions`.
 */
function AncillaryPoint({ point, ...props }: PointsProps & { point: Point }) {
  const styles = pointStyles(useKitColors());
  const { conditions, urlMap } = props.content;
  const isHeader = point.type === AncillaryPointType.BULLET_HEADER;
  // A condition appears in one of two ways: in a column at the right, or, for a lazy point, merely
  // as an asterisk after the text. A point without a condition gets neither.
  const showsCondition = Boolean(point.condition && !point.lazy);
  const style = isHeader ? styles.headerText : props.textStyle;
  return (
    <View
      style={[
        styles.point,
        conditions && props.fullWidth && styles.roomyPoint,
        point.showInfoIcon && styles.centred,
      ]}
    >
      {!isHeader && (
        <View style={styles.bulletContainer}>
          {point.showInfoIcon ? <InfoIcon useOutlineIcon={false} /> : <View style={styles.bullet} />}
        </View>
      )}
      <View style={styles.text}>
        <ResponsiveText style={style}>
          {generateModifiedText(point.text, urlMap, props.guid, style, styles.link)}
          {point.lazy && point.condition ? ' *' : ''}
        </ResponsiveText>
      </View>
      {showsCondition && (
        <View style={styles.conditionContainer}>
          <ResponsiveText style={styles.condition}>{point.condition}</ResponsiveText>
        </View>
      )}
    </View>
  );
}

export function AncillaryPoints({ points = [], ...props }: PointsProps) {
  const styles = pointStyles(useKitColors());
  return points.map((point, index) => {
    // Any `gridColumns` above 1 gives two columns, since each cell takes half the width: 3 looks
    // the same as 2. Sub-points lose their type, so one marked as a header is still drawn with a
    // bullet. Their own sub-points, if they had some, would not be drawn.
    const { subPoints = [], gridColumns = 1 } = point;
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: a service's points stay in their order
      <View key={index}>
        <AncillaryPoint {...props} point={point} />
        {subPoints.length > 0 && (
          <View style={[styles.subPoints, gridColumns > 1 && styles.grid]}>
            {subPoints.map((subPoint, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: see above
              <View key={place} style={gridColumns > 1 && styles.col2}>
                <AncillaryPoint {...props} point={{ ...subPoint, type: undefined }} />
              </View>
            ))}
          </View>
        )}
      </View>
    );
  });
}

/**
 * The bullet sits in a container of fixed width, so texts line up whether a dot or the info icon
 * precedes them. The text takes what remains beside the bullet and the condition, which has a
 * third of the row.
 */
const pointStyles = kitThemed((colors) =>
  StyleSheet.create({
    point: {
      flexDirection: 'row',
      alignItems: 'flex-start',
      gap: normalizeWidth(8),
      paddingVertical: normalizeHeight(4),
    },
    roomyPoint: { paddingVertical: normalizeHeight(10) },
    centred: { alignItems: 'center' },
    bulletContainer: { width: normalizeWidth(17), paddingVertical: 5, alignItems: 'center' },
    bullet: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.Success },
    text: { flex: 1 },
    headerText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.Text.SecondaryHeading },
    link: { color: colors.Text.Link, textDecorationLine: 'underline' },
    conditionContainer: { width: '33%' },
    condition: {
      fontSize: 10,
      lineHeight: 16,
      fontWeight: '700',
      textAlign: 'right',
      color: colors.Text.SecondaryHeading,
    },
    subPoints: { paddingVertical: normalizeHeight(4) },
    grid: { flexDirection: 'row', flexWrap: 'wrap' },
    col2: { width: '50%' },
  }),
);
