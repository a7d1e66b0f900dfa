import { Image, StyleSheet, Text, View } from 'react-native';
import { SECOND_BRAND_PORTAL } from '../../../../common/tables/portals';
import { CDN_URL } from '../../../ui/cdn';
import { skinStyles } from '../../../ui/skins/airSkin';

const renderLoader = () => {
  const isSecondBrand = globalThis.PORTAL_ID === SECOND_BRAND_PORTAL;
  const uri = isSecondBrand ? CDN_URL.kq.loaderKQ : CDN_URL.ztr.listingLoader;
  return <Image source={{ uri }} style={styles.picture} testID="searching-picture" />;
};

/** Floats over the page while a search runs and nothing can be shown yet. */
export function SearchingLoader() {
  const texts = globalThis.iLn.ListingResources;
  return (
    <View style={[styles.card, skinStyles.darkGrayBG2]} accessibilityLiveRegion="polite">
      {renderLoader()}
      <Text style={[styles.title, skinStyles.textPrimary]}>{texts.LoaderMsg1}</Text>
      <View style={styles.lines}>
        {[texts.LoaderMsg2, texts.LoaderMsg3, texts.LoaderMsg4].map((line) => (
          <Text key={line} style={[styles.line, skinStyles.whiteColor]}>
            {line}
          </Text>
        ))}
      </View>
    </View>
  );
}

export default SearchingLoader;

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    // Its texts end above the lower edge on a small phone too.
    bottom: '8%',
    width: '94%',
    alignSelf: 'center',
    alignItems: 'center',
    borderRadius: 12,
    padding: 20,
  },
  picture: { width: 100, height: 100, marginBottom: '5%' },
  title: { fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
  lines: { marginTop: 20, gap: 2 },
  line: { fontSize: 14, textAlign: 'center' },
});
