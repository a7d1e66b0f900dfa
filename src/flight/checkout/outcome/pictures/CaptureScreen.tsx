import { type ComponentType, type RefObject, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { describeFailure } from '../../../../common/safeLog';
import { QuietWhile } from '../../../../common/ui/LiveRegion';
import { SnapshotProvider } from '../../../../common/ui/snapshotPage';
import { useAppSelector, useAppStore } from '../../../store/hooks';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { sizes } from '../../../ui/sizes';
import { PassengerPage } from '../../frame/PassengerPage';
import type { OuterProps } from '../../frame/stepPage';
import { BookStep } from '../../payment/page/Book';
import { ReviewStep } from '../../review/Review';
import { RecommendedPayment } from '../recommended/RecommendedPayment';
import { type Album, getAlbum, savePicture } from './album';
import { frozenStore } from './frozenStore';
import { keepUnreachable } from './keepUnreachable';
import { takePicture } from './takePicture';

type Copy = { name: string; Page: ComponentType<OuterProps>; hiddenHalf?: OuterProps };

const checkout = (): Copy[] => [
  { name: 'pax', Page: PassengerPage },
  { name: 'review1', Page: ReviewStep, hiddenHalf: { hideBottom: true } },
  { name: 'review2', Page: ReviewStep, hiddenHalf: { hideTop: true } },
  { name: 'payment1', Page: BookStep, hiddenHalf: { hideBottom: true } },
  { name: 'payment2', Page: BookStep, hiddenHalf: { hideTop: true } },
];
const order = ['recommendedPayment', 'payment1', 'payment2', 'pax', 'review1', 'review2'];

/** Time until the copies are rendered, in ms. */
const CAPTURE_MS = 4000;

/**
 * Returns a frozen store with the checkout as it was when the wait page opened or, after an app restart, as soon as it
 * was loaded.
 */
function useFrozenCheckout() {
  const store = useAppStore();
  const isLoaded = useAppSelector((state) => selectPayment(state).isPaymentData);
  const [frozen, setStill] = useState(() => (isLoaded ? frozenStore(store.getState()) : null));
  useEffect(() => {
    if (isLoaded) setStill((current) => current ?? frozenStore(store.getState()));
  }, [isLoaded, store]);
  return frozen;
}

type Views = Map<string, RefObject<View | null>>;

async function captureStep(album: Album, name: string, view: RefObject<View | null>): Promise<void> {
  try {
    const type = name === 'recommendedPayment' ? 'SoldOutContent' : 'PaymentContent';
    savePicture(album, name, await takePicture(view), type);
  } catch (error) {
    console.log(`Failed to take a screenshot of ${name}`, describeFailure(error));
  }
}

/** One after another, because each screenshot keeps the phone busy for a moment. */
async function captureAll(views: Views): Promise<void> {
  const album = getAlbum();
  for (const name of order) {
    const view = views.get(name);
    if (view) await captureStep(album, name, view);
  }
}

/** Renders hidden copies of the checkout's pages and takes screenshots of them for the agency's records. */
export function CaptureScreen({ isrecommended }: { isrecommended?: string }) {
  const frozen = useFrozenCheckout();
  const [copies] = useState(() =>
    isrecommended ? [{ name: 'recommendedPayment', Page: RecommendedPayment } as Copy] : checkout(),
  );
  const views = useRef<Views>(new Map());
  const viewOf = (name: string) => {
    const view = views.current.get(name) ?? { current: null };
    views.current.set(name, view);
    return view;
  };
  useEffect(() => {
    const timer = setTimeout(() => void captureAll(views.current), CAPTURE_MS);
    return () => clearTimeout(timer);
  }, []);

  if (!frozen) return null;
  return (
    <View ref={keepUnreachable} aria-hidden pointerEvents="none" style={styles.below}>
      <Provider store={frozen}>
        <SnapshotProvider value>
          <QuietWhile isCovered>
            {copies.map(({ name, Page, hiddenHalf }, index) => (
              <ScrollView
                key={name}
                scrollEnabled={false}
                overScrollMode="never"
                style={styles.copy}
                contentContainerStyle={styles.copy}
                testID={index === 0 ? 'scrollenabled' : undefined}
              >
                <Page isCapture screenRef={viewOf(name)} {...hiddenHalf} />
              </ScrollView>
            ))}
          </QuietWhile>
        </SnapshotProvider>
      </Provider>
    </View>
  );
}

const styles = StyleSheet.create({
  below: { position: 'absolute', top: sizes.screenHeight, left: 0, right: 0 },
  copy: { height: sizes.screenHeight },
});
