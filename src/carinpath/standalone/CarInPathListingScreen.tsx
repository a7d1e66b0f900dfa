import { ScrollView, StyleSheet, View } from 'react-native';
import { CarInPathList } from '../list/CarInPathList';
import { carRentalProps } from './carRentalProps';

export const CarInPathListingScreen = () => (
  <View style={styles.screen}>
    <ScrollView showsHorizontalScrollIndicator={false}>
      <CarInPathList {...carRentalProps} />
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
