import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { type Colors, themed, useColors } from './colors';
import { LiveRegion } from './LiveRegion';
import { Mark, type MarkName } from './Mark';

type NoticeKind = 'info' | 'success' | 'warning' | 'error';

type NoticeBoxProps = {
  kind: NoticeKind;
  title?: string;
  /**
   * The notice appears on a page that is already open, as errors do, and is announced. Notices that open with their
   * page are not.
   */
  isAnnounced?: boolean;
  /** A text, or custom lines and buttons. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

const marks: Record<NoticeKind, MarkName> = {
  info: 'info',
  success: 'tick',
  warning: 'warning',
  error: 'warning',
};

const grounds = ({ infoGround, successGround, warningGround, errorGround }: Colors) => ({
  info: infoGround,
  success: successGround,
  warning: warningGround,
  error: errorGround,
});

export function NoticeBox({
  kind,
  isAnnounced = kind === 'error',
  title,
  children,
  ...props
}: NoticeBoxProps) {
  const colors = useColors();
  const styles = sheet(colors);
  return (
    <LiveRegion
      role={isAnnounced ? 'alert' : 'status'}
      style={[styles.box, { borderColor: colors[kind], backgroundColor: grounds(colors)[kind] }, props.style]}
      testID={props.testID}
    >
      <Mark name={marks[kind]} color={colors[kind]} size={20} />
      <View style={styles.texts}>
        {Boolean(title) && <Text style={[styles.text, styles.title]}>{title}</Text>}
        {typeof children === 'string' ? <Text style={styles.text}>{children}</Text> : children}
      </View>
    </LiveRegion>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    box: { flexDirection: 'row', gap: 10, padding: 12, borderWidth: 1, borderLeftWidth: 4, borderRadius: 4 },
    texts: { flex: 1, gap: 4 },
    title: { fontWeight: 'bold' },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
  }),
);
