import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { InfoIconV2, type TooltipState } from '../../../kit/sheets/InfoIcon';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';

/** Tooltip that explains a line. The parent component keeps its state. */
type LineInfo = {
  haveInfo?: boolean;
  tooltipTitle?: string;
  tooltipContent?: string;
  showTooltip?: TooltipState;
  setShowTooltip?: (change: (state?: TooltipState) => TooltipState) => void;
  onInfoPress?: () => void;
};

export type CartItemProps = LineInfo & {
  label?: ReactNode;
  description?: string;
  /** Text in a pill before the value. */
  preValue?: string;
  preValueSuccess?: boolean;
  value?: ReactNode;
  showValue?: boolean;
  bold?: boolean;
  highlight?: boolean;
  seperator?: string;
};

const ignore = () => {};
const isWords = (content: ReactNode) => typeof content === 'string' || typeof content === 'number';

export function CartItem({ showValue = true, bold, highlight, ...props }: CartItemProps) {
  const styles = sheet(useKitColors());
  const { label, value, preValue, seperator } = props;
  const hasValue = value !== undefined && value !== null;
  const valueLook = [styles.value, highlight && styles.highlightedValue];
  return (
    <View style={styles.row} accessible={isWords(label) && !props.haveInfo}>
      <View style={styles.labels}>
        <View style={styles.label}>
          {isWords(label) || seperator ? (
            <ResponsiveText style={[styles.text, bold && styles.bold, highlight && styles.highlighted]}>
              {label}
              {seperator ? ` ${seperator} ` : ''}
            </ResponsiveText>
          ) : (
            label
          )}
          {props.haveInfo && (
            <InfoIconV2
              tooltipTitle={props.tooltipTitle}
              tooltipContent={props.tooltipContent}
              showTooltip={props.showTooltip}
              setShowTooltip={props.setShowTooltip ?? ignore}
              onPress={props.onInfoPress}
            />
          )}
        </View>
        {Boolean(props.description) && (
          <ResponsiveText style={styles.text}>{props.description}</ResponsiveText>
        )}
      </View>
      {hasValue && (
        <View style={styles.values}>
          {Boolean(preValue) && (
            <View style={[styles.pill, props.preValueSuccess && styles.goodPill]}>
              <ResponsiveText style={[styles.pillText, props.preValueSuccess && styles.goodText]}>
                {preValue}
              </ResponsiveText>
            </View>
          )}
          {showValue && (isWords(value) ? <ResponsiveText style={valueLook}>{value}</ResponsiveText> : value)}
        </View>
      )}
    </View>
  );
}

const INK = '#313541';
const sheet = kitThemed(({ PinBackground, SuccessBackground, Success, Text }) =>
  StyleSheet.create({
    row: {
      minHeight: normalizeHeight(30),
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(8),
    },
    labels: { flex: 1 },
    label: { flexDirection: 'row', alignItems: 'center' },
    text: { flexShrink: 1, fontSize: 13, fontWeight: '400', color: INK },
    bold: { fontWeight: '700' },
    highlighted: { fontSize: 16, fontWeight: '700' },
    values: {
      // No wider than the price, so that the name has the rest of the line.
      flexShrink: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: normalizeWidth(10),
    },
    value: { fontSize: 13, fontWeight: '700', color: INK, textAlign: 'right' },
    highlightedValue: { fontSize: 18 },
    pill: {
      borderRadius: 4,
      paddingHorizontal: normalizeWidth(6),
      paddingVertical: normalizeHeight(5),
      backgroundColor: PinBackground,
    },
    goodPill: { backgroundColor: SuccessBackground },
    pillText: { fontSize: 13, fontWeight: '600', color: Text.Primary },
    goodText: { color: Success },
  }),
);
