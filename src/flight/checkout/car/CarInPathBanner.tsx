import { type Ref, useEffect } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { getParsedData } from '../../../common/storage/parsedData';
import { themed, useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { CheckoutBlock } from '../CheckoutBlock';
import { CarPicture, MemberPill, withDiscount } from './carParts';

type CarInPathBannerProps = {
  itemRef?: Ref<View>;
  isCarSelected: boolean;
  showCarInPathPopup: boolean;
  setShowCarInPathPopup: (isShown: boolean) => void;
  /** False while the banner is mounted but hidden. */
  showCarInPathBanner: boolean;
};

type Content = { startBold?: boolean; textContent?: unknown };

/** Returns the parts of the message, alternating between regular and bold. */
function readContent(): { text: string; isBold: boolean }[] {
  const content = getParsedData<Content | null>(globalThis.iLn.CarResources.CarBannerContent, null);
  const runs = Array.isArray(content?.textContent) ? content.textContent : [];
  return runs.map((run, index) => ({
    text: withDiscount(String(run)),
    isBold: index % 2 === (content?.startBold ? 0 : 1),
  }));
}

export function CarInPathBanner(props: CarInPathBannerProps) {
  const { isCarSelected, showCarInPathBanner, showCarInPathPopup, setShowCarInPathPopup } = props;
  const styles = sheet(useColors());
  const texts = globalThis.iLn.CarResources;
  useEffect(() => {
    if (showCarInPathBanner) logEvent(analyticsEvents.carInPathLoaded);
  }, [showCarInPathBanner]);

  const toggle = () => {
    Keyboard.dismiss();
    logEvent(isCarSelected ? analyticsEvents.carInPathChangeCar : analyticsEvents.carInPathSeeCar);
    setShowCarInPathPopup(!showCarInPathPopup);
  };
  return (
    <CheckoutBlock
      ref={props.itemRef}
      title={texts.CarBannerHeader}
      style={styles.content}
      testID="car-banner"
    >
      <View style={styles.row}>
        <CarPicture isChosen={isCarSelected} />
        <View style={styles.words}>
          {!isCarSelected && showCarInPathBanner && (
            <View style={styles.titleRow}>
              <Text style={[styles.text, styles.bold]}>{texts.CarBannerTitle}</Text>
              <MemberPill />
            </View>
          )}
          <Text style={styles.text}>
            {isCarSelected ? (
              <Text style={styles.bold}>{texts.CarBannerContentCarAdded}</Text>
            ) : (
              readContent().map(({ text, isBold }) => (
                <Text key={text} style={isBold && styles.bold}>
                  {text}
                </Text>
              ))
            )}
          </Text>
        </View>
      </View>
      <PressArea
        onPress={toggle}
        style={[styles.button, isCarSelected && styles.lightButton]}
        testID="seeCarOptions"
      >
        <Text style={[styles.label, isCarSelected && styles.lightLabel]}>
          {isCarSelected ? texts.CarBannerButtonChangeCar : texts.CarBannerButtonSeeCar}
        </Text>
      </PressArea>
    </CheckoutBlock>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    content: { padding: 12, gap: 12 },
    row: { flexDirection: 'row', gap: 12 },
    words: { flex: 1, gap: 4 },
    titleRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
    bold: { fontWeight: 'bold' },
    button: {
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: colors.accent,
      backgroundColor: colors.accent,
    },
    label: { fontSize: 16, fontWeight: 'bold', color: colors.onAccent },
    lightButton: { backgroundColor: colors.card },
    lightLabel: { color: colors.link },
  }),
);
