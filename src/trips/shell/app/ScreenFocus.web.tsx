import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { REQUEST_TIMEOUT_MS } from '../../../common/createHttpClient';
import { focusHeading, HEADING } from '../../../common/ui/focusHeading';

type ScreenFocusProps = {
  /** What a screen without a heading is called. */
  title?: string;
  children: ReactNode;
};

const DIALOG = '[aria-modal="true"]';
const ROUND_MS = 100;
/** No request takes longer: what has no heading by then has failed. */
const ROUNDS = REQUEST_TIMEOUT_MS / ROUND_MS;

/** A first heading far down is that of a section: what belongs above it is loading, or could not be loaded. */
const lacksTop = (screen: HTMLElement) =>
  (screen.querySelector(HEADING)?.getBoundingClientRect().top ?? 0) > window.innerHeight / 2;

/** As soon as the screen has its heading, unless something else has taken the focus by then. */
function leadInto(screen: HTMLElement): () => void {
  let rounds = 0;
  const timer = setInterval(() => {
    const isElsewhere = document.activeElement !== document.body;
    if (isElsewhere || ++rounds > ROUNDS || (!lacksTop(screen) && focusHeading(screen))) clearInterval(timer);
  }, ROUND_MS);
  return () => clearInterval(timer);
}

/** Leads the focus along with the screens: to the heading of a new one, and in an earlier one back to where it was. */
export function ScreenFocus({ title, children }: ScreenFocusProps) {
  const screen = useRef<View>(null);
  const left = useRef<HTMLElement>(null);
  const isInFront = useIsFocused();
  const isFirst = !useNavigation().canGoBack();

  // biome-ignore lint/correctness/useExhaustiveDependencies: it counts as the screen comes to the front
  useEffect(() => {
    if (!isInFront) return;
    const isBack = left.current?.isConnected;
    if (isBack) left.current?.focus({ preventScroll: true });
    const stop = isBack || isFirst ? undefined : leadInto(screen.current as unknown as HTMLElement);
    const note = ({ target }: FocusEvent) => {
      if (!(target as HTMLElement).closest(DIALOG)) left.current = target as HTMLElement;
    };
    document.addEventListener('focusin', note);
    return () => {
      stop?.();
      document.removeEventListener('focusin', note);
    };
  }, [isInFront]);

  return (
    <View ref={screen} role={title ? 'region' : undefined} aria-label={title} style={styles.screen}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
