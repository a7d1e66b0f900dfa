import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ScreenReaderOnly } from '../../common/ui/LiveRegion';
import { PressArea } from '../../common/ui/PressArea';
import { airHistory } from '../config/airHistory';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { selectHotel } from '../store/hotel';
import { selectSeatMap } from '../store/payment/paymentSelectors';
import { useSkin } from '../ui/skins/airSkin';
import type { Step } from './pageType';
import { manageSteps, setNextStep } from './steps';

type StepTab = { index: number; tab: Step; path: string; title: () => string };

const texts = () => globalThis.iLn.PaymentResources;

const steps: readonly StepTab[] = [
  { index: 1, tab: 'review', path: '/air/review', title: () => texts().Details },
  { index: 2, tab: 'pax', path: '/air/pax', title: () => texts().Passengers },
  { index: 3, tab: 'seatmap', path: '/air/seatmap', title: () => texts().Seats },
  { index: 4, tab: 'hotels', path: '/air/hotels', title: () => texts().Hotels },
  { index: 5, tab: 'book', path: '/air/book', title: () => texts().Payment },
];

/** These steps require the data of the passenger form. */
const afterPassengers: readonly Step[] = ['book', 'seatmap', 'hotels'];

const NARROW = 380;
const SMALL_TEXT = 12;
const MEDIUM_TEXT = 13;

const DoneStar = () => (
  <View accessible role="img" accessibilityLabel={texts().StepDone}>
    <Svg width={14} height={14} viewBox="0 0 24 24" aria-hidden>
      <Path
        d="M12 1.5l3 2.3 3.8-.3.9 3.7 3.2 2.1-1.5 3.5 1 3.7-3.4 1.7-1.5 3.5-3.7-.7-3.3 1.9-2.6-2.8-3.8-.5.1-3.8L1.5 12.7l2-3.2L3.1 5.7l3.7-1L9 1.6z"
        fill="#379e0a"
      />
      <Path d="M7.5 12.3l3.2 3.2 5.8-6.5" stroke="white" strokeWidth={2.4} fill="none" />
    </Svg>
  </View>
);

type PaymentTabProps = {
  /** `index` of the current page in `steps`. */
  currentStep: number;
  item: StepTab;
  submitPax?: () => void;
  isSeatMapAvailable: boolean;
  isHotelAvailable: boolean;
  isSmallDevice: boolean;
  /** Minimum width. Tabs whose labels do not fit next to each other wrap into two rows. */
  share: `${number}%`;
};

export function PaymentTab(props: PaymentTabProps) {
  const { currentStep, item, submitPax, isSeatMapAvailable, isHotelAvailable, isSmallDevice, share } = props;
  const dispatch = useAppDispatch();
  const skin = useSkin();
  const isActive = airHistory.location.pathname === item.path;
  const isDone = currentStep > item.index;
  const isReached = isActive || isDone;
  const hasFiveTabs = isSeatMapAvailable && isHotelAvailable;
  const isSmall = hasFiveTabs ? isSmallDevice : isSeatMapAvailable || isHotelAvailable;

  const open = async () => {
    const current = steps[currentStep - 1]!.tab;
    await dispatch(setNextStep(item.tab));
    // Submitting the form validates it, and then opens the selected step.
    if (current === 'pax' && afterPassengers.includes(item.tab)) submitPax?.();
    else dispatch(manageSteps(current));
  };

  const color = isReached ? skin.paymentTabsColor : skin.paymentTabsNormalColor;
  const bar = isReached ? skin.paymentTabsBottomBarColor : skin.paymentNormalTabsBottomBarColor;
  return (
    <PressArea
      style={[styles.tab, { minWidth: share }]}
      onPress={() => void open()}
      {...(isActive && { 'aria-current': 'step' })}
      testID={`step-${item.tab}`}
    >
      <View style={[styles.label, !hasFiveTabs && styles.inLine]}>
        {isDone && <DoneStar />}
        <Text
          style={[
            color,
            { fontSize: isSmall ? SMALL_TEXT : MEDIUM_TEXT },
            isReached && !hasFiveTabs && styles.bold,
          ]}
        >
          {item.title()}
        </Text>
      </View>
      <View style={[styles.bar, bar]} />
      {isActive && <View style={[styles.pointer, { borderTopColor: skin.paymentTabsColor.color }]} />}
    </PressArea>
  );
}

/** The passenger page passes a function that submits its form. */
export function PaymentTabs({ submitPax }: { submitPax?: () => void }) {
  const isSeatMapAvailable = useAppSelector((state) => selectSeatMap(state).isSeatMapAvailable);
  const isHotelAvailable = useAppSelector((state) => selectHotel(state).IsShowCrossSellHotel);
  const isSmallDevice = useWindowDimensions().width < NARROW;
  const current = steps.find(({ path }) => path === airHistory.location.pathname);
  const currentStep = current?.index ?? 1;
  const isOffered: Partial<Record<Step, boolean>> = { seatmap: isSeatMapAvailable, hotels: isHotelAvailable };
  const offered = steps.filter(({ tab }) => isOffered[tab] ?? true);
  const share = `${Math.floor(80 / offered.length)}%` as const;
  return (
    <View role="navigation" aria-label={texts().CheckoutSteps} style={styles.row}>
      {current && <ScreenReaderOnly text={current.title()} />}
      {offered.map((item) => (
        <PaymentTab
          key={item.tab}
          {...{ item, currentStep, submitPax, isSeatMapAvailable, isHotelAvailable, isSmallDevice, share }}
        />
      ))}
    </View>
  );
}

export default PaymentTabs;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', zIndex: 1 },
  tab: { flexGrow: 1, minHeight: 44 },
  label: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2, gap: 2 },
  inLine: { flexDirection: 'row', gap: 4 },
  bold: { fontWeight: 'bold' },
  bar: { height: 3 },
  pointer: {
    position: 'absolute',
    left: '50%',
    bottom: -6,
    width: 0,
    height: 0,
    marginLeft: -7,
    borderLeftWidth: 7,
    borderRightWidth: 7,
    borderTopWidth: 6,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
});
