import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import {
  selectEachWay,
  selectFilter,
  selectIsSearchCompleted,
} from '../../../store/listing/listingSelectors';
import { logAndShowFailure } from '../../../ui/showFailure';
import { changeTab } from '../../list/tabs';
import { MessageBar } from './MessageBar';

const OTHER_FARES = 'flexifare';

/** Which results are shown instead of exact ones, by the message type of the service. */
const KINDS: Record<string, 'NoResultNearbyMsg' | 'NoResultAlternateDateMsg' | 'both'> = {
  NEARBY_WITH_ALTERNATE_AND_EXACT_DATE: 'NoResultNearbyMsg',
  NEARBY_WITH_EXACT_DATE: 'NoResultNearbyMsg',
  ALTERNATE_WITH_EXACT_AND_NEARBY_AIRPORT: 'NoResultAlternateDateMsg',
  ALTERNATE_WITH_EXACT_AIRPORT: 'NoResultAlternateDateMsg',
  NEARBY_WITH_ALTERNATE_DATE: 'both',
  ALTERNATE_AND_NEARBY: 'both',
  NEARBY_WITH_ALTERNATE_AND_EXACT_DATE_AND_ALTERNATE: 'both',
};

function LinkText({ onPress, children }: { onPress?: () => void; children: ReactNode }) {
  const { linkOnTint: color } = useColors();
  return (
    <Text style={[styles.link, { color }]} accessibilityRole={onPress && 'link'} onPress={onPress}>
      {children}
    </Text>
  );
}

export function getNoResultMessage(messageType: string, changeToTab: (tab: string) => void) {
  const texts = globalThis.iLn.ListingResources;
  const kind = KINDS[messageType];
  if (kind === 'both') return <Text style={styles.bold}>{texts.NoResultAltAandNearby}</Text>;
  if (!kind) {
    return (
      <Text>
        {`${texts.FilterMsg1} `}
        <Text style={styles.bold}>{texts.FilterMsg2}</Text>
        <LinkText>{` ${texts.Filtermsg3}`}</LinkText>
      </Text>
    );
  }
  return (
    <Text>
      <Text style={styles.bold}>{texts[`${kind}1`]}</Text>
      {` ${texts[`${kind}2`]} `}
      <LinkText onPress={() => changeToTab(OTHER_FARES)}>{texts[`${kind}3`]}</LinkText>
      {` ${texts[`${kind}4`]}`}
    </Text>
  );
}

/** Shown above the cards when the results do not match the search exactly. */
export function FilterMessage() {
  const dispatch = useAppDispatch();
  const isSearchCompleted = useAppSelector(selectIsSearchCompleted);
  const message = useAppSelector((state) => selectFilter(state).showFilteredMsg);
  const { isEachWaySelected, selectedTrip } = useAppSelector(selectEachWay);
  const isShownOnTrip = isEachWaySelected && selectedTrip?.alternateMsgType;
  if (!isSearchCompleted || isShownOnTrip || !message) return null;
  const toTab = (tab: string) => {
    dispatch(changeTab(tab)).catch(logAndShowFailure('Failed to change the tab'));
  };
  return <MessageBar>{getNoResultMessage(message, toTab)}</MessageBar>;
}

const styles = StyleSheet.create({
  bold: { fontWeight: 'bold' },
  link: { textDecorationLine: 'underline' },
});
