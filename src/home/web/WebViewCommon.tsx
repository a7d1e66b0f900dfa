import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { asUri } from '../../common/links/outsideAddress';
import type { UserDetails } from '../../flight/store/session';
import { CDN_BASE_URL } from '../../flight/ui/cdn';
import { WebViewScreen, type WebViewScreenProps } from '../../flight/ui/popUp/WebViewScreen';
import type { WebPageHandle } from '../../platform/WebPage';

const RELOAD_AFTER_MS = 10;

function LoadingCover({ historyPath }: { historyPath: string }) {
  if (historyPath !== '/webview/hotel') {
    return (
      <View style={styles.cover}>
        <ActivityIndicator size="large" color="#1255AE" />
      </View>
    );
  }
  return (
    <View style={styles.cover}>
      <Text style={styles.coverText}>{globalThis.iLn.HomeResources.FindingBestHotelDeals}</Text>
      <Image
        source={{ uri: `${CDN_BASE_URL}/n/Common/hotel/m/hotel-loading.gif` }}
        style={styles.coverPicture}
        accessible={false}
      />
    </View>
  );
}

type WebViewCommonProps = Omit<WebViewScreenProps, 'source' | 'webViewRef'> & {
  uri: string;
  historyPath: string;
  /** The page has requested a sign-in, so it reloads whenever a traveller signs in. */
  reload: boolean;
};

/** Page of the web site. The host can go back within the page, and the page reloads after a sign-in. */
export function WebViewCommon({ uri, historyPath, reload, ...props }: WebViewCommonProps) {
  const userDetails = useSelector((state: { userDetails?: UserDetails | null }) => state.userDetails);
  const page = useRef<WebPageHandle>(null);
  const lastAddress = useRef(uri);
  const [shownAddress, setShownAddress] = useState<string | undefined>(uri);
  // On a slow phone, React may never render the moment in which the page is hidden. The new key makes the page reload
  // anyway.
  const [visit, setVisit] = useState(0);

  useEffect(() => {
    globalThis.webViewBack = () => page.current?.goBack();
  }, []);
  useEffect(() => {
    // A reload during a payment could start the payment again.
    if (!reload || !userDetails || globalThis.webViewBackFlag === null) return;
    setShownAddress(undefined);
    const timer = setTimeout(() => {
      setShownAddress(lastAddress.current);
      setVisit((count) => count + 1);
    }, RELOAD_AFTER_MS);
    return () => clearTimeout(timer);
  }, [reload, userDetails]);

  if (shownAddress === undefined) return null;
  return (
    <WebViewScreen
      key={visit}
      {...props}
      webViewRef={page}
      source={{ uri: asUri(shownAddress) }}
      renderLoading={() => <LoadingCover historyPath={historyPath} />}
      onNavigationStateChange={(state) => {
        if (state.url) lastAddress.current = state.url;
        props.onNavigationStateChange?.(state);
      }}
    />
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#f0f0f0',
  },
  coverText: { bottom: 50, fontSize: 18, fontWeight: 'bold', textAlign: 'center', color: 'black' },
  coverPicture: { width: 132, height: 132 },
});
