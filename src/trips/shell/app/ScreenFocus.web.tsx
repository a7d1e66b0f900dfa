import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { REQUEST_TIMEOUT_MS } from '../../../common/http/createHttpClient';
import { focusHeading, HEADING } from '../../../common/ui/focusHeading';

type ScreenFocusProps = {
  /** Name of a screen that has no heading. */
  title?: string;
  children: ReactNode;
};

const DIALOG = '[aria-modal="true"]';
const RETRY_MS = 100;
/** Number of attempts until every request has timed out. A screen that has no heading by then has failed to load. */
const MAX_ATTEMPTS = REQUEST_TIMEOUT_MS / RETRY_MS;

/**
 * Returns whether the upper part of the screen is missing. If the first heading is far down, it belongs to a section,
 * and the content above is still loading or has failed.
 */
const lacksTop = (screen: HTMLElement) =>
  (screen.querySelector(HEADING)?.getBoundingClientRect().top ?? 0) > window.innerHeight / 2;

/**
 * Moves the focus to the screen's heading as soon as there is one, unless another element has received the focus
 * before.
 */
function focusHeadingWhenReady(screen: HTMLElement): () => void {
  let attempts = 0;
  const timer = setInterval(() => {
    const isElsewhere = document.activeElement !== document.body;
    if (isElsewhere || ++attempts > MAX_ATTEMPTS || (!lacksTop(screen) && focusHeading(screen)))
      clearInterval(timer);
  }, RETRY_MS);
  return () => clearInterval(timer);
}

/**
 * Moves the focus when the screen changes: to the heading of a new screen, or to the last focused element of an earlier
 * one.
 */
export function ScreenFocus({ title, children }: ScreenFocusProps) {
  const screen = useRef<View>(null);
  const left = useRef<HTMLElement>(null);
  const isInFront = useIsFocused();
  const isFirst = !useNavigation().canGoBack();

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when the screen comes to the front
  useEffect(() => {
    if (!isInFront) return;
    const isBack = left.current?.isConnected;
    if (isBack) left.current?.focus({ preventScroll: true });
    const stop =
      isBack || isFirst ? undefined : focusHeadingWhenReady(screen.current as unknown as HTMLElement);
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
