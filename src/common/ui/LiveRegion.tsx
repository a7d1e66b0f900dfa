import { createContext, isValidElement, type ReactNode, useContext, useEffect, useRef } from 'react';
import {
  AccessibilityInfo,
  Platform,
  StyleSheet,
  Text,
  type TextProps,
  View,
  type ViewProps,
} from 'react-native';

const Covered = createContext(false);

/** Around a screen that another one may cover: until it is in front again, nothing in it speaks up. */
export function QuietWhile({ isCovered, children }: { isCovered: boolean; children?: ReactNode }) {
  const isBelowCovered = useContext(Covered);
  return <Covered value={isCovered || isBelowCovered}>{children}</Covered>;
}

type Spoken = {
  'aria-hidden'?: boolean;
  'aria-label'?: string;
  accessibilityLabel?: string;
  children?: ReactNode;
};

/** What a reader makes of a view. Components that draw texts of their own are not looked into. */
const wordsOf = (view: Spoken): string =>
  view['aria-hidden'] ? '' : (view['aria-label'] ?? view.accessibilityLabel ?? wordsIn(view.children));

function wordsIn(node: ReactNode): string {
  if (typeof node === 'string' || typeof node === 'number') return String(node);
  if (isValidElement<Spoken>(node)) return wordsOf(node.props);
  if (!Array.isArray(node)) return '';
  const isSentence = node.some((part) => typeof part === 'string');
  return node
    .map(wordsIn)
    .filter(Boolean)
    .join(isSentence ? '' : ' ');
}

/**
 * An alert comes up to be heard. A status stands on the page from the start, and is heard when it changes: browsers say
 * nothing of one that comes with its words.
 */
type LiveRole = 'alert' | 'status';

/** Makes a view say its words without being looked for: Android and browsers read the view, iOS is told. */
export function useLiveRegion(role: LiveRole, words: string) {
  const isCovered = useContext(Covered);
  const known = useRef(role === 'alert' ? '' : words);
  useEffect(() => {
    if (known.current === words) return;
    known.current = words;
    if (Platform.OS !== 'ios' || isCovered || !words.trim()) return;
    // After what is being said: the pressed button says its name, and several fields may be wrong at once.
    AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true });
  }, [words, isCovered]);
  return { accessibilityLiveRegion: 'polite' } as const;
}

type LiveProps = {
  role: LiveRole;
  /** All that it says, where a component within draws a part of that. */
  words?: string;
};

export function LiveRegion({ words, ...view }: Omit<ViewProps, 'role'> & LiveProps) {
  return <View {...view} {...useLiveRegion(view.role, words ?? wordsOf(view))} />;
}

export function LiveText({ words, ...text }: Omit<TextProps, 'role'> & LiveProps) {
  return <Text {...text} {...useLiveRegion(text.role, words ?? wordsOf(text))} />;
}

/** Says what only the eye finds, such as the page that has come up. */
export const HeardOnly = ({ words }: { words: string }) => (
  <LiveRegion role="alert" style={styles.unseen}>
    <View accessible role="img" aria-label={words} style={styles.unseen} />
  </LiveRegion>
);

const styles = StyleSheet.create({ unseen: { position: 'absolute', width: 1, height: 1 } });
