import { useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { GradientBox } from '../../../common/ui/GradientBox';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Button } from '../../../kit/controls/Button';
import { Modal } from '../../../kit/sheets/Modal';
import { modalSettings } from '../../../kit/sheets/modalSettings';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../kit/theme/look';
import { splashScreenTabs } from './splashScreenTabs';

type SplashScreenModalProps = {
  isModalVisible: boolean;
  setModalVisible?: (isVisible: boolean) => void;
  closeModal: () => void;
  onDismiss?: () => void;
};

const BulletPoint = ({ text }: { text: string }) => (
  <View style={styles.point}>
    <View style={styles.bullet} />
    <ResponsiveText style={styles.text}>{text}</ResponsiveText>
  </View>
);

type TabProps = ReturnType<typeof splashScreenTabs>[number] & { width: number };

const SplashScreenTab = ({ title, icon, points, width }: TabProps) => (
  <View style={[styles.tab, { width }]}>
    {icon}
    <ResponsiveText style={styles.title} accessibilityRole="header">
      {title}
    </ResponsiveText>
    <View style={styles.points}>
      {points.map((text) => (
        <BulletPoint key={text} text={text} />
      ))}
    </View>
  </View>
);

/** Introduces the Trips app on the first visit. */
export function SplashScreenModal({ isModalVisible, closeModal, onDismiss }: SplashScreenModalProps) {
  const { Header } = useKitColors();
  const scroll = useRef<ScrollView>(null);
  const [page, setPage] = useState(0);
  const { width } = useWindowDimensions();
  const { SplashScreen, SplashScreenPage, Skip } = globalThis.iLn.SelfServeResources;
  const tabs = splashScreenTabs();

  const updatePage = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    if (layoutMeasurement.width) setPage(Math.trunc(contentOffset.x / layoutMeasurement.width));
  };
  const pageLabel = (index: number) =>
    SplashScreenPage.replace('{{page}}', String(index + 1)).replace('{{count}}', String(tabs.length));
  return (
    <Modal
      title={SplashScreen}
      isModalVisible={isModalVisible}
      closeModal={closeModal}
      onDismiss={onDismiss}
      swipeDirection={[]}
      showHeader={false}
      modalContentStyle={styles.sheet}
    >
      <GradientBox colors={[Header.GradientColor1, Header.GradientColor2]} angle={135} style={styles.ground}>
        <ScrollView
          ref={scroll}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={updatePage}
        >
          {tabs.map((tab) => (
            <SplashScreenTab key={tab.id} {...tab} width={width} />
          ))}
        </ScrollView>
        <View style={styles.foot}>
          <View style={styles.dots}>
            {tabs.map(({ id }, index) => (
              <Button
                key={id}
                type="CLEAR"
                onPress={() => scroll.current?.scrollTo({ x: index * width, animated: true })}
                accessibilityLabel={pageLabel(index)}
                testID={`splash-dot-${index + 1}`}
              >
                <View style={[styles.dot, index === page && styles.currentDot]} />
              </Button>
            ))}
          </View>
          <Button type="CLEAR" haptics onPress={closeModal} style={styles.skip} testID="splash-skip">
            {Skip}
          </Button>
        </View>
      </GradientBox>
    </Modal>
  );
}

const styles = StyleSheet.create({
  sheet: { height: 'auto', backgroundColor: 'transparent' },
  ground: {
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    overflow: 'hidden',
    paddingBottom: modalSettings.TRANSLATE_Y,
  },
  tab: {
    alignItems: 'center',
    gap: normalizeHeight(16),
    paddingHorizontal: normalizeWidth(24),
    paddingTop: normalizeHeight(32),
  },
  title: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', textAlign: 'center', color: '#FFFFFF' },
  points: { alignSelf: 'stretch', gap: normalizeHeight(10) },
  point: { flexDirection: 'row', gap: normalizeWidth(10) },
  bullet: { width: 6, height: 6, marginTop: normalizeHeight(7), borderRadius: 3, backgroundColor: '#FFFFFF' },
  text: { flex: 1, fontSize: 14, lineHeight: 20, color: '#FFFFFF' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: normalizeWidth(12),
    paddingVertical: normalizeHeight(12),
  },
  dots: { flexDirection: 'row' },
  dot: {
    width: normalizeWidth(8),
    height: normalizeWidth(8),
    marginHorizontal: 12,
    marginVertical: 18,
    borderRadius: normalizeWidth(4),
    backgroundColor: '#FFFFFF80',
  },
  currentDot: { width: normalizeWidth(21), backgroundColor: '#FFFFFF' },
  skip: { padding: 12, fontSize: 16, fontWeight: '600', color: '#FFFFFF' },
});
