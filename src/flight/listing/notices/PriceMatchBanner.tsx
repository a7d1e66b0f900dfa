/*
 * Shows a banner about better prices to travellers whom an experiment selects, and opens a chat
 * from it. A hook decides once after mounting whether the banner appears and logs that it was
 * seen. The button then leads either to the chat inside the host app or to a web page, and both
 * receive the link to the search.
 */
import { useEffect, useState } from 'react';
import { ImageBackground, StyleSheet, Text } from 'react-native';
import { askExperiment } from '../../../common/askExperiment';
import { isIOS } from '../../../common/platformValues';
import { withServiceOrigin } from '../../../common/tables/addresses';
import { PressArea } from '../../../common/ui/PressArea';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { hasCode } from '../../config/helpers/codes';
import { CDN_BASE_URL, CDN_URL } from '../../ui/cdn';
import { useHostPromotions } from './hostPromotions';

type ChatRequest = { type: string; refferUrl: string; source: string };

/**
 * Both functions are supplied by the host app and may be undefined, so callers check for them
 * first.
 */
declare global {
  /** Returns what the host knows about the traveller's booked trips. */
  var selfServeState: (() => { hasUpcomingTrips?: boolean } | null | undefined) | undefined;
  var openSelfServeChatbot: ((request: ChatRequest, fromMainApp: boolean) => void) | undefined;
}

const KNOW_MORE = '/n/Portals/air/apps/Dovrel/dvlKnowMore.html';
/**
 * Delay between showing the banner and logging it as visible.
 */
const SEEN_MS = 200;

/**
 * Starts as false, so nothing is rendered until the experiment has answered.
 */
function useIsShown(): boolean {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    // Travellers with upcoming trips are left out before the experiment is asked, and without the
    // experiment library the banner stays hidden.
    if (globalThis.selfServeState?.()?.hasUpcomingTrips || !globalThis.Ombrix) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isMounted = true;
    void askExperiment('dvl_banner', 'control').then((variation) => {
      // The answer can arrive after the banner has been unmounted. Neither the state nor the timer
      // may be set then.
      if (!isMounted || variation !== 'variation') return;
      setShown(true);
      timer = setTimeout(() => logEvent({ ...analyticsEvents.listing_qln_banner_visible }), SEEN_MS);
    });
    // Leaving within the 200 ms also cancels the log entry. Clearing an undefined timer does
    // nothing.
    return () => {
      isMounted = false;
      clearTimeout(timer);
    };
  }, []);
  return isShown;
}

function knowMore(): void {
  logEvent({ ...analyticsEvents.listing_qln_knowMore_clicked });
  globalThis.openURL?.(CDN_BASE_URL + KNOW_MORE, 'Quellan');
}

function openChat(referralUrl: string, isInApp: boolean): void {
  // The link has a query of its own, so it is encoded to remain one parameter: "?a=1&b=2" becomes
  // "%3Fa%3D1%26b%3D2". Both routes below receive the encoded form.
  const refferUrl = encodeURIComponent(referralUrl);
  const source = `${isIOS ? 'ios' : 'android'}_app`;
  logEvent({ ...analyticsEvents.listing_qln_chat_clicked });
  // The chat in the app needs the host's flag, its function and the feature code together. If one
  // is missing, the web page opens instead.
  if (isInApp && globalThis.openSelfServeChatbot && hasCode('selfserve_chat')) {
    globalThis.openSelfServeChatbot({ type: 'DVL', refferUrl, source }, true);
    return;
  }
  // The web chat is built on the domain of the current portal, which `withServiceOrigin` may map
  // to another origin.
  const host = `https://${globalThis.torvikSetting.ProfileSettings.DomainId}`;
  const query = `type=dvl&refferUrl=${refferUrl}&source=${source}`;
  globalThis.openURL?.(`${withServiceOrigin(host)}/chatbot/?${query}`, 'Chat');
}

/** Invites the traveller to report a better price in a chat that receives a link to the search. */
export function DovrelBanner({ referralUrl }: { referralUrl: string }) {
  const isShown = useIsShown();
  const { selfServEnabled } = useHostPromotions();
  // Comes after both hooks, so that their order stays the same once the banner appears.
  if (!isShown) return null;
  const texts = globalThis.iLn.ListingResources;
  return (
    <ImageBackground
      source={{ uri: CDN_URL.common.dvlbanner }}
      style={styles.banner}
      imageStyle={styles.picture}
      testID="priceMatchBanner"
    >
      <Text role="heading" style={styles.title}>
        {texts.BetterPrice}
      </Text>
      <Text style={styles.text}>
        {texts.BetterPriceText}
        <Text accessibilityRole="link" onPress={knowMore} style={styles.link}>
          {' *'}
          <Text style={styles.underlined}>{texts.KnowMore}</Text>
        </Text>
      </Text>
      <PressArea onPress={() => openChat(referralUrl, Boolean(selfServEnabled))} style={styles.button}>
        <Text style={styles.buttonText}>{texts.LetUsKnow}</Text>
      </PressArea>
    </ImageBackground>
  );
}

export default DovrelBanner;

// Fixed colours, because the background picture is light in both skins.
const styles = StyleSheet.create({
  banner: {
    marginHorizontal: 8,
    marginVertical: 6,
    padding: 16,
    gap: 10,
    borderRadius: 15,
    overflow: 'hidden',
    backgroundColor: '#f3eefb',
  },
  picture: { borderRadius: 15 },
  title: { width: '90%', fontSize: 20, lineHeight: 26, fontWeight: 'bold', color: '#800080' },
  text: { width: '70%', fontSize: 14, lineHeight: 20, color: 'black' },
  link: { color: '#0068d6' },
  underlined: { textDecorationLine: 'underline' },
  button: {
    width: '50%',
    minWidth: 160,
    minHeight: 44,
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: '#006ee3',
  },
  buttonText: { fontSize: 15, fontWeight: 'bold', textAlign: 'center', color: 'white' },
});
