import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { airHistory } from '../../config/airHistory';
import { service } from '../../config/appServices';
import { useAppDispatch } from '../../store/hooks';
import { skinStyles } from '../../ui/skins/airSkin';
import { getKeyValQueryString } from '../../webcommon/queryStringHelper';
import { resetListing, resetPayment } from '../actions';
import type { RouteProps } from '../airRoutes';
import { parsePaymentLink } from './paymentLinks';
import { parseNativeDeeplink } from './searchLinks';

const PAYMENT_LINK = 'vqwb';

/** Stands on screen while the link in its query is turned into a page of the app. */
export function ClientHandler({ location }: Partial<RouteProps>) {
  const dispatch = useAppDispatch();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another link is another location
  useEffect(() => {
    const { search } = airHistory.location;
    const { bk } = getKeyValQueryString(search);
    void dispatch(bk?.toLowerCase() === PAYMENT_LINK ? parsePaymentLink() : parseNativeDeeplink(search));
    dispatch(resetListing());
    dispatch(resetPayment());
  }, [dispatch, location]);

  const SearchingLoader = service('SearchingLoader');
  if (SearchingLoader) return <SearchingLoader />;
  return (
    <View style={[styles.page, skinStyles.darkGrayBG]}>
      <ActivityIndicator size="large" color={skinStyles.textLinkColor.color} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
