import type { ReactNode } from 'react';
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { listingStyles } from '../cards/listingStyles';

/** FF: several one-way tickets, VD: value deal, BE: basic economy. */
export type NoticeCode = 'FF' | 'VD' | 'BE';

export type FareNoticeProps = {
  showDescription?: boolean;
  openDescription: (event: GestureResponderEvent, code: NoticeCode) => void;
};

type NoticeProps = FareNoticeProps & { code: NoticeCode; message: ReactNode; children: ReactNode };

export function FareNotice({ code, message, children, showDescription, openDescription }: NoticeProps) {
  const colors = useColors();
  const { LearnMore, Less } = globalThis.iLn.ListingResources;
  return (
    <View
      style={[listingStyles.dealsMsgContainer, { backgroundColor: colors.raised }]}
      testID={code === 'FF' ? 'flight-details-closed-view' : undefined}
    >
      <Text style={[noticeStyles.text, { color: colors.text }]} testID="message-view">
        {message}{' '}
        <Text
          style={[noticeStyles.link, { color: colors.link }]}
          accessibilityRole="link"
          aria-expanded={Boolean(showDescription)}
          onPress={(event) => openDescription(event, code)}
        >
          {showDescription ? Less : LearnMore}
        </Text>
      </Text>
      {showDescription && <View style={noticeStyles.description}>{children}</View>}
    </View>
  );
}

export const noticeStyles = StyleSheet.create({
  text: { fontSize: 12, lineHeight: 18 },
  bold: { fontWeight: 'bold' },
  link: { textDecorationLine: 'underline' },
  description: { marginTop: 6, gap: 4 },
});
