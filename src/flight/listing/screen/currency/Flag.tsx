import { Image, StyleSheet, View } from 'react-native';
import { CDN_URL } from '../../../ui/cdn';

// Distance of each flag from the top of the sprite image, which has two columns.
const LEFT: Record<string, number> = {
  USD: 0,
  INR: 30,
  GBP: 60,
  AUD: 90,
  IRL: 120,
  MYR: 149,
  AED: 180,
  ZAR: 210,
  VEF: 240,
  COP: 330,
  BRL: 360,
  ARS: 390,
  KYD: 450,
  CHF: 480,
  ANG: 510,
  BBD: 540,
  HTG: 570,
  TTD: 600,
  NOK: 630,
  HUF: 660,
  NPR: 690,
  BND: 720,
  SAR: 750,
  KRW: 780,
  PYG: 810,
};
const RIGHT: Record<string, number> = {
  CAD: 0,
  MXN: 30,
  CNY: 60,
  HKD: 90,
  SGD: 120,
  PHP: 150,
  TRY: 180,
  NZD: 210,
  PEN: 270,
  DOP: 390,
  EUR: 420,
  JPY: 450,
  XCD: 480,
  AWG: 510,
  BSD: 540,
  JMD: 570,
  DKK: 600,
  SEK: 630,
  LKR: 660,
  TWD: 690,
  MOP: 720,
  THB: 750,
  IDR: 780,
  BOB: 810,
  ISK: 870,
};

export function Flag({ code }: { code: string }) {
  const place = code in RIGHT ? { left: -40, top: -RIGHT[code]! } : { left: 0, top: -(LEFT[code] ?? 0) };
  return (
    <View style={styles.window} aria-hidden>
      <Image source={{ uri: CDN_URL.common.currencySprite }} style={[styles.all, place]} />
    </View>
  );
}

const styles = StyleSheet.create({
  window: { width: 24, height: 19, overflow: 'hidden' },
  all: { position: 'absolute', width: 62, height: 886 },
});
