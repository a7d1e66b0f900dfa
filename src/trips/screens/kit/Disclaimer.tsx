import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { getParsedData } from '../../../common/storage/parsedData';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { generateDynamicDisclaimerUrl } from '../../../kit/links/disclaimerLinks';
import { generateListOfTextsAndLinks, type PlaceholderValue } from '../../../kit/text/parsedText';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { ConfirmationTrip } from '../../../kit/tripsApp';
import { DisclaimerLink } from './DisclaimerLink';

/** Content of a disclaimer, parsed from JSON. The texts may contain {{placeholders}}. */
export type DisclaimerContent = {
  DisclaimerTitle?: string;
  /** Emphasised words at the start of the paragraph. */
  DisclaimerLegend?: string;
  DisclaimerDescription?: string;
  DisclaimerPoints?: string[];
  /** Placeholders that are links, with the name of each link's target. */
  DisclaimerMap?: Readonly<Record<string, string>>;
  /** Placeholders that are words with their own style. */
  DisclaimerValues?: PlaceholderValue[];
};

export type DisclaimerProps = {
  /** Resource text with a `DisclaimerContent` as JSON. */
  disclaimer?: string;
  guid?: string;
  confirmationTrip?: ConfirmationTrip;
  /** Amount in US dollars, for placeholders that show one. */
  usdAmount?: number;
  disclaimerStyles?: {
    text?: StyleProp<TextStyle>;
    highlightedText?: StyleProp<TextStyle>;
    emphasisedText?: StyleProp<TextStyle>;
    underlineLink?: boolean;
  };
  textStyle?: StyleProp<TextStyle>;
  /** Values that only the screen knows, keyed by the text that each one replaces. */
  dynamicContentMap?: Readonly<Record<string, string | number | undefined>>;
  /** Link targets that only the screen knows, by name. */
  urlMap?: Readonly<Record<string, string | undefined>>;
};

type TextWithLinksProps = Omit<DisclaimerProps, 'disclaimer'> & {
  content: DisclaimerContent;
  legend?: string;
  text?: string;
};

function TextWithLinks({ content, legend, text, ...props }: TextWithLinksProps) {
  const styles = disclaimerStyles(useKitColors());
  const { disclaimerStyles: extra, textStyle, dynamicContentMap = {}, urlMap = {} } = props;
  const stylesByType: Readonly<Record<string, StyleProp<TextStyle>>> = {
    highlighted_text: [styles.highlighted, extra?.highlightedText],
    emphasised_text: [styles.emphasised, extra?.emphasisedText],
  };
  return (
    <ResponsiveText style={[styles.text, textStyle]}>
      {legend && <ResponsiveText style={styles.legend}>{legend} </ResponsiveText>}
      {generateListOfTextsAndLinks(text, content.DisclaimerValues).map(({ id, type, payload }) => {
        const words = payload.text ?? '';
        if (type !== 'link')
          return words ? (
            <ResponsiveText key={id} style={stylesByType[type] ?? [styles.text, textStyle, extra?.text]}>
              {dynamicContentMap[words] ?? words}
            </ResponsiveText>
          ) : null;
        const name = payload.placeholderText ?? '';
        const key = content.DisclaimerMap?.[name] ?? '';
        const target =
          generateDynamicDisclaimerUrl(key, props.confirmationTrip, props.guid, props.usdAmount) ||
          urlMap[key];
        return (
          <DisclaimerLink
            key={id}
            label={key === name ? target : name}
            url={target}
            guid={props.guid}
            underlineLink={extra?.underlineLink}
          />
        );
      })}
    </ResponsiveText>
  );
}

/** Small print: a title, a paragraph and bullet points. Shows nothing if the text cannot be parsed. */
export function Disclaimer({ disclaimer, ...props }: DisclaimerProps) {
  const styles = disclaimerStyles(useKitColors());
  const content = getParsedData<DisclaimerContent | null>(disclaimer, {}) ?? {};
  const { DisclaimerTitle, DisclaimerLegend, DisclaimerDescription, DisclaimerPoints = [] } = content;
  return (
    <View>
      {Boolean(DisclaimerTitle) && <ResponsiveText style={styles.legend}>{DisclaimerTitle}</ResponsiveText>}
      {Boolean(DisclaimerLegend || DisclaimerDescription) && (
        <TextWithLinks {...props} content={content} legend={DisclaimerLegend} text={DisclaimerDescription} />
      )}
      {DisclaimerPoints.map((point) => (
        <View key={point} style={styles.point}>
          <View style={styles.bullet} />
          <View style={styles.pointText}>
            <TextWithLinks {...props} content={content} text={point} />
          </View>
        </View>
      ))}
    </View>
  );
}

const disclaimerStyles = kitThemed(({ Text }) =>
  StyleSheet.create({
    legend: { fontSize: 10, fontWeight: '600', color: Text.Tertiary },
    text: { fontSize: 10, fontWeight: '400', color: Text.Tertiary },
    emphasised: { fontSize: 10, fontWeight: '700', color: Text.Primary },
    highlighted: { fontSize: 10, fontWeight: '400', color: Text.Highlight },
    point: { flexDirection: 'row', gap: normalizeWidth(7), marginVertical: normalizeHeight(2) },
    // Sized by its text, so that it does not collapse in a parent without a width of its own.
    pointText: { flexShrink: 1 },
    bullet: {
      width: normalize(4),
      height: normalize(4),
      marginVertical: normalizeHeight(6),
      borderRadius: normalize(2),
      backgroundColor: Text.Tertiary,
    },
  }),
);
