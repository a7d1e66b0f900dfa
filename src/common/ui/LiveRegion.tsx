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

/** While another screen covers this one, mutes the announcements that `useLiveRegion` makes on iOS. */
export function QuietWhile({ isCovered, children }: { isCovered: boolean; children?: ReactNode }) {
  const isParentCovered = useContext(Covered);
  return <Covered value={isCovered || isParentCovered}>{children}</Covered>;
}

type Spoken = {
  'aria-hidden'?: boolean;
  'aria-label'?: string;
  accessibilityLabel?: string;
  children?: ReactNode;
};

/**
 * Returns the text that a screen reader reads for a view. Does not find text that child components render themselves.
 */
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
 * "alert" is for text that appears, and is announced at once. "status" is for text that is on the page from the start,
 * and is announced when it changes. Browsers do not announce a new status.
 */
type LiveRole = 'alert' | 'status';

/**
 * Makes a screen reader announce a view's text when it appears or changes. Android and browsers read the view
 * themselves, iOS needs an explicit announcement.
 */
export function useLiveRegion(role: LiveRole, words: string) {
  const isCovered = useContext(Covered);
  const announcedText = useRef(role === 'alert' ? '' : words);
  useEffect(() => {
    if (announcedText.current === words) return;
    announcedText.current = words;
    if (Platform.OS !== 'ios' || isCovered || !words.trim()) return;
    // Queued, so as not to interrupt the name of the pressed button or the errors of other fields.
    AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true });
  }, [words, isCovered]);
  return { accessibilityLiveRegion: 'polite' } as const;
}

type LiveProps = {
  role: LiveRole;
  /** The full text to announce. Needed if a child component renders part of it. */
  announcement?: string;
};

export function LiveRegion({ announcement, ...view }: Omit<ViewProps, 'role'> & LiveProps) {
  return <View {...view} {...useLiveRegion(view.role, announcement ?? wordsOf(view))} />;
}

export function LiveText({ announcement, ...text }: Omit<TextProps, 'role'> & LiveProps) {
  return <Text {...text} {...useLiveRegion(text.role, announcement ?? wordsOf(text))} />;
}

/** Announces something that is otherwise only visible, such as that a new page has opened. */
export const ScreenReaderOnly = ({ text }: { text: string }) => (
  <LiveRegion role="alert" style={styles.unseen}>
    <View accessible role="img" aria-label={text} style={styles.unseen} />
  </LiveRegion>
);

const styles = StyleSheet.create({ unseen: { position: 'absolute', width: 1, height: 1 } });
