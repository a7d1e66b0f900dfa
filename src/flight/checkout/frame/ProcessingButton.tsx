import { Image, StyleSheet, Text, View } from 'react-native';
import { CDN_URL } from '../../ui/cdn';
import { useSkin } from '../../ui/skins/airSkin';
import { commonStyles } from '../../ui/styles/commonStyles';
import { paymentTexts } from '../paymentTexts';

/** Non-interactive copy of the book button as it looks after a press, for example in screenshots. */
export function ProcessingButton() {
  const { BookingIsProcessing, DoNotCloseBrowserOrHitBackButton } = paymentTexts();
  return (
    <View style={[commonStyles.bookButton, useSkin().bookButtonBg]}>
      <Image source={{ uri: CDN_URL.common.greenLoader }} style={styles.loader} />
      <Text style={styles.title}>{BookingIsProcessing}</Text>
      <Text style={styles.note}>{DoNotCloseBrowserOrHitBackButton}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  loader: { width: '100%', height: 14 },
  title: { fontSize: 18, fontWeight: 'bold', color: 'white', textAlign: 'center' },
  note: { fontSize: 11, fontWeight: 'bold', color: 'white', textAlign: 'center' },
});
