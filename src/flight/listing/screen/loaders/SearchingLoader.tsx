/*
 * Shows the waiting card of a running search: a picture chosen by portal, a title and three lines
 * of text. The same content goes into one of two wrappers, depending on whether screen readers
 * should be told about it. The card places itself near the bottom of its parent.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { SECOND_BRAND_PORTAL } from '../../../../common/tables/portals';
import { themed, useColors } from '../../../../common/ui/colors';
import { LiveRegion } from '../../../../common/ui/LiveRegion';
import { CDN_URL } from '../../../ui/cdn';

/**
 * Pass false for isAnnounced where the texts should not be reported as an alert, for example when
 * something else on the page already speaks.
 */
export function SearchingLoader({ isAnnounced = true }: { isAnnounced?: boolean }) {
  const styles = sheet(useColors());
  const texts = globalThis.iLn.ListingResources;
  const isSecondBrand = globalThis.PORTAL_ID === SECOND_BRAND_PORTAL;
  const uri = isSecondBrand ? CDN_URL.kq.loaderKQ : CDN_URL.ztr.listingLoader;
  // Built once for both wrappers, so the announced and the silent card look alike. The lines serve
  // as their own keys and therefore have to differ from each other.
  const content = (
    <>
      <Image source={{ uri }} style={styles.picture} testID="searching-picture" />
      <Text style={styles.title}>{texts.LoaderMsg1}</Text>
      <View style={styles.lines}>
        {[texts.LoaderMsg2, texts.LoaderMsg3, texts.LoaderMsg4].map((line) => (
          <Text key={line} style={styles.line}>
            {line}
          </Text>
        ))}
      </View>
    </>
  );
  if (!isAnnounced) return <View style={styles.card}>{content}</View>;
  return (
    <LiveRegion role="alert" style={styles.card}>
      {content}
    </LiveRegion>
  );
}

export default SearchingLoader;

/**
 * A function of the colours, so the styles follow the colours that useColors returns during the
 * render.
 */
const sheet = themed((colors) =>
  StyleSheet.create({
    card: {
      position: 'absolute',
      // Keeps the texts above the bottom edge of small phones.
      bottom: '8%',
      width: '94%',
      alignSelf: 'center',
      alignItems: 'center',
      borderRadius: 12,
      padding: 20,
      backgroundColor: colors.raised,
    },
    picture: { width: 100, height: 100, marginBottom: '5%' },
    title: { fontSize: 16, fontWeight: 'bold', textAlign: 'center', color: colors.text },
    lines: { marginTop: 20, gap: 2 },
    line: { fontSize: 14, textAlign: 'center', color: colors.textStrong },
  }),
);
