import { useEffect, useRef } from 'react';
import { Animated, Easing, Platform, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { themed, useColors } from '../../../../../common/ui/colors';
import { PressArea } from '../../../../../common/ui/PressArea';
import { Sheet } from '../../../../../common/ui/Sheet';
import { MidScreenButton } from '../../screens/MidScreenButton';
import { useNotificationOffer } from './useNotificationOffer';

const SWING_MS = 1800;
const angles = ['0deg', '14deg', '-12deg', '8deg', '-5deg', '0deg', '0deg'];

function Bell() {
  const { link, infoGround } = useColors();
  const swing = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const ring = Animated.timing(swing, {
      toValue: 1,
      duration: SWING_MS,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    });
    const ringing = Animated.loop(ring);
    ringing.start();
    return () => ringing.stop();
  }, [swing]);
  const inputRange = angles.map((_, index) => index / (angles.length - 1));
  const rotate = swing.interpolate({ inputRange, outputRange: angles });
  return (
    <View aria-hidden style={[styles.disc, { backgroundColor: infoGround }]}>
      <Animated.View style={{ transform: [{ rotate }] }}>
        <Svg width={72} height={72} viewBox="0 0 24 24">
          <Path
            d="M12 3A6 6 0 0 0 6 9V14L4.500 17H19.500L18 14V9A6 6 0 0 0 12 3ZM10 19.500A2 2 0 0 0 14 19.500"
            stroke={link}
            strokeWidth={1.5}
            strokeLinecap="round"
            strokeLinejoin="round"
            fill="none"
          />
        </Svg>
      </Animated.View>
    </View>
  );
}

export function NotificationOpt() {
  const text = sheet(useColors());
  const { isVisible, requestPopupClose, handleNotiPopupRes } = useNotificationOffer();
  const { StayUpdated, NotificationsTell, YesPlease, NotNow } = globalThis.iLn.PaymentResources;
  return (
    <Sheet
      title={StayUpdated}
      visible={isVisible}
      onRequestClose={requestPopupClose}
      backdrop="rgba(52, 52, 52, 0.7)"
    >
      <View style={styles.content}>
        <Bell />
        <Text style={text.message}>{NotificationsTell}</Text>
        <View style={styles.answers}>
          <MidScreenButton label={YesPlease} onPress={() => handleNotiPopupRes(true)} />
          <PressArea onPress={() => handleNotiPopupRes(false)} style={styles.no}>
            <Text style={text.no}>{NotNow}</Text>
          </PressArea>
        </View>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 20, padding: 24 },
  disc: { width: 140, height: 140, borderRadius: 70, alignItems: 'center', justifyContent: 'center' },
  answers: { alignSelf: 'stretch', gap: 4 },
  no: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});

const sheet = themed((colors) =>
  StyleSheet.create({
    message: { fontSize: 16, lineHeight: 22, color: colors.text, textAlign: 'center' },
    no: { fontSize: 17, fontWeight: 'bold', color: colors.link },
  }),
);
