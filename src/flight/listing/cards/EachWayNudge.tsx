import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/deviceStorage';
import { useAppSelector } from '../../store/hooks';
import {
  selectCriteria,
  selectEachWay,
  selectIsSearchCompleted,
  selectTabs,
} from '../../store/listing/listingSelectors';
import { useSkin } from '../../ui/skins/airSkin';
import { listingStyles } from './listingStyles';
import { ROUND_TRIP } from './tripProps';

const SEEN = 'eachwaybanner_gotit';

/** Hint, shown until dismissed, that outbound and return flights can be chosen separately. */
export function EachWayNudge() {
  const [showGotitNudge, setShown] = useState(() => !getDataFromSessionStorage(SEEN));
  const { text: color } = useColors();
  const skin = useSkin();
  const isOffered = useAppSelector((state) => {
    const { tabList, selectedTab } = selectTabs(state);
    return (
      !selectEachWay(state).selectedTrip &&
      selectCriteria(state)?.tripType === ROUND_TRIP &&
      selectIsSearchCompleted(state) &&
      tabList?.find(({ Value }) => Value === selectedTab)?.IsShowNudge === true
    );
  });
  if (!isOffered || !showGotitNudge) return null;

  const { SelectDepartureAndReturn, GotIt } = globalThis.iLn.ListingResources;
  const handelGotit = () => {
    saveInSessionStorage(SEEN, true);
    setShown(false);
  };
  return (
    <View style={[listingStyles.listingEachwayBanner, skin.listingEachwayBanner]}>
      <Text style={[styles.text, { color }]}>{SelectDepartureAndReturn}</Text>
      <PressArea onPress={handelGotit} style={styles.link}>
        <Text style={[styles.linkText, { color }]}>{GotIt}</Text>
      </PressArea>
      <View style={[listingStyles.triangleBottom, skin.triangleBottom]} />
      <View style={[listingStyles.triangleBottomInner, skin.triangleBottomInner]} />
    </View>
  );
}

const styles = StyleSheet.create({
  text: { width: '75%', fontSize: 14, lineHeight: 20, paddingVertical: 8 },
  link: { width: '25%', minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  // The link colour is too pale on this background.
  linkText: { fontSize: 14, fontWeight: 'bold', textDecorationLine: 'underline' },
});
