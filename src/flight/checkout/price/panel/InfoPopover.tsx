import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { andBefore } from '../../../../common/text/language';
import { useColors } from '../../../../common/ui/colors';
import { Mark } from '../../../../common/ui/Mark';
import { CustomPopover } from '../../../ui/CustomPopover';
import { PageLink } from '../../../ui/PageLink';

export const InfoMark = ({ color, size = 16 }: { color?: string; size?: number }) => {
  const { link } = useColors();
  return <Mark name="info" size={size} color={color ?? link} />;
};

type Open = (address?: string, title?: string) => void;
type InfoPopoverProps = { text: string | ((open: Open) => ReactNode) };

/** A link in the explanation opens its page after the popover has closed. */
export function InfoPopover({ text }: InfoPopoverProps) {
  const { text: color } = useColors();
  return (
    <CustomPopover
      popoverLink={<InfoMark />}
      popoverStyle={styles.mark}
      popoverContent={(closeThen) => (
        <View style={styles.content}>
          <Text style={[styles.text, { color }]}>
            {typeof text === 'function'
              ? text((address, title) => closeThen(() => globalThis.openURL?.(address, title)))
              : text}
          </Text>
        </View>
      )}
    />
  );
}

type FeeLink = { text: string; address?: string; title?: string };

/** Returns a sentence with two links that says what the price includes, such as "…taxes and fees…". */
export const feeSentence =
  (before: string, first: FeeLink, second: FeeLink, after: string) =>
  (open: Open): ReactNode => (
    <Text>
      {before}
      <PageLink {...first} open={open} />
      {` ${andBefore(second.text, globalThis.iLn.PaymentResources.and)} `}
      <PageLink {...second} open={open} />
      {after}
    </Text>
  );

const styles = StyleSheet.create({
  mark: { minWidth: 24, minHeight: 24, alignItems: 'center', justifyContent: 'center' },
  content: { paddingLeft: 12 },
  text: { fontSize: 13, lineHeight: 19 },
});
